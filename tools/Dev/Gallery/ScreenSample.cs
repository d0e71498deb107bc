namespace Dev.Gallery;

/// <summary>How the gallery opens a screen in the running game.</summary>
/// <param name="Argument">Called when the screen is opened, so it can use the game's texts and managers.</param>
sealed record ScreenSample(UIType Type, Func<object>? Argument = null)
{
    /// <summary>The name of the picture. Several samples of one screen need different names.</summary>
    public string Name { get; init; } = Type.ToString();

    /// <summary>The mode in which some moves are played before the screen is opened.</summary>
    public EGameMode? Mode { get; init; }

    /// <summary>The event that is running: "climb" or "garden".</summary>
    public string? Event { get; init; }

    /// <summary>How long the screen runs before the picture is taken.</summary>
    public float Seconds { get; init; } = 1;
}
