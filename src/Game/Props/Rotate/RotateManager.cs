using Game.Analytics.Counters;
using Game.Records;
using Game.Tutorials;

namespace Game.Props.Rotate;

/// <summary>
/// The player's rotate items. While rotate mode is on, a tap turns an offered piece. That is free; the item is taken when a turned piece is placed.
/// </summary>
public sealed partial class RotateManager : Manager<RotateManager>
{
    const string ItemCountKey = "rotate_count_sync";
    const string FirstGiftGivenKey = "ADD_ROTATE_ITEM_FREE";
    const int FirstGiftCount = 5;

    event Action<bool>? OnRotateModeStateChanged;
    event Action<RotateSourceType, int>? OnRotateCountChanged;

    static RotateData Data => GameInfo.Instance.rotateData;

    public bool InRotateMode { get; private set; }
    public int ItemCount => Data.count;
    public int StarCount => Data.starCount;

    /// <summary>Who is being taught pays nothing.</summary>
    public int RotateCost => IsInTutorial ? 0 : 1;
    public bool IsItemEnoughToRotate => Data.isFree || ItemCount >= RotateCost;

    protected override void OnWake()
    {
        // The preference is written at once and the record later: whoever was killed in between has what he earned.
        Data.count = Math.Max(Data.count, Math.Max(0, PrefsTool.GetKey(ItemCountKey, 0)));
        PrefsTool.SetKey(ItemCountKey, Data.count);
        IsRotateUnlocked =
            GuideManager.Instance.HasRotateTutorialComplete || IsRotateTutorialComplete() || !Env.Is200OrLater();
        if (PrefsTool.GetKey(FirstGiftGivenKey, 0) > 0)
            return;
        if (Data.count <= 0)
            AddFromFree(FirstGiftCount, needUpdate: true);
        PrefsTool.SetKey(FirstGiftGivenKey, 1);
    }

    /// <summary>The main record was not written: the next start looks again whether there was a first gift.</summary>
    public void SaveDataFailed() => PrefsTool.SetKey(FirstGiftGivenKey, 0);

    static void SetChanged()
    {
        PrefsTool.SetKey(ItemCountKey, Data.count);
        GameInfo.Instance.SetDirty();
    }

    /// <summary>Pays for a turned piece that was placed. False, and nothing has happened, when there are too few items.</summary>
    public bool CostRotateItem(int costCount)
    {
        if (!Data.isFree)
        {
            if (Data.count < costCount)
                return false;
            Data.count -= costCount;
            Data.totalUsed += costCount;
            SetChanged();
            if (Data.count < RotateCost)
                ExitRotateMode();
        }
        if (costCount <= 0)
            return true;
        BroadcastCountChangeEvent(RotateSourceType.UseRotate, -costCount);
        GameStatistics.Instance.Report(DataKind.USE_ROTATE, 1);
        return true;
    }

    public void BroadcastCountChangeEvent(RotateSourceType source, int delta) =>
        OnRotateCountChanged?.Invoke(source, delta);

    public void EnterRotateMode() => SwitchMode(true);

    public void ExitRotateMode() => SwitchMode(false);

    void SwitchMode(bool on)
    {
        if (InRotateMode == on)
            return;
        InRotateMode = on;
        OnRotateModeStateChanged?.Invoke(on);
    }

    /// <summary>Stars that are found before they are explained wait with the guides.</summary>
    public void AddStar(int count, bool updateUi)
    {
        if (!GuideManager.Instance.IsBlockStarOpened)
        {
            GuideManager.Instance.Stars++;
            return;
        }
        Data.starCount += count;
        SetChanged();
        EventBus.Call(EventDef.StarAdd);
        if (updateUi)
            EventBus.Call(EventDef.StarChanged);
    }

    public void AddRotateModeListener(Action<bool> listener) => OnRotateModeStateChanged += listener;

    public void RemoveRotateModeListener(Action<bool> listener) => OnRotateModeStateChanged -= listener;

    public void AddRotateCountListener(Action<RotateSourceType, int> listener) => OnRotateCountChanged += listener;

    public void RemoveRotateCountListener(Action<RotateSourceType, int> listener) => OnRotateCountChanged -= listener;
}
