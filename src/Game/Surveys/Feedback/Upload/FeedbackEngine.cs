namespace Game.Surveys.Feedback.Upload;

/// <param name="Secret">Shared with the service. It is never sent, only mixed into signatures.</param>
/// <param name="S3Prefix">The first folder of every picture's storage key.</param>
public sealed record FeedbackSettings(string AppName, string Uuid, string ApiKey, string Secret, string S3Prefix)
{
    // A record prints its members, and the secret must not reach a log.
    public override string ToString() => nameof(FeedbackSettings);
}

/// <summary>The client of the feedback service: it gets pictures from the player, and sends forms with them.</summary>
public sealed class FeedbackEngine
{
    readonly IPhotoProviderImpl photoProvider;
    readonly FeedbackRequest request;

    public FeedbackEngine(bool isDebug, FeedbackSettings settings)
    {
        FeedbackGo.Create();
        photoProvider = new PhotoProviderAndroid(isDebug, FeedbackCacheDir);
        LogUtil.Init(isDebug);
        request = new(settings);
    }

    /// <summary>Where copies of the chosen pictures wait for their upload.</summary>
    public static string FeedbackCacheDir => App.Current.Files.PathOf("feedback");

    public static void DeleteCacheDir() => FeedbackUtils.DeleteDirSafe(FeedbackCacheDir);

    /// <summary>Sends in the background. A failure is neither reported nor tried again.</summary>
    public void Feedback(IReadOnlyDictionary<string, string?>? infos, IEnumerable<string?>? textureFiles) =>
        request.FeedbackToServer(infos, textureFiles);

    public void SelectPhoto(Action<PhotoResult> callback) => photoProvider.SelectPhoto(callback);
}
