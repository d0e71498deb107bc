namespace Game.Platform.DeviceTools;

[Unbuilt]
public static class DeviceIDFA
{
    public static void Init() { }
}
