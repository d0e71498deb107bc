/*
 * Keeps the number of rotate items in the main record and the rotate mode in memory, and tells
 * listeners when either changes. CostRotateItem and the AddFrom methods meet in Add, which changes
 * the count, marks the record dirty and then raises the count event if asked to. Entering and
 * leaving the mode meet in Switch. Setting ItemCount or InRotateMode directly bypasses this: no
 * event is raised, and the record is not marked dirty.
 */
namespace Game.Props;

[Unbuilt]
public sealed class RotateManager : Manager<RotateManager>
{
    event Action<bool>? OnRotateModeStateChanged;
    event Action<RotateSourceType, int>? OnRotateCountChanged;

    static RotateData Data => Board.Records.GameInfo.Instance.rotateData;

    /// <summary>The player has switched the play page to turning pieces.</summary>
    public bool InRotateMode { get; set; }
    public int ItemCount { get => Data.count; set => Data.count = value; }
    public int RotateCost => 1;
    public bool IsItemEnoughToRotate => ItemCount >= RotateCost;

    /// <summary>False, and nothing taken, when there are too few.</summary>
    public bool CostRotateItem(int costCount)
    {
        // With 3 items, a cost of 2 leaves 1 and tells listeners -2, while a cost of 4 changes
        // nothing. A cost of 0 succeeds and still raises the event.
        if (ItemCount < costCount) return false;
        Add(RotateSourceType.UseRotate, -costCount);
        return true;
    }

    /// <summary>
    /// The count is signed and the total is not clamped here, so whoever takes items must check the
    /// balance first, as CostRotateItem does.
    /// </summary>
    void Add(RotateSourceType source, int count, bool tell = true)
    {
        ItemCount += count;
        Data.SetDirty();
        // Raised last, because listeners such as RotateWidget read ItemCount in their handler and
        // need the new total.
        if (tell) OnRotateCountChanged?.Invoke(source, count);
    }

    /// <summary>The main record was not written: the first gift may be given again.</summary>
    public void SaveDataFailed() => App.Prefs.SetInt("ADD_ROTATE_ITEM_FREE", 0);
    public void OnSlotRotate(int fromBlockId) { }

    public bool isRotateUnlocked => true;
    public bool IsRotateFunctionOn => true;
    /// <summary>A gift of turns was opened.</summary>
    public void OnGiftUIOpened(Foundation.Config.TodayScoreConfig gift) { }
    public bool isRotateAwardAvailable => false;
    public long NextFreeAdTimeStamp => long.MaxValue;
    public bool IsFreeRotateLimited() => false;
    public long GetFreeRotateRefreshTimeStampMs() => 0;
    public bool CheckTutorial(bool gen) => false;
    public void AddRotateCountListener(Action<RotateSourceType, int> listener) => OnRotateCountChanged += listener;
    public void RemoveRotateCountListener(Action<RotateSourceType, int> listener) => OnRotateCountChanged -= listener;
    public void AddRotateAdListener(Action listener) { }
    public void RemoveRotateAdListener(Action listener) { }
    public bool IsInTutorial => false;
    public void AddRotateModeListener(Action<bool> listener) => OnRotateModeStateChanged += listener;
    public void RemoveRotateModeListener(Action<bool> listener) => OnRotateModeStateChanged -= listener;
    public void EnterRotateMode() => Switch(true);
    public void ExitRotateMode() => Switch(false);

    void Switch(bool on)
    {
        // Repeating the current mode raises no event, so listeners do not replay their turn
        // animation.
        if (InRotateMode == on) return;
        InRotateMode = on;
        OnRotateModeStateChanged?.Invoke(on);
    }

    public void OnFillSuccess(bool gameOver) { }
    public void AddStar(int count, bool updateUi) { }
    /// <summary>
    /// RotateWidget skips changes from this source, so its number stays as it was until someone
    /// calls its SetCount.
    /// </summary>
    public void AddFromBlockItem() => Add(RotateSourceType.RotateItem, 1);
    /// <summary>
    /// Changes the count silently: a view that relies on the count event keeps the old number until
    /// its owner refreshes it.
    /// </summary>
    public void AddFromComb(string receiveType, int count) => Add(RotateSourceType.Comb, count, tell: false);
    public void AddFromFree(int count, bool needUpdate) => Add(RotateSourceType.Free, count, needUpdate);
    public void AddFromTutorialSkipException(int count) => Add(RotateSourceType.Free, count);
    public void AddFromDebug(int count) => Add(RotateSourceType.Debug, count, tell: false);
}
