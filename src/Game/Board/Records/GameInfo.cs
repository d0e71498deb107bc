/*
 * Gives callers one access point, Instance, whose value comes from a PerRun holder.
 */
namespace Game.Board.Records;

[Unbuilt]
public class GameInfo
{
    static readonly PerRun<GameInfo> instance = new(static () => new());

    public static GameInfo Instance => instance.Value;
    public static void LoadGame() { }
    public void SaveGame() { }
}
