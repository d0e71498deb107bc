namespace Game.Records;

/// <summary>A record that <see cref="SerializeDataManager"/> saves in a quiet frame.</summary>
public interface ISerializableData
{
    /// <summary>True when there are unsaved changes or the last write failed.</summary>
    bool IsDirty { get; }
    void SaveData();
}
