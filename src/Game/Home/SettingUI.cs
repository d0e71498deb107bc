/*
 * Builds the dialog's rows once, according to the constructor's arguments, and exposes the widgets
 * to SettingLogic, which sets their state and actions. Widgets left out of the rows still exist as
 * fields, so the logic can address them in either role without checks.
 */
using Game.Ads.Native;

namespace Game.Home;

/// <summary>The view of both the settings of the play pages and the menu of the home page.</summary>
public sealed class SettingUI : Dialog
{
    /// <summary>
    /// SettingLogic plays the click itself, and only when sound has just been switched on.
    /// </summary>
    public readonly SwitchToggle Audio = new() { playClickSound = false };
    public readonly SwitchToggle Music = new();
    public readonly SwitchToggle Vibration = new();
    public readonly LabeledIconButton Leaderboard = new(Sprites.IconLeaderboard, TextString.ui_setting_leaderboard);
    public readonly LabeledIconButton Calendar = new(Sprites.IconCalendar, TextString.ui_setting_calendar);
    public readonly LabeledIconButton Rate = new(Sprites.IconRate, TextString.ui_setting_rate);
    public readonly LabeledIconButton Feedback = new(Sprites.IconFeedback, TextString.ui_setting_feedback);
    public readonly UIButton Home = new(TextString.ui_setting_home, ButtonStyle.Secondary, Sprites.IconHome)
    {
        Grows = true,
    };
    public readonly UIButton Restart = new(TextString.ui_setting_restart, ButtonStyle.Secondary, Sprites.IconRestart)
    {
        Grows = true,
    };
    public readonly UIButton Backup = new UIButtonScale { Size = new(600, Theme.TouchSize) };
    public readonly Badge RankBagNew = Badge.Alert();
    public readonly Badge FeedbackNew = Badge.Alert();
    public readonly Spinner FeedbackLoading = new() { Active = false };
    public readonly NativeBannerWidget NativeBanner = new();

    public SettingUI(EGameMode mode, bool isSetting, bool music)
        : base(isSetting ? TextString.ui_setting_title : TextString.ui_menu_title)
    {
        Mode = mode;
        CloseOnOutsideClick();
        Leaderboard.Button.Add(RankBagNew);
        // Both sit on the button: the badge marks messages, and the spinner turns while
        // SettingLogic waits for support.
        Feedback.Button.With(FeedbackNew, FeedbackLoading);
        Backup.Add(
            new Row(Theme.GapSmall)
            {
                new Image(Sprites.IconBackup)
                {
                    Size = new(56),
                    BlocksPointer = false,
                    Tint = Theme.InkSoft,
                },
                new Caption(TextString.ui_setting_backup, Theme.BodyFont),
            }
        );
        AddRows(new ListRow(Sprites.IconSound, TextString.ui_setting_sound, Audio));
        // Without music the row is missing, yet SettingLogic still sets the unseen switch.
        if (music)
            AddRows(new ListRow(Sprites.IconMusic, TextString.ui_setting_music, Music));
        AddRows(
            new ListRow(Sprites.IconVibration, TextString.ui_setting_vibration, Vibration),
            new IconButtonRow(Leaderboard, Calendar, Rate, Feedback)
        );
        // Only a running game can be left or restarted, so the menu lacks these two.
        if (isSetting)
            AddRows(new ButtonRow(Home, Restart));
        // The wrapper fixes the row's height at 72, whatever height the button's touch area has.
        AddRows(new Node { Size = new(0, 72) }.With(Backup));
        // Added outside the rows, so it takes no room among them; its place comes from the values
        // SettingLogic passes to Show.
        Add(NativeBanner);
    }

    /// <summary>
    /// Fixed for the life of the view. SettingLogic uses it to choose the music, the kind of
    /// restart question and the game to restart.
    /// </summary>
    public EGameMode Mode { get; }
}
