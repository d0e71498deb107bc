/*
 * Shows the privacy dialog as a page in three languages and opens the tracking settings dialog
 * twice, once per argument type; the first sample sets its own Name because both share one UIType.
 */
using Game.Platform.Privacy;
using Game.Platform.Tracking.Dialogs;

namespace Dev.Gallery.Basics;

/// <summary>The privacy question and the tracking guides.</summary>
sealed class ConsentSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages =>
        [new("privacy", static () => GalleryPage.Layout().With(new PrivacyDialogUI()), "en", "de", "ar")];

    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.ATTSettingDialog, static () => new ATTAppSettingDialogParam()) { Name = "ATTSettingDialog-app" },
            new(UIType.ATTSettingDialog, static () => new ATTPhoneSettingDialogParam()) { Seconds = 2 },
        ];
}
