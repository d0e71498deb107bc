namespace Game.BrickBoard.Control;

public enum EActivityLevelType
{
    Score = 0,

    /// <summary>Collect what is on the board.</summary>
    Collect = 1,

    /// <summary>Collect what comes with the pieces.</summary>
    DynamicCollect = 2,

    /// <summary>Reach a score before the catcher, who gains every round, catches up.</summary>
    Catcher = 3,

    /// <summary>Remove everything that spreads.</summary>
    Clear = 4,
}

public enum EFailureReason
{
    NoFailure = 0,
    Caught = 1,
    NoFill = 2,
}
