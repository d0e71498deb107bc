/*
 * Opens the phone's picture picker and turns its JSON answer into a PhotoResult. The constructor
 * prepares the phone's helper class, and SelectPhoto leaves a listener with FeedbackGo, whose
 * OnPhotoSelected later passes the answer to Read. FeedbackGo holds one listener, so a second
 * SelectPhoto before the answer replaces the first callback.
 */
using System.Text.Json;
using Engine.Platform;

namespace Game.Surveys.Feedback.Upload;

/// <param name="FilePath">The picture's copy in the cache folder; null when there is none.</param>
public sealed record PhotoResult(bool Success, string? Error, string? FilePath);

public interface IPhotoProviderImpl
{
    void SelectPhoto(Action<PhotoResult> callback);
}

/// <summary>Asks the phone's picker for a picture.</summary>
public sealed class PhotoProviderAndroid : IPhotoProviderImpl
{
    static readonly PhotoResult Unreadable = new(false, "parse photo result json error", null);
    static readonly PhotoResult Foreign = new(false, "the file is not in the cache folder", null);

    readonly PhoneClass photoHelper = App.Current.Phone.Class("com.harvolt.engine.feedback.PhotoHelper");

    public PhotoProviderAndroid(bool debug, string cacheDir) =>
        photoHelper.Method<Action<bool, string>>("init")(debug, cacheDir);

    public void SelectPhoto(Action<PhotoResult> callback)
    {
        // Registered before the picker opens, so that an answer finds its listener.
        FeedbackGo.Instance.AddPhotoSelectListener(json => callback(Read(json)));
        photoHelper.Method<Action>("chooseSysGallery")();
    }

    static PhotoResult Read(string json)
    {
        LogUtil.Info("Android to Engine - OnSelect:", json);
        try
        {
            var result = Json.Read<PhotoResult>(json) ?? Unreadable;
            // A path outside the cache folder turns even a success into Foreign. A null or empty
            // path passes through, so a failed pick keeps its own error.
            return result.FilePath is { Length: > 0 } path && !FeedbackUtils.IsCachedCopy(path) ? Foreign : result;
        }
        catch (JsonException e)
        {
            LogUtil.Error(e.Message);
            return Unreadable;
        }
    }
}
