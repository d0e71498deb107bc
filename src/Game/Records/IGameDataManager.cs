namespace Game.Records;

public interface IGameDataManager
{
    /// <summary>Calls <paramref name="done"/> between two frames, with false when the write failed.</summary>
    void SaveData(Action<bool>? done = null);
}
