namespace Game.Online;

[Unbuilt]
public sealed class LogInNoticeLogic : BaseUI
{
    public enum LoginNoticeType
    {
        Running,
        Success,
        Failed,
    }

    /// <param name="Info">The text key that is shown after a failure.</param>
    public sealed record LogInNoticeInitData(LoginNoticeType Type = LoginNoticeType.Running, string Info = "");
}
