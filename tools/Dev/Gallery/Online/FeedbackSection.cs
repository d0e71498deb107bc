/*
 * Builds the feedback form as it looks once filled in, and the panels for chat and store. Texts of
 * the game stand in for what a user would write.
 */
using Device.Browser;
using Device.Chat;
using Game;
using Game.Surveys.Feedback;

namespace Dev.Gallery.Online;

/// <summary>The filled feedback form, and the phone's chat and store.</summary>
sealed class FeedbackSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages =>
        [
            new("feedback-filled", FilledForm, GalleryPage.WritingSystems),
            new("device-chat", Chat, GalleryPage.WritingSystems),
            new("device-store", static () => new StorePanel(static () => { }), "en", "ar"),
        ];

    static Node FilledForm()
    {
        var form = new FeedbackDialog();
        // Invokes the toggle's own click action, so that its handler runs as after a real tap.
        form.BugsToggle.actionClick!();
        form.ContactField.Text.Value = "ada@example.org";
        form.DetailField.Text.Value = TextString.ui_rateus_txt;
        form.SetBtnEnable(true);
        return form;
    }

    /// <summary>
    /// The callback answers false through a finished task, so nothing is waited for.
    /// </summary>
    static Node Chat() =>
        new ChatPanel([TextString.ui_rateus_txt, TextString.ui_feedback_thx], static _ => Task.FromResult(false));
}
