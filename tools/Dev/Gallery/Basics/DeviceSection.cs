/*
 * Puts the question, banner and sign-in panel on gallery pages with callbacks that do no real
 * work, so pressing a button changes nothing outside the page.
 */
using Device.Kit;
using Device.SignIn;
using Game;

namespace Dev.Gallery.Basics;

/// <summary>What the phone draws itself.</summary>
sealed class DeviceSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages =>
        [
            new("device-question", Question, GalleryPage.WritingSystems),
            new("device-banner", Banner, "en", "ar"),
            new("device-sign-in", SignIn, GalleryPage.WritingSystems),
        ];

    static Node Question() =>
        new PlainQuestion(
            TextString.ui_pushrequire_title,
            TextString.ui_pushrequire_txt3,
            TextString.ui_pushrequire_button_notallow,
            TextString.ui_pushrequire_button_allow,
            static _ => { }
        );

    /// <summary>
    /// The first callback throws HttpRequestException, so a sign-in attempt takes the failure path
    /// of an unreachable server; the second ignores what it is given.
    /// </summary>
    static Node SignIn() =>
        new SignInPanel(static (_, _) => throw new HttpRequestException("The gallery has no server."), static _ => { });

    static Node Banner() =>
        GalleryPage
            .Layout()
            .With(new PlainBanner(TextString.app_name, TextString.push_message_101) { SecondsLeft = 60 });
}
