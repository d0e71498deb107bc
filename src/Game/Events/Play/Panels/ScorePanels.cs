using Game.Shell.Assets;

namespace Game.Events.Play.Panels;

/// <summary>The score panels that a pack's templates can name, and how the screens get the one of their event.</summary>
public static class ScorePanels
{
    const string Builders = "Prefab/Activity/ScorePanel/";
    const string OnPage = "Prefabs/ScorePanel";
    const string InDialog = "Prefabs/ScorePanelResult";

    public static void RegisterTemplates()
    {
        Templates.Register(Builders + "Catcher", static () => new ScorePanelCatcherStyle(inDialog: false));
        Templates.Register(Builders + "CatcherResult", static () => new ScorePanelCatcherStyle(inDialog: true));
        Templates.Register(Builders + "Legacy", static () => new ScorePanelLegacyStyle());
    }

    public static AbsScorePanel CreateForPage(ActivitySwitch activity, Node parent) =>
        activity.Create(OnPage, parent) as AbsScorePanel ?? Substitute(parent, inDialog: false);

    public static AbsScorePanel CreateForDialog(ActivitySwitch activity, Node parent) =>
        ActivityHelper.CreateGameObject(
            activity.ResRoot + InDialog,
            activity.ResRoot + OnPage,
            activity.Variant,
            parent
        ) as AbsScorePanel
        ?? Substitute(parent, inDialog: true);

    /// <summary>The levels of a pack without a panel can still be played.</summary>
    static AbsScorePanel Substitute(Node parent, bool inDialog) => parent.Add(new ScorePanelCatcherStyle(inDialog));
}
