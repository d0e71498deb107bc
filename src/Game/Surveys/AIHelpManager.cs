/*
 * Does nothing, and reports a chat that is never ready and has no messages.
 */
namespace Game.Surveys;

[Unbuilt]
public sealed class AIHelpManager : Manager<AIHelpManager>
{
    public void Init() { }

    public int GetMsgCount() => 0;

    public bool IsInited() => false;

    public void InitSDK() { }

    public void OpenFeedBack() { }
}
