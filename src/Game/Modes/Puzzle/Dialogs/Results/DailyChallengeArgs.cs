namespace Game.Modes.Puzzle.Dialogs.Results;

/// <summary>A daily challenge that was won. No screen takes it.</summary>
public sealed record DcResultSucceedArgs(DateTime Date);

/// <summary>A daily challenge that was lost. No screen takes it.</summary>
public sealed record DcResultFailedArgs(DateTime Date, int curCollectionNums, int targetCollectionNums);
