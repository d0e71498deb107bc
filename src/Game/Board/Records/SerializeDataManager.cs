using System.Text;
using Game.Foundation;
using Game.Foundation.Scheduling;
using Game.Modes;
using Game.Tutorials;

namespace Game.Board.Records;

/// <summary>Looks for changed records every half minute and writes one a frame, in frames that have little else to do.</summary>
public sealed class SerializeDataManager : Manager<SerializeDataManager>
{
    const float Interval = 30;

    readonly List<ISerializableData> records = [];
    readonly Queue<ISerializableData> waiting = [];
    double nextCheck;
    int highCostFrame;

    public void Init()
    {
        Add(GameInfo.Instance);
        Add(PuzzleManager.Instance);
    }

    public void Add(ISerializableData? data)
    {
        if (data != null) records.Add(data);
    }

    /// <summary>This frame has worked enough: nothing is saved in it.</summary>
    public void RecordHighCostFrame() => highCostFrame = App.Clock.Frame;

    /// <summary>A move has been made: what it earned is kept with it.</summary>
    public void SaveNow()
    {
        FindChanged();
        while (waiting.Count > 0) SaveNext();
    }

    protected override void OnLateUpdate()
    {
        if (App.Clock.Time >= nextCheck) FindChanged();
        if (waiting.Count > 0 && Scheduler.ExecuteCount == 0 && App.Clock.Frame > highCostFrame && !GuideManager.Instance.IsTutorialRunning) SaveNext();
    }

    void FindChanged()
    {
        nextCheck = App.Clock.Time + Interval;
        foreach (var record in records)
            if (record.IsDirty && !waiting.Contains(record)) waiting.Enqueue(record);
    }

    void SaveNext()
    {
        try { waiting.Dequeue().SaveData(); }
        catch (Exception e) { D.Error(e.ToString()); }
    }

    /// <summary>Empty when there is no such file that can be read.</summary>
    public string LoadSerializedDataStr(string path) => App.Files.Read(path, Encoding.UTF8.GetString) ?? "";

    public void SaveSerializedDataStr(string path, string data, Action<bool>? done = null) => App.Files.Write(path, Encoding.UTF8.GetBytes(data), done);
}
