namespace Game.Records;

/// <summary>A record that is saved by the way, when a frame has time for it.</summary>
public interface ISerializableData
{
    /// <summary>It has changed since it was last written, or the disk refused it.</summary>
    bool IsDirty { get; }
    void SaveData();
}
