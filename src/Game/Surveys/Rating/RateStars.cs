using Game.Platform.DeviceTools;
using Game.Surveys.Feedback.Upload;

namespace Game.Surveys.Rating;

/// <summary>Five stars that light up one after another, over and over, until the player picks one.</summary>
public sealed class RateStars : Row
{
    const int Count = 5;
    const float StepSeconds = .5f;

    public readonly RateStar[] rateStars = new RateStar[Count];
    public Action? closeEvent;

    bool playing = true;

    public RateStars()
        : base(Theme.GapSmall)
    {
        foreach (var index in Enumerable.Range(0, Count))
            rateStars[index] = Add(new RateStar(delay: index * .08f) { actionClick = () => SetIndex(index) });
    }

    public static void RateGame() => LocalService.ToAppReview();

    /// <summary>Posts a comment with its stars to the feedback service, and does not wait for the reply.</summary>
    public static void Feedback(string text, string uid, int star, string luid, string email) =>
        FeedbackRequest.PostForm([
            new("app", LocalService.AppId),
            new("feedback", text),
            new("star", $"{star}"),
            new("uid", uid),
            new("luid", luid),
            new("version", App.Current.Setup.Version),
            new("today", App.Current.Clock.Now.Toyyyymmdd()),
            new("device_brand", App.Current.Device.Model),
            new("contact", email),
        ]);

    /// <summary>Ends the sweep and lights the stars up to this one.</summary>
    public void SetIndex(int index)
    {
        playing = false;
        Light(index + 1);
    }

    public void OnFeedbackStarClick(int index)
    {
        if (index != Count - 1)
            return;
        closeEvent?.Invoke();
        RateGame();
    }

    protected override void OnStart() => Run(Sweep());

    IEnumerator<Wait> Sweep()
    {
        yield return Wait.Seconds(StepSeconds);
        for (var lit = 0; playing; lit = (lit + 1) % (Count + 1))
        {
            Light(lit);
            yield return Wait.Seconds(StepSeconds);
        }
    }

    void Light(int count)
    {
        for (var i = 0; i < Count; i++)
            rateStars[i].isSelected = i < count;
    }
}
