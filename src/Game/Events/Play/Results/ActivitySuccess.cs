/*
 * Fills the dialog for a won level of an event. ShowResult checks the argument, keeps the player
 * for the base class, sets the title and button, and then shows either a score panel or target
 * cards before the petals start. A level with a badge also swaps the emblem's picture for its
 * medal and sends the button to the level page.
 */
using Game.BrickBoard.Control;
using Game.Events.Medals;

namespace Game.Events.Play.Results;

public sealed class ActivitySuccessUI : LevelResultUI
{
    public readonly UIButton NextLevel = new("", ButtonStyle.Primary, fontSize: Theme.TitleFont)
    {
        Size = new(744, 152),
    };
    readonly Image prize = new(Sprites.GoalBloom) { Size = new(256), BlocksPointer = false };
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals);
    readonly Particles sparkles = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles) { Size = new(480, 360) };

    public ActivitySuccessUI()
    {
        Add(new BlossomBranch(1)).MoveToBack();
        Add(petals);
        Emblem.With(new Image(Sprites.Glow) { Size = new(560), BlocksPointer = false }, prize, sparkles);
        AddRows(NextLevel);
    }

    public void ShowMedal(Sprite medal)
    {
        prize.Sprite = medal;
        prize.Size = medal.Size * 1.1f;
    }

    public void Celebrate()
    {
        petals.Burst(24, new Rect(new(-480, 320), new(960, 360)));
        sparkles.Rate = 6;
    }
}

public sealed class ActivitySuccessLogic : LevelResultLogic<ActivitySuccessUI>
{
    protected override void ShowResult()
    {
        // With any other argument, or one without a player, Player is not assigned here and the
        // goal stays unfilled.
        if (Arg is not ActivityLevelSuccessArgs { Player: { } player } args)
            return;
        Player = player;
        UI.Title.Value = TextString.ui_event_end_level_complete.Replace("{0}", args.CurLevelName);
        UI.NextLevel.Caption = GetButtonName(player);
        // A reward is handed out on the level page.
        UI.NextLevel.actionClick = () => Leave("next_btn", toLevelPage: args.IsBadgeLevel);
        if (args.IsBadgeLevel)
            ShowMedal(player);
        // The target number is passed as both collected and needed, so a card for 12 reads 12/12
        // whatever was really gathered.
        if (args.IsScoreLevel)
            SetScoreBoard(args, player);
        else
            UI.ShowTargets(
                args.Items.ConvertAll(static item => new TargetProgress(item.sprite, item.targetNum, item.targetNum)),
                levelWon: true
            );
        UI.Celebrate();
    }

    static string GetButtonName(ActivityPlayer player) => LevelTexts.PlayButton(player);

    void ShowMedal(ActivityPlayer player)
    {
        // The current index already points to the level after the won one, so index 5 reads the
        // reward of level 4. The lower bound keeps index 0 from becoming -1.
        var reward = player.GetLevelConfig(Math.Max(0, player.GetCurrentLevelIndex() - 1)).reward_type;
        // These two rewards have no medal to load, so the emblem keeps its first picture.
        if (reward is not (ActivityDefine.Reward_None or ActivityDefine.Reward_Rotate))
            UI.ShowMedal(MedalManager.Instance.LoadMedalSprite(player.ActivityId, reward));
    }

    void SetScoreBoard(ActivityLevelSuccessArgs args, ActivityPlayer player)
    {
        var panel = UI.CreateScoreBoard(player.GetActivitySwitch());
        if (args.LevelType == EActivityLevelType.Catcher)
            panel.InitCatcherScoreMode(args.CatcherScore, args.TargetSocre, args.TargetSocre);
        else
            panel.InitScoreMode(args.TargetSocre, args.TargetSocre);
    }
}
