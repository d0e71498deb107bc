using Game.Progression.RewardAnims;
using Game.Props.Rotate;

namespace Game.Progression.Wheel;

/// <summary>Shows the free prize, flies it to the counter, and turns the free wheel into the video wheel.</summary>
public sealed class ChangePrizeWheelAnim(DailyRewardPopupUI view) : TimelineAnimation
{
    public override void Play()
    {
        var count = DailyRewardHandler.Instance.GetLastReceivedRotateCount();
        var tip = view.tipMask;
        view.rotateCountText.Value = $"{RotateManager.Instance.ItemCount - count:N0}";
        tip.SetPrize(count);
        tip.Active = true;
        tip.Alpha = 0;
        tip.Prize.Alpha = 1;
        view.VideoNotice.Alpha = 0;

        var coins = new CoinShower(view);
        var payout = new Sequence(this)
            .Append(coins.Fly(count, tip.Prize, view.CounterIcon))
            .Append(AddRotateTextAnim.ShowGain(count, view.rotateAddedText, [view.rotateCountText]));
        var timeline = new Sequence(this)
            .Insert(0, tip.FadeTo(1, .5f))
            .Insert(1.6, payout)
            .Insert(1.6, tip.Prize.FadeTo(0, .5f))
            .Insert(3.8, view.Content.FadeTo(0, .5f))
            .Insert(4.3, ChangeLook)
            .Insert(4.3, view.VideoNotice.FadeTo(1, .7f))
            .Insert(4.3, view.Content.FadeTo(1, .7f))
            .Insert(6.6, tip.FadeTo(0, .5f));
        PlayTimeline(
            timeline,
            cleanUp: () =>
            {
                coins.Destroy();
                tip.Active = false;
            }
        );
    }

    void ChangeLook()
    {
        view.FreeTitle.Active = false;
        view.VideoTitle.Active = true;
        EventBus.Call(EventDef.StartChangePrizeWheel);
    }
}
