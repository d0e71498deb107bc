/*
 * Builds sample dialogs and fills them with texts for the gallery. Each method returns a fresh
 * node: some dialogs are returned as they are, others are set into a gallery layout first.
 */
using Game;
using Game.Shell.Dialogs;

namespace Vorlet.Gallery;

/// <summary>Small dialogs with something in them.</summary>
static class DialogPages
{
    public static Node Bubble(BubblePopUpArgs.Corner corner)
    {
        // Set is put off until the bubble starts, by which time the layout below has taken it in;
        // called right here, it would run on a bubble without a parent.
        var bubble = new BubblePopUpUI();
        bubble.Add(
            new RunOnStart(() => bubble.Set(string.Format(TextString.ui_hardmode_unlock_hint, 3072), corner, default))
        );
        return GalleryPage.Layout().With(bubble, new Image(Sprites.TileHint) { Size = new(24) });
    }

    public static Node PopupBubble()
    {
        var dialog = new PopupBubbleUI();
        dialog.Show(new(TextString.dialog_highscoretips_4, null));
        return dialog;
    }

    public static Node Toast()
    {
        var toast = new ToastWidget();
        toast.SetText(TextString.ad_load_fail_desc);
        return GalleryPage.Layout().With(toast);
    }

    public static Node LoginConfirm()
    {
        var dialog = new LoginConfirmTipUI();
        dialog.PlayerName.Value = "Marguerite Øverland-Nguyễn";
        return dialog;
    }

    public static Node Mask2Sen()
    {
        var mask = new Mask2SenUI();
        mask.Show(TextString.ui_guide_completed, TextString.ui_firstgame_start);
        return GalleryPage.Layout().With(mask);
    }
}

/// <summary>For what can only be filled once it stands somewhere.</summary>
sealed class RunOnStart(Action fill) : Component
{
    /// <summary>
    /// Runs the action when the component starts, not when it is added.
    /// </summary>
    protected override void OnStart() => fill();
}
