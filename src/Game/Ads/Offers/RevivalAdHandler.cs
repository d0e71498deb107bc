using Game.Ads.Sdk;

namespace Game.Ads.Offers;

/// <summary>Asks for the revival's video and shows it. Each request is a task that its caller can cancel.</summary>
public static class RevivalAdHandler
{
    const string Placement = GameAdsDefine.PlacementId.RotateVideo;
    const string Position = GameAdsDefine.Position.RevivalRv;

    public class Task
    {
        public bool IsCompleted { get; private set; }
        public bool IsCancelled { get; private set; }

        public void Complete() => IsCompleted = true;

        public void Cancel() => IsCancelled = true;

        /// <summary>Delivers the task's one answer, unless the task was cancelled.</summary>
        protected void Answer(Action deliver)
        {
            if (IsCancelled || IsCompleted)
                return;
            deliver();
            Complete();
        }
    }

    public sealed class LoadVideoTask(Action<bool> loadedAction) : Task
    {
        internal void OnLoaded(bool isValid) => Answer(() => loadedAction(isValid));
    }

    public sealed class ShowVideoTask(Action<string> successAction, Action failAction) : Task
    {
        internal void OnSuccess(string platform) => Answer(() => successAction(platform));

        internal void OnFail() => Answer(failAction);
    }

    public static Task LoadRewardVideo(Action<bool> listener)
    {
        var task = new LoadVideoTask(listener);
        OskaroAd.Get().IsValid(Placement, Position, task.OnLoaded);
        return task;
    }

    /// <param name="fail">Runs when there is no video, and when the video ends without its reward.</param>
    public static Task ShowRewardVideo(Action<string> success, Action fail)
    {
        var task = new ShowVideoTask(success, fail);
        GameAdManager.Instance.ShowRewardAd(
            Placement,
            Position,
            isValid =>
            {
                if (!isValid)
                    task.OnFail();
            },
            task.OnSuccess,
            _ => task.OnFail()
        );
        return task;
    }
}
