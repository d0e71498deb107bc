using System.Text;
using Game.Modes.Puzzle;
using Game.Tutorials;

namespace Game.Records;

/// <summary>Looks for changed records every half minute and writes one a frame, in frames that have little else to do.</summary>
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
    }

    public void Add(ISerializableData? data)
    {
        if (data != null)
            records.Add(data);
    }

    /// <summary>This frame has worked enough: nothing is saved in it.</summary>
    public void RecordHighCostFrame() => highCostFrame = App.Clock.Frame;

    /// <summary>A move has been made: what it earned is kept with it.</summary>
    public void SaveNow()
    {
        QueueDirtyRecords();
        while (saveQueue.Count > 0)
            SaveNext();
    }

    protected override void OnLateUpdate()
    {
        if (App.Clock.Time >= nextCheck)
            QueueDirtyRecords();
        if (
            saveQueue.Count > 0
            && Scheduler.ExecuteCount == 0
            && App.Clock.Frame > highCostFrame
            && !GuideManager.Instance.IsTutorialRunning
        )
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

    /// <summary>Empty when there is no such file that can be read.</summary>
    public string LoadSerializedDataStr(string path) => App.Files.Read(path, Encoding.UTF8.GetString) ?? "";

    public void SaveSerializedDataStr(string path, string data, Action<bool>? done = null) =>
        App.Files.Write(path, Encoding.UTF8.GetBytes(data), done);
}
