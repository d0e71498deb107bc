using Game.Board;
using Game.Shell.Kit;
using Game.Shell.Ui;
using Game.Shell.Widgets;

namespace Game.Shell.Screens;

/// <summary>Serves the settings of the play pages and the menu of the home page.</summary>
public sealed class SettingUI : Dialog
{
    public readonly SwitchToggle Audio = new() { playClickSound = false }, Music = new(), Vibration = new();
    public readonly UIButton Leaderboard = new(Sprites.IconLeaderboard, 112), Calendar = new(Sprites.IconCalendar, 112), Rate = new(Sprites.IconRate, 112), Feedback = new(Sprites.IconFeedback, 112);
    public readonly UIButton Home = new(TextString.ui_setting_home, Glaze.Lake, Sprites.IconHome) { Grows = true };
    public readonly UIButton Restart = new(TextString.ui_setting_restart, Glaze.Lake, Sprites.IconRestart) { Grows = true };
    public readonly UIButton Backup = new() { Size = new(600, 72) };
    public readonly Badge RankBagNew = New(), FeedbackNew = New();

    public SettingUI(EGameMode mode, bool isSetting, bool music) : base(isSetting ? TextString.ui_setting_title : TextString.ui_menu_title)
    {
        Mode = mode;
        CloseFromOutside();
        Leaderboard.Add(RankBagNew);
        Feedback.Add(FeedbackNew);
        Backup.Add(new Row(Look.GapSmall)
        {
            new Image(Sprites.IconBackup) { Size = new(56), Solid = false, Tint = Look.InkSoft },
            new Caption(TextString.ui_setting_backup, Look.Body),
       });
        Fill(new Line(Sprites.IconSound, TextString.ui_setting_sound, Audio));
        if (music) Fill(new Line(Sprites.IconMusic, TextString.ui_setting_music, Music));
        Fill(
            new Line(Sprites.IconVibration, TextString.ui_setting_vibration, Vibration),
            new Grid(4, Look.GapSmall)
            {
                Key(Leaderboard, TextString.ui_setting_leaderboard), Key(Calendar, TextString.ui_setting_calendar),
                Key(Rate, TextString.ui_setting_rate), Key(Feedback, TextString.ui_setting_feedback),
           });
        if (isSetting) Fill(new Row(Look.Gap) { Home, Restart });
        Fill(new Row { Backup });
    }

    public EGameMode Mode { get; }

    static Column Key(UIButton button, string caption) => new(Look.GapSmall) { new Row { button }, new Caption(caption) };
    static Badge New() => new("!", Look.Coral) { Anchor = Anchor.TopRight, Active = false };
}
