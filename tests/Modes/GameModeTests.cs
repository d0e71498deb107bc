/*
 * Checks how the game mode switches and how the app reports its return from the background. Both
 * tests count notifications, so repeated or needless calls show up as extra entries.
 */
using Game.Modes;

namespace Tests.Modes;

public sealed class GameModeTests : RunningGame
{
    [Fact]
    public void A_mode_is_announced_once_and_gone_when_left()
    {
        var changes = 0;
        EventBus.Register(this, EventDef.GAME_MODE_CHANGED, _ => changes++);
        var mode = GameMode.Create();
        mode.ChangeMode(EGameMode.Activity);
        // Choosing the current mode again must not raise the event or overwrite the last mode,
        // which is still None.
        mode.ChangeMode(EGameMode.Activity);
        Assert.Equal((1, EGameMode.Activity, EGameMode.None), (changes, mode.CurGameMode, mode.LastGameMode));

        mode.ExitMode();
        // Leaving moves Activity to the last mode without raising the event.
        Assert.Equal((1, EGameMode.None, EGameMode.Activity), (changes, mode.CurGameMode, mode.LastGameMode));
        Assert.Null(mode.GetCurrentGameController());
        Assert.Equal(["获取GameController失败， 当前玩法 : None"], TakeErrors());
    }

    [Fact]
    public void Resuming_reports_the_time_since_the_app_was_left()
    {
        var away = new List<float>();
        PlayerLifeCycle.AddAppResumeEvent((_, seconds) => away.Add(seconds));
        Game.Run(1);
        PlayerLifeCycle.AppToForeground();
        // Coming to the foreground without having left reports nothing.
        Assert.Empty(away);

        PlayerLifeCycle.AppToBackground();
        // With the clock's scale at zero, game time stands still, yet the two seconds must be
        // reported.
        App.Clock.Scale = 0;
        Game.Run(2);
        PlayerLifeCycle.AppToForeground();
        Game.Run(1);
        PlayerLifeCycle.AppToForeground();
        // The second return gives 3, not 1: the time counts from when the app was left, not from
        // the previous return.
        Assert.Equal([2, 3], away.Select(seconds => MathF.Round(seconds, 3)));
    }
}
