/*
 * Builds one dialog for two uses: the settings of a play page and the menu of the home page. The
 * constructor's flags decide the title and which rows are present, and the rows are fixed from
 * then on. Other code wires the switches, keys and buttons and turns the badges on or off.
 */
using Game.Board;
using Game.Shell.Kit;
using Game.Shell.Ui;
using Game.Shell.Widgets;

namespace Game.Shell.Screens;

/// <summary>Serves the settings of the play pages and the menu of the home page.</summary>
public sealed class SettingUI : Dialog
{
    /// <summary>
    /// Unlike the other two switches, this one is told not to play the click sound itself.
    /// </summary>
    public readonly SwitchToggle Audio = new() { playClickSound = false };
public readonly SwitchToggle Music = new();
public readonly SwitchToggle Vibration = new();
    public readonly NamedKey Leaderboard = new(Sprites.IconLeaderboard, TextString.ui_setting_leaderboard);
public readonly NamedKey Calendar = new(Sprites.IconCalendar, TextString.ui_setting_calendar);
    public readonly NamedKey Rate = new(Sprites.IconRate, TextString.ui_setting_rate);
public readonly NamedKey Feedback = new(Sprites.IconFeedback, TextString.ui_setting_feedback);
    public readonly UIButton Home = new(TextString.ui_setting_home, Glaze.Lake, Sprites.IconHome) { Grows = true };
    public readonly UIButton Restart = new(TextString.ui_setting_restart, Glaze.Lake, Sprites.IconRestart) { Grows = true };
    public readonly UIButton Backup = new UIButtonScale { Size = new(600, Look.Touch) };
    public readonly Badge RankBagNew = Badge.News();
public readonly Badge FeedbackNew = Badge.News();
    public readonly Waiting FeedbackLoading = new() { Active = false };

    /// <summary>
    /// Only isSetting and music shape the dialog; mode is just stored for the logic to read. With
    /// isSetting true and music false the rows are sound, vibration, the four keys, Home with
    /// Restart, and backup.
    /// </summary>
    public SettingUI(EGameMode mode, bool isSetting, bool music) : base(isSetting ? TextString.ui_setting_title : TextString.ui_menu_title)
    {
        Mode = mode;
        CloseFromOutside();
        Leaderboard.Key.Add(RankBagNew);
        // Both sit on the same key, and nothing here keeps them from showing together.
        Feedback.Key.With(FeedbackNew, FeedbackLoading);
        Backup.Add(new Row(Look.GapSmall)
        {
            new Image(Sprites.IconBackup) { Size = new(56), Solid = false, Tint = Look.InkSoft },
            new Caption(TextString.ui_setting_backup, Look.Body),
        });
        Fill(new Line(Sprites.IconSound, TextString.ui_setting_sound, Audio));
        // Without this row the Music switch still exists but is not in the tree, so code may wire
        // it unconditionally. The same holds for Home and Restart below.
        if (music) Fill(new Line(Sprites.IconMusic, TextString.ui_setting_music, Music));
        Fill(
            new Line(Sprites.IconVibration, TextString.ui_setting_vibration, Vibration),
            new KeyRow(Leaderboard, Calendar, Rate, Feedback));
        if (isSetting) Fill(new ButtonRow(Home, Restart));
        // The button sits in a holder with its own fixed height of 72, which does not depend on
        // the button's size.
        Fill(new Node { Size = new(0, 72) }.With(Backup));
    }

    public EGameMode Mode { get; }
}
