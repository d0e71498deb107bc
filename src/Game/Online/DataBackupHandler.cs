namespace Game.Online;

[Unbuilt]
public static class DataBackupHandler
{
    public static void Init() { }

    public static void LoginBackupAuto(Action onSuccess, Action onFailed) => onFailed();
}
