/*
 * Lists the kit's widgets as gallery pages, each with a name, a function that builds its node and
 * the languages to draw it in. GalleryRenderer walks through All, calls the function once per
 * language and puts name and language into the file name, so two pages of one name would overwrite
 * each other's pictures. Some pages are built here, by Buttons, Figures, DashBoard and the dialog
 * Sample; the others come from classes such as DialogPages and BoardPages.
 */
using Game;
using Game.Progression.Bests;
using Game.Shell.Dialogs;

namespace Vorlet.Gallery;

/// <summary>Every widget of the kit in every state.</summary>
static class KitPages
{
    /// <summary>
    /// Must stay above All: static fields are initialised in the order they are written, and All
    /// hands this array to its pages, which would hold null if it came later.
    /// </summary>
    static readonly string[] scripts = ["en", "ar", "ja", "hi", "th"];

    /// <summary>
    /// The entries hold functions, not nodes, so nothing is built until a game is running, and each
    /// language gets a new node that no earlier, disposed game has owned.
    /// </summary>
    public static readonly GalleryPage[] All =
    [
        new("bubble-down", static () => DialogPages.Bubble(BubblePopUpArgs.Corner.Bottom), "en", "ar"),
        new("bubble-up", static () => DialogPages.Bubble(BubblePopUpArgs.Corner.Top), "en", "th"),
        new("low-score", static () => new LowScoreUI(), scripts),
        new("one-sentence", DialogPages.PopupBubble, "en", "ar"),
        new("toast", DialogPages.Toast, "en", "ar"),
        new("login-confirm", DialogPages.LoginConfirm, "en", "ar"),
        new("two-sentences", DialogPages.Mask2Sen, "en", "ar"),
        new("texts", TextPages.Show, scripts),
        new("lists", WidgetPages.Lists, "en", "ar"),
        new("flights", WidgetPages.Flights, "en"),
        new("buttons", Buttons, scripts),
        new("dialog", static () => new Sample(), scripts),
        new("figures", Figures, "en"),
        new("effects", EffectPages.Show, "en"),
        new("boards", BoardPages.Show, "en"),
        new("pieces", BoardPages.Pieces, "en"),
        new("dashboard", DashBoard, scripts),
        .. ResultPages.All,
    ];

    static Node Buttons() =>
        GalleryPage.Layout(
            new PageText(TextString.ui_home_play, Theme.PageTitleFont),
            new UIButton(TextString.ui_home_play, ButtonStyle.Primary, Sprites.IconPlay, Theme.PageTitleFont)
            {
                Size = new(640, 172),
            },
            new Row
            {
                new UIButton(TextString.ui_setting_home, ButtonStyle.Secondary, Sprites.IconHome),
                new UIButton(TextString.ui_setting_restart, ButtonStyle.Danger),
            },
            new Row
            {
                new UIButton(TextString.ui_common_ok, ButtonStyle.Success),
                new UIButton(TextString.ui_common_ok, ButtonStyle.Primary) { Interactable = false },
            },
            new Row
            {
                new UIButton(Sprites.IconMenu),
                new UIButton(Sprites.IconClose),
                new UIButton(Sprites.IconPuzzle) { Interactable = false },
            },
            new UITextToggle(TextString.ui_home_classic, TextString.ui_home_hard, selected: true),
            new UITextToggle(TextString.ui_home_classic, TextString.ui_home_hard, selected: false),
            new Row { new Spinner() }
        );

    /// <summary>In two skins, and on the way from flying into a loop.</summary>
    static Node Figures()
    {
        static SkeletonView Bee(string skin = "")
        {
            var bee = new SkeletonView(Skeletons.Bee, skin) { Size = new(450, 400), Scale = new(1.5f) };
            bee.Animator.Play("bee_move");
            return bee;
        }
        // Bee has already started bee_move, which gives bee_joy below a movement to fade from over
        // .2 seconds; the fade has begun and ended well within the .5 seconds that a page runs by
        // default.
        var joy = Bee();
        joy.Animator.Play("bee_joy", fade: .2f).After(.1f);
        return GalleryPage.Layout(new Row(Theme.Gap) { Bee(), Bee("dusk") }, joy);
    }

    static Node DashBoard()
    {
        var board = new DashBoardUI();
        // The values reach from a single digit to the seven of 1203968, so the layout is seen with
        // short and long numbers at once.
        board.Show(new(0, 1284, 12480, 12480, 1203968));
        return board;
    }

    sealed class Sample : Dialog
    {
        /// <summary>
        /// The two toggles show on and untouched; of the two fields, one has only the text given to
        /// its constructor and an empty value, the other the reverse.
        /// </summary>
        public Sample()
            : base(TextString.ui_setting_title) =>
            AddRows(
                new ListRow(Sprites.IconSound, TextString.ui_setting_sound, On()),
                new ListRow(Sprites.IconMusic, TextString.ui_setting_music, new SwitchToggle()),
                new SwitchTab(
                    700,
                    TextString.ui_dashboard_button_day,
                    TextString.ui_dashboard_button_month,
                    TextString.ui_dashboard_button_year
                ),
                new Label(TextString.ui_setting_restart_clear),
                Written(new(TextString.ui_home_play), ""),
                Written(new(""), TextString.ui_setting_restart_clear),
                new Row
                {
                    new UIButton(TextString.ui_setting_home, ButtonStyle.Secondary, Sprites.IconHome) { Grows = true },
                    new UIButton(TextString.ui_setting_restart, ButtonStyle.Secondary, Sprites.IconRestart)
                    {
                        Grows = true,
                    },
                }
            );

        /// <summary>
        /// Returns the field it was given, so that a value can be set inside the list of rows.
        /// </summary>
        static InputField Written(InputField field, string text)
        {
            field.Text.Value = text;
            return field;
        }

        /// <summary>
        /// Switched without animation, so the toggle is on from the start and the picture cannot
        /// catch it halfway.
        /// </summary>
        static SwitchToggle On()
        {
            var toggle = new SwitchToggle();
            toggle.Switch(true, withAnim: false);
            return toggle;
        }
    }
}
