using Game.Shell.Dialogs;

namespace Game.Surveys.Feedback;

/// <summary>The place where the form says what it lacks. A new message replaces the one that shows.</summary>
public sealed class Toast : Node
{
    public void ShowMessage(string text)
    {
        DestroyChildren();
        Add(new ToastWidget { Position = default }).SetText(text);
    }
}
