/*
 * Shows a reward picture with its count, then flies it to a target node. OnEnable resets what an
 * earlier flight changed and starts the entrance, whose end calls InAnimationFinishied to show the
 * turning rays. FlyTo starts the exit and calls onComplete when it is over. The fields turning and
 * flight keep the running animations so that a later step can pause them.
 */
namespace Game.Surveys.Questionnaire.Dialogs;

/// <summary>Presents a questionnaire's rotate items, and flies them to their counter.</summary>
public sealed class QuestionGiftUI : Node
{
    static readonly Vector2 rewardSize = new(256);

    readonly Box scrim = new(Theme.DarkScrim) { Anchor = Anchor.Fill };
    readonly Image light = new(Sprites.Rays) { Size = new(800) };
    readonly PageText number = new("", Theme.HeadlineFont) { Position = new(0, -260), LeftToRight = true };
    Tween? turning;
    Sequence? flight;

    public QuestionGiftUI()
    {
        Anchor = Anchor.Fill;
        this.With(scrim, light, RewardImage, number);
    }

    public Image RewardImage { get; } = new(Sprites.MarkRotate);

    public void SetRewardNum(int count) => number.Value = $"x{count}";

    protected override void OnEnable()
    {
        // A flight left over from an earlier showing would go on changing the values that are
        // reset below.
        flight?.Pause();
        scrim.Alpha = light.Alpha = number.Alpha = RewardImage.Alpha = 1;
        light.Active = false;
        RewardImage.Size = rewardSize;
        RewardImage.Position = Vector2.Zero;
        RewardImage.ScaleTo(1, .32f, Ease.OutBack, from: .6f).Then(InAnimationFinishied);
    }

    public void InAnimationFinishied()
    {
        light.Active = true;
        turning = light.RotateTo(-360, 60, Ease.Linear, from: 0).Loop(-1);
    }

    public void FlyTo(Node? target, Action? onComplete)
    {
        // Without a target there is no flight, and the callback runs at once.
        if (target == null)
            onComplete?.Invoke();
        else
            Run(Fly(target, onComplete));
    }

    IEnumerator<Wait> Fly(Node target, Action? onComplete)
    {
        yield return Wait.Seconds(1.5f);
        turning?.Pause();
        light.FadeTo(0, .3f);
        number.FadeTo(0, .3f);
        yield return Wait.Seconds(1);
        // Both positions are read after the waits, so a target that has moved in the meantime is
        // still met.
        var start = RewardImage.WorldCenter;
        var end = target.WorldCenter;
        // The bend lies a quarter of the way across and a tenth of the height in the opposite
        // direction: from (0, 0) to (400, 800) it is (100, -80).
        var swing = start + (end - start) * new Vector2(.25f, -.1f);
        // The appended steps follow one another and take .25 + .85 + .15 + .3 = 1.55 seconds. The
        // inserted ones start at .25 and .45 and run while the picture moves.
        flight = new Sequence(this)
            .Append(RewardImage.ScaleTo(new Vector2(1.2f, .7f), .25f))
            .Append(RewardImage.MoveAlong([swing, end], .85f, world: true))
            .Insert(.25f, RewardImage.ScaleTo(.9f, .3f))
            .Insert(.45f, RewardImage.SizeTo(target.Rect.Size, .3f))
            .Insert(.45f, scrim.FadeTo(0, .3f))
            .Append(RewardImage.ScaleTo(1.1f, .15f))
            .Append(RewardImage.FadeTo(0, .3f))
            .Append(() => onComplete?.Invoke());
    }
}
