/*
 * Supplies small dialogs in two ways. Pages build a node directly and fill it by hand with sample
 * text or a sprite, while Screens name a UIType and a lambda that makes the argument for it. The
 * builder methods share no state: each call makes a new node, so a page can be built again for
 * another language.
 */
using Game;
using Game.Home;
using Game.Modes.Classic;
using Game.Shell.Dialogs;

namespace Dev.Gallery.Basics;

/// <summary>Small dialogs, bubbles and toasts with sample texts.</summary>
sealed class DialogSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages =>
        [
            new("bubble-down", static () => Bubble(BubblePopUpArgs.Corner.Bottom), "en", "ar"),
            new("bubble-up", static () => Bubble(BubblePopUpArgs.Corner.Top), "en", "th"),
            new("low-score", static () => new LowScoreUI(), GalleryPage.WritingSystems),
            new("one-sentence", PopupBubble, "en", "ar"),
            new("toast", Toast, "en", "ar"),
            new("login-confirm", LoginConfirm, "en", "ar"),
            new("first-failed", FirstFailed, "en", "ar"),
            new("two-sentences", Mask2Sen, "en", "ar"),
        ];

    /// <summary>
    /// The arguments sit in lambdas, so the texts are read when a sample is opened and not when
    /// this list is made.
    /// </summary>
    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.BubblePopUp, () => new BubblePopUpArgs(BubblePopUpArgs.Corner.Bottom, UnlockHint, default)),
            new(UIType.GameSlogan, () => new StartGameSloganArgs("slogan_evening_2")) { Mode = EGameMode.Tradition },
            new(UIType.Mask, () => new MaskUIArgs(TextString.dialog_highscoretips_4)),
            new(UIType.Prompt, () => new MaskUIArgs(TextString.dialog_highscoretips_4)),
            new(
                UIType.Pop_Up_Dialog,
                () => new PopDialogArg(TextString.ui_setting_title, TextString.ui_setting_restart_clear, null)
            ),
            new(UIType.RestartConfirm, () => new RestartConfirmArgs()),
            new(UIType.RestartConfirm, () => new RestartConfirmArgs { ContentTextKey = RestartConfirmArgs.dcKey })
            {
                // Sets this entry apart from the one before it, which has the same UIType and
                // differs only in its content key.
                Name = "RestartLevel",
            },
            new(UIType.RestartConfirmHell, () => new RestartConfirmArgs()),
            new(UIType.Toast, () => new ToastUiArg { Param = TextString.ui_guide_completed }),
        ];

    /// <summary>
    /// A property and not a constant, so that the text is looked up and formatted with 3072 at each
    /// use.
    /// </summary>
    static string UnlockHint => string.Format(TextString.ui_hardmode_unlock_hint, 3072);

    static Node Bubble(BubblePopUpArgs.Corner corner)
    {
        var bubble = new BubblePopUpUI();
        // Set waits for the start of the node, when the bubble already stands in the page's
        // layout; calling it here would place the bubble before it has a parent.
        bubble.Add(new RunOnStart(() => bubble.Set(UnlockHint, corner, default)));
        return GalleryPage.Layout().With(bubble, new Image(Sprites.TileHint) { Size = new(24) });
    }

    static Node PopupBubble()
    {
        var dialog = new PopupBubbleUI();
        dialog.Show(new(TextString.dialog_highscoretips_4, null));
        return dialog;
    }

    static Node Toast()
    {
        var toast = new ToastWidget();
        toast.SetText(TextString.ad_load_fail_desc);
        return GalleryPage.Layout().With(toast);
    }

    static Node LoginConfirm()
    {
        var dialog = new LoginConfirmTipUI();
        dialog.PlayerName.Value = "Marguerite Øverland-Nguyễn";
        return dialog;
    }

    static Node FirstFailed()
    {
        var dialog = new FirstFailedUI();
        // The dialog is never told of a real board here, so a stock sprite fills the picture.
        dialog.BoardImage.Sprite = Sprites.TileHint;
        return dialog;
    }

    static Node Mask2Sen()
    {
        var mask = new Mask2SenUI();
        // Fills both sentences before the mask joins the layout; Bubble, by contrast, has to wait
        // for the start.
        mask.Show(TextString.ui_guide_completed, TextString.ui_firstgame_start);
        return GalleryPage.Layout().With(mask);
    }
}
