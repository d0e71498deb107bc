using Game;
using Game.Modes;
using Vorlet;

namespace Dev.Gallery;

/// <summary>How the gallery opens a screen in the running game.</summary>
/// <param name="Argument">Called when the screen is opened, so it can use the game's texts and managers.</param>
public sealed record ScreenSample(UIType Type, Func<object>? Argument = null)
{
    /// <summary>The name of the picture. Several samples of one screen need different names.</summary>
    public string Name { get; init; } = Type.ToString();

    /// <summary>The mode in which some moves are played before the screen is opened.</summary>
    public EGameMode? Mode { get; init; }

    /// <summary>The event that is running: "climb" or "garden".</summary>
    public string? Event { get; init; }

    /// <summary>How long the screen runs before the picture is taken.</summary>
    public float Seconds { get; init; } = 1;

    /// <summary>The samples of all sections, and a plain one for each screen that has none.</summary>
    public static IEnumerable<ScreenSample> All
    {
        get
        {
            var samples = Implementations
                .Of<IGallerySection>()
                .SelectMany(static section => section.Screens)
                .ToLookup(static sample => sample.Type);
            return Screens.All.SelectMany(screen => samples[screen.Type].DefaultIfEmpty(new(screen.Type)));
        }
    }

    /// <summary>Opens the screen in a game that has just started.</summary>
    public void Open(HeadlessGame game)
    {
        SetScene(game);
        UIManager.Instance.Show(Type, Argument?.Invoke());
    }

    /// <summary>Brings a game that has just started to the page over which the screen is opened.</summary>
    public void SetScene(HeadlessGame game)
    {
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        if (Mode is { } mode)
        {
            UIManager.Instance.Close(UIType.HomePage);
            GameMode.Instance.ChangeMode(mode);
            game.Run(seconds: 1.5f);
            if (GameMode.Instance.GetCurrentGameController() != null)
                game.Player.Play(moves: 22);
        }
    }
}
