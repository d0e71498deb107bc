namespace Game.Modes;

/// <summary>What started a game.</summary>
public enum StartGameSource
{
    Unknown,
    MainRecover,
    Menu,
    Result,
    TutorialComplete,
    DcEnd,
    DcGuide,
    DcCalender,
}

/// <summary>What ended a game.</summary>
public enum EndGameSource
{
    Unknown,
    Main,
    Menu,
    Result,
}
