using Game.Shell.Assets;

namespace Game.Events.Guides;

/// <summary>The builders that a pack's card and dialogs may name.</summary>
public static class GuideTemplates
{
    public static void Register()
    {
        Templates.Register("Events/Entry", static () => new ActivityEntry());
        Templates.Register("Events/Poster", static () => new EventPoster());
        Templates.Register("Events/Tutorial", static () => new ActivityTutorialScrollView());
    }
}
