using Game.Events.LevelPages.Climb;
using Game.Events.LevelPages.Garden;
using Game.Shell.Assets;

namespace Game.Events.LevelPages;

/// <summary>The empty screen into which an event's own page is loaded.</summary>
public sealed class LevelPageFrame : HotArea
{
    public LevelPageFrame() => Anchor = Anchor.Fill;
}

/// <summary>Loads the level page from the event's pack, and passes showing, closing and the back key on to it.</summary>
public sealed class ActivityLevelPageLogic : BaseUI<LevelPageFrame>
{
    ActivityLevelPage? page;
    int activityId;

    /// <summary>Registers the builders that the packs' templates name.</summary>
    public static void RegisterBuilders()
    {
        Templates.Register("Events/ClimbLevelPage", static () => new ClimbLevelPageUI().With(new ClimbLevelPage()));
        Templates.Register("Events/WaterLevelPage", static () => new WaterLevelPageUI().With(new WaterLevelPage()));
        Templates.Register("Events/Flower", static () => new Flower());
    }

    public override Node? GetExposedTrans(UIExposeTransType type) => page?.GetExposedTrans(type);

    protected override void OnShow(bool reshow)
    {
        if (Arg is not ActivityLevelPageArgs { Player: { } player })
        {
            D.Error("ActivityLevelPageLogic doesn't get correct args ... ");
            UIManager.Instance.Close(Type);
            return;
        }
        var isLoaded = page != null && activityId == player.ActivityId;
        if (!isLoaded)
        {
            UI.DestroyChildren();
            page = player.GetActivitySwitch().Create("Prefabs/LevelPage", UI)?.Get<ActivityLevelPage>();
            activityId = player.ActivityId;
        }
        if (page == null)
        {
            // The event's files have gone. Forget that, so that the next show finds them if they are back.
            AssetBundleManager.Instance.UnloadAssetBundlesUnder(player.GetActivitySwitch().ResRoot);
            UIManager.Instance.Show(UIType.HomePage); // after a level there is no other page behind this one
            UIManager.Instance.Close(Type);
            return;
        }
        AudioHelper.PlayMusic(EGameMode.Activity);
        page.Open(player, isLoaded, Source, ActiveType);
    }

    protected override void OnClose()
    {
        if (page is { Node.Active: true })
            page.ProcessClose();
    }

    protected override bool OnBackClicked() => page!.ProcessBackClicked();
}
