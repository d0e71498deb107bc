/*
 * Holds two small screens. The mask covers everything with the sentence from its argument and goes
 * away at the back key; the prompt is a dialog whose two buttons share one action.
 */
using Game.Shell.Kit;
using Game.Shell.Ui;
using Game.Shell.Widgets;

namespace Game.Shell.Screens;

/// <summary>Covers everything with one sentence.</summary>
public sealed class MaskUI : Box
{
    public readonly PageText Message = new("", Look.RowText);

    public MaskUI() : base(Look.ResultShade)
    {
        Anchor = Anchor.Fill;
        Add(Message);
    }
}

public sealed class MaskLogic : BaseUI<MaskUI>
{
    /// <summary>
    /// A missing argument, or one of another type, clears the text, so no sentence from an earlier
    /// show remains.
    /// </summary>
    protected override void OnShow(bool reshow) => UI.Message.Value = (Arg as MaskUIArgs)?.Message ?? "";

    /// <summary>
    /// The inherited answer would swallow the key and leave the mask standing. Returning true keeps
    /// BackKey from going on to the screens behind.
    /// </summary>
    protected override bool OnBackClicked()
    {
        UIManager.Instance.Close(Type);
        return true;
    }
}

public sealed class PromptUI : Dialog
{
    public readonly UIButton NotNow = new(TextString.scr_notnow_button, Glaze.Lake) { Grows = true };
    public readonly UIButton Yes = new(TextString.ui_common_yes, Glaze.Honey) { Grows = true };

    public PromptUI() : base(TextString.game_name) => Fill(new Row(Look.Gap) { NotNow, Yes });
}

public sealed class PromptLogic : DialogLogic<PromptUI>
{
    protected override void OnCreate() => UI.NotNow.actionClick = UI.Yes.actionClick = Leave;
}
