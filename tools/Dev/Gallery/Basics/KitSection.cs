/*
 * Lays out the kit's widgets in fixed states, with no game behind them. Buttons and toggles share
 * one page, a sample dialog holds the row widgets, and a third page shows skeleton figures. States
 * that a user would normally reach by a tap, such as a switch turned on or a field with text, are
 * set in code before the node is returned.
 */
using Game;

namespace Dev.Gallery.Basics;

/// <summary>Every widget of the kit in every state.</summary>
sealed class KitSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages =>
        [
            new("buttons", Buttons, GalleryPage.WritingSystems),
            new("dialog", static () => new SampleDialog(), GalleryPage.WritingSystems),
            new("figures", Bees, "en"),
        ];

    /// <summary>
    /// Each state needs an instance of its own, so the same label recurs: Success beside a disabled
    /// Primary, and one toggle with selected true above another with false. The first button alone
    /// gets a fixed size and the large title font.
    /// </summary>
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

    /// <summary>A skeleton in two skins, and while it fades from one clip into another.</summary>
    static Node Bees()
    {
        // Every figure starts in bee_move, so a caller that plays another clip has something to
        // fade from. An empty skin name stands for the call without a skin.
        static SkeletonView Bee(string skin = "")
        {
            var bee = new SkeletonView(Skeletons.Bee, skin) { Size = new(450, 400), Scale = new(1.5f) };
            bee.Animator.Play("bee_move");
            return bee;
        }
        var joy = Bee();
        // Follows the bee_move that Bee has already started, which makes this a blend of two
        // clips. The .1 passed to After is half of the .2 fade, so the picture shows a mixture of
        // both; change the two numbers together.
        joy.Animator.Play("bee_joy", fade: .2f).After(.1f);
        return GalleryPage.Layout(new Row(Theme.Gap) { Bee(), Bee("dusk") }, joy);
    }

    /// <summary>
    /// Passes its title to the base constructor and adds the rows in its own, so the dialog is
    /// complete as soon as it is created and the page needs no further call.
    /// </summary>
    sealed class SampleDialog : Dialog
    {
        public SampleDialog()
            : base(TextString.ui_setting_title) =>
            AddRows(
                new ListRow(Sprites.IconSound, TextString.ui_setting_sound, SwitchedOn()),
                new ListRow(Sprites.IconMusic, TextString.ui_setting_music, new SwitchToggle()),
                new SwitchTab(
                    700,
                    TextString.ui_dashboard_button_day,
                    TextString.ui_dashboard_button_month,
                    TextString.ui_dashboard_button_year
                ),
                new Label(TextString.ui_setting_restart_clear),
                WithText(new(TextString.ui_home_play), ""),
                WithText(new(""), TextString.ui_setting_restart_clear),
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
        /// Sets the text after construction, because the constructor argument is a separate string.
        /// The dialog uses both cases: a field with a constructor string and empty text, and one
        /// with the reverse.
        /// </summary>
        static InputField WithText(InputField field, string text)
        {
            field.Text.Value = text;
            return field;
        }

        /// <summary>
        /// Switches without animation, so that a picture taken early does not catch the knob
        /// halfway.
        /// </summary>
        static SwitchToggle SwitchedOn()
        {
            var toggle = new SwitchToggle();
            toggle.Switch(true, withAnim: false);
            return toggle;
        }
    }
}
