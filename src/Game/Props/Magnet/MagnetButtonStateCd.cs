namespace Game.Props.Magnet;

/// <summary>The cool-down after a use. It runs on the wall clock, so it goes on while the game is closed.</summary>
sealed class MagnetButtonStateCd : MagnetButtonState
{
    double nextCheckTime;

    public override void Enter()
    {
        View.CdStateEnter(MagnetCount);
        if (!Props.IsInCd())
            Props.SetExpiredTime(TimeUtils.GetUnixTimeMap(), isInCd: true);
        nextCheckTime = 0;
        Tick();
    }

    public override void Tick()
    {
        var time = Host.App.Clock.Time;
        if (time < nextCheckTime)
            return;
        nextCheckTime = time + 1;

        var length = Props.GetMagnetCd();
        // A start far ahead was noted while the player's clock was wrong, and counts like one long ago.
        var elapsed = Math.Abs(TimeUtils.GetUnixTimeMap() - Props.GetExpiredTime());
        if (elapsed < length)
        {
            View.SetCdProgress(elapsed / length, secondsLeft: (int)(length - elapsed));
            return;
        }
        Props.SetExpiredTime(0, isInCd: false);
        Props.OnCdEnd();
    }

    protected override void OnUpdate(bool hasVideo)
    {
        if (!Props.IsInCd())
            ChangeState(hasVideo ? EMagnetBtnState.Video : EMagnetBtnState.Idle);
    }
}
