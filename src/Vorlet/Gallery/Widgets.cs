/*
 * Lists the kit's widgets as shelves, each with a name, a function that builds its node and the
 * languages to draw it in. Exhibition goes through All, starts a new game for each language, adds
 * the node to its root and takes the picture after half a second. Buttons, Figures, DashBoard and
 * the dialog Sample are built here, the rest by classes such as Dialogs and Boards. Names end up
 * in file names, so they must differ.
 */
using Game;
using Game.Progression;
using Game.Shell.Kit;
using Game.Shell.Screens;
using Game.Shell.Ui;
using Game.Shell.Widgets;

namespace Vorlet.Gallery;

/// <summary>Every widget of the kit in every state.</summary>
static class Widgets
{
    /// <summary>
    /// Has to be declared before All, whose initialiser reads it: static fields are set from top to
    /// bottom, and a later one would still be null.
    /// </summary>
    static readonly string[] scripts = ["en", "ar", "ja", "hi", "th"];

    /// <summary>
    /// Show is called once per language, so "buttons" is built five times and "flights" once; each
    /// function must return a new node, as the game that held the last one is gone.
    /// </summary>
    public static readonly Shelf[] All =
    [
        new("bubble-down", static () => Dialogs.Bubble(BubblePopUpArgs.Corner.Bottom), "en", "ar"),
        new("bubble-up", static () => Dialogs.Bubble(BubblePopUpArgs.Corner.Top), "en", "th"),
        new("low-score", static () => new LowScoreUI(), scripts),
        new("one-sentence", Dialogs.PopupBubble, "en", "ar"),
        new("toast", Dialogs.Toast, "en", "ar"),
        new("login-confirm", Dialogs.LoginConfirm, "en", "ar"),
        new("two-sentences", Dialogs.Mask2Sen, "en", "ar"),
        new("texts", Texts.Show, scripts),
        new("lists", Moving.Lists, "en", "ar"),
        new("flights", Moving.Flights, "en"),
        new("buttons", Buttons, scripts),
        new("dialog", static () => new Sample(), scripts),
        new("figures", Figures, "en"),
        new("effects", Effects.Show, "en"),
        new("boards", Boards.Show, "en"),
        new("pieces", Boards.Pieces, "en"),
        new("dashboard", DashBoard, scripts),
        .. Results.All,
    ];

    static Node Buttons() => Shelf.Page(
        new PageText(TextString.ui_home_play, Look.PageTitle),
        new UIButton(TextString.ui_home_play, Glaze.Honey, Sprites.IconPlay, Look.PageTitle) { Size = new(640, 172) },
        new Row { new UIButton(TextString.ui_setting_home, Glaze.Lake, Sprites.IconHome), new UIButton(TextString.ui_setting_restart, Glaze.Coral) },
        new Row { new UIButton(TextString.ui_common_ok, Glaze.Leaf), new UIButton(TextString.ui_common_ok, Glaze.Honey) { Interactable = false } },
        new Row { new UIButton(Sprites.IconMenu), new UIButton(Sprites.IconClose), new UIButton(Sprites.IconPuzzle) { Interactable = false } },
        new UITextToggle(TextString.ui_home_classic, TextString.ui_home_hard, selected: true),
        new UITextToggle(TextString.ui_home_classic, TextString.ui_home_hard, selected: false),
        new Row { new Waiting() });

    /// <summary>In two skins, and on the way from flying into a loop.</summary>
    static Node Figures()
    {
        static Figure Bee(string skin = "")
        {
            var bee = new Figure(Skeletons.Bee, skin) { Size = new(450, 400), Scale = new(1.5f) };
            bee.Animator.Play("bee_move");
            return bee;
        }
        // This bee starts in bee_move like the other two, so that the next line has a movement to
        // fade out of.
        var joy = Bee();
        joy.Animator.Play("bee_joy", fade: .2f).After(.1f);
        return Shelf.Page(new Row(Look.Gap) { Bee(), Bee("dusk") }, joy);
    }

    static Node DashBoard()
    {
        var board = new DashBoardUI();
        // The same five numbers as in Samples, so the board looks alike whether drawn alone or
        // opened as a screen.
        board.Show(new(0, 1284, 12480, 12480, 1203968));
        return board;
    }

    sealed class Sample : Dialog
    {
        /// <summary>
        /// Rows are given in the order they are listed. The second toggle is left as constructed,
        /// to stand beside the one that On has switched.
        /// </summary>
        public Sample() : base(TextString.ui_setting_title) => Fill(
            new Line(Sprites.IconSound, TextString.ui_setting_sound, On()),
            new Line(Sprites.IconMusic, TextString.ui_setting_music, new SwitchToggle()),
            new SwitchTab(700, TextString.ui_dashboard_button_day, TextString.ui_dashboard_button_month, TextString.ui_dashboard_button_year),
            new Label(TextString.ui_setting_restart_clear),
            Written(new(TextString.ui_home_play), ""),
            Written(new(""), TextString.ui_setting_restart_clear),
            new Row { new UIButton(TextString.ui_setting_home, Glaze.Lake, Sprites.IconHome) { Grows = true }, new UIButton(TextString.ui_setting_restart, Glaze.Lake, Sprites.IconRestart) { Grows = true } });

        /// <summary>
        /// Hands back the same field, which lets the value be set within the argument list of Fill.
        /// </summary>
        static Field Written(Field field, string text)
        {
            field.Text.Value = text;
            return field;
        }

        /// <summary>
        /// Skips the animation, so the picture does not depend on how far a moving toggle has come.
        /// </summary>
        static SwitchToggle On()
        {
            var toggle = new SwitchToggle();
            toggle.Switch(true, withAnim: false);
            return toggle;
        }
    }
}
