/*
 * Explains the garden in one of two ways, chosen by the type of the argument. ActivityDialogArgs
 * brings the pack's tutorial pages if they can be created; in other cases the built-in
 * introduction stays visible. The close button, OK and the last tutorial page all end in the same
 * out animation.
 */
namespace Game.Events.Guides;

public sealed class ActivityTutorialUI : Dialog
{
    /// <summary>
    /// Hidden until OnShow has put a pack's pages into it.
    /// </summary>
    public readonly Column ViewRoot = new() { Active = false };
    public readonly UIButton Ok = new(TextString.ui_common_ok, ButtonStyle.Primary);

    /// <summary>What the dialog says by itself, without a pack's pages.</summary>
    public readonly Column Introduction = new(Theme.GapLarge);

    public ActivityTutorialUI()
        : base(TextString.ui_event_howto) =>
        AddRows(
            Introduction.With(
                new DialogPicture(Sprites.EntryGarden),
                new Label(TextString.ui_event_guide_garden),
                new ButtonRow(Ok)
            ),
            ViewRoot
        );

    public UIButton closeBtn => Close;
}

/// <summary>Explains a garden: with the pack's pages on request, and in one sentence before the first watering.</summary>
public sealed class ActivityTutorialDialogLogic : BaseUI<ActivityTutorialUI>
{
    protected override void OnCreate() => UI.closeBtn.actionClick = UI.Ok.actionClick = PlayOutAnimation;

    protected override void OnShow(bool reshow)
    {
        if (
            Arg is ActivityDialogArgs args
            && args.ActivityCfg.Create("Prefabs/Tutorial", UI.ViewRoot) is ActivityTutorialScrollView view
        )
        {
            view.Finished += PlayOutAnimation;
            UI.Introduction.Active = false;
            UI.ViewRoot.Active = true;
        }
        PlayInAnimation();
    }

    protected override void OnOutAnimationFinished()
    {
        // Closes before the callback, so whatever closeAction opens finds this dialog already
        // gone.
        UIManager.Instance.Close(Type);
        (Arg as ActivityTutorialDialogArgs)?.closeAction?.Invoke();
    }
}
