namespace Game.Ads.Sdk;

/// <summary>Receives the ad events of one placement, and the answers to the questions about it.</summary>
sealed class PlacementReceiver : MessageReceiver
{
    public PlacementReceiver(string placementId)
        : base(placementId)
    {
        Messages["OnADLoaded"] = platform => AdListener?.OnADLoaded(platform);
        Messages["OnADShow"] = platform => AdListener?.OnADShow(platform);
        Messages["OnADClick"] = platform => AdListener?.OnADClick(platform);
        Messages["OnADClose"] = platform => AdListener?.OnADClose(platform);
        Messages["OnRewardedVideoCompleted"] = platform => AdListener?.OnRewardedVideoCompleted(platform);
        Messages["OnError"] = OnError;
        Messages["IsValid"] = IsValid.Answer;
        Messages["IsReady"] = IsReady.Answer;
    }

    public IADListener? AdListener { get; set; }
    public Questions IsValid { get; } = new();
    public Questions IsReady { get; } = new();

    void OnError(string message)
    {
        if (
            Parse(message, Json.ReadMap) is { } error
            && error.GetValueOrDefault("platform") is string platform
            && error.GetValueOrDefault("msg") is string text
            && int.TryParse($"{error.GetValueOrDefault("code")}", out var code)
        )
            AdListener?.OnError(platform, new(code, text));
    }

    /// <summary>The unanswered questions of one kind. Each is answered at most once.</summary>
    public sealed class Questions
    {
        readonly Dictionary<int, Action<bool>?> pending = [];
        int lastId;

        /// <summary>Returns the id that the answer will carry.</summary>
        public int Ask(Action<bool>? listener)
        {
            pending[++lastId] = listener;
            return lastId;
        }

        /// <param name="message">The answer and the question's id: "true 3".</param>
        public void Answer(string message)
        {
            if (
                message.Split(' ') is [var answerText, var idText, ..]
                && bool.TryParse(answerText, out var answer)
                && int.TryParse(idText, out var id)
                && pending.Remove(id, out var listener)
            )
                listener?.Invoke(answer);
        }
    }
}
