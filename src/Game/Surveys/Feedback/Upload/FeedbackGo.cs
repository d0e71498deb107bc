using Engine.Platform;

namespace Game.Surveys.Feedback.Upload;

/// <summary>Receives the picker's answers, and hosts the routines that send, so that they outlive the form.</summary>
public sealed class FeedbackGo : Manager<FeedbackGo>
{
    Action<string>? onPhotoSelected;

    /// <summary>The callback gets the next answer only, and replaces one that still waits.</summary>
    public void AddPhotoSelectListener(Action<string> callback) => onPhotoSelected = callback;

    public void OnPhotoSelected(string json)
    {
        LogUtil.Info(json);
        var callback = onPhotoSelected;
        onPhotoSelected = null;
        callback?.Invoke(json);
    }

    /// <summary>Any thread may call this.</summary>
    public void RunOnEngineThread(Action? action)
    {
        if (action != null)
            App.Post(action);
    }

    protected override void OnWake() =>
        Node.Add(new PhoneReceiver("PhotoProvideGo") { ["OnPhotoSelected"] = OnPhotoSelected });
}
