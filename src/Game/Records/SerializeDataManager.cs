using System.Text;
using Game.Modes.Puzzle;
using Game.Props;
using Game.Tutorials;

namespace Game.Records;

/// <summary>
/// Looks for dirty records every half minute and saves one a frame, in frames with little other work.
/// </summary>
public sealed class SerializeDataManager : Manager<SerializeDataManager>
{
    const float CheckInterval = 30;

    readonly List<ISerializableData> records = [];
    readonly Queue<ISerializableData> saveQueue = [];
    double nextCheck;
    int highCostFrame;

    public void Init()
    {
        Add(GameInfo.Instance);
        Add(PuzzleManager.Instance);
        Add(PropManager.Instance);
    }

    public void Add(ISerializableData? data)
    {
        if (data != null)
            records.Add(data);
    }

    /// <summary>Marks this frame as expensive, so that no deferred save runs in it.</summary>
    public void RecordHighCostFrame() => highCostFrame = App.Clock.Frame;

    /// <summary>
    /// Saves all dirty records at once, so that what a move earned reaches the disk with the move, and with them the
    /// preferences that were held back.
    /// </summary>
    public void SaveNow()
    {
        App.Prefs.Release();
        QueueDirtyRecords();
        while (saveQueue.Count > 0)
            SaveNext();
    }

    protected override void OnLateUpdate()
    {
        if (App.Clock.Time >= nextCheck)
            QueueDirtyRecords();
        var isQuietFrame = Scheduler.ExecuteCount == 0 && App.Clock.Frame > highCostFrame;
        if (saveQueue.Count > 0 && isQuietFrame && !GuideManager.Instance.IsTutorialRunning)
            SaveNext();
    }

    void QueueDirtyRecords()
    {
        nextCheck = App.Clock.Time + CheckInterval;
        foreach (var record in records)
            if (record.IsDirty && !saveQueue.Contains(record))
                saveQueue.Enqueue(record);
    }

    void SaveNext()
    {
        try
        {
            saveQueue.Dequeue().SaveData();
        }
        catch (Exception e)
        {
            D.Error(e.ToString());
        }
    }

    /// <summary>Returns an empty string when the file is missing or unreadable.</summary>
    public string LoadSerializedDataStr(string path) => App.Files.Read(path, Encoding.UTF8.GetString) ?? "";

    public void SaveSerializedDataStr(string path, string data, Action<bool>? done = null) =>
        App.Files.Write(path, Encoding.UTF8.GetBytes(data), done);
}
