namespace Game.Analytics;

[Unbuilt]
public static class NewbieTargetStatistics
{
    public static void Init() { }
    public static void OnDraggableUp() { }
}
