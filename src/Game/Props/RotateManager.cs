namespace Game.Props;

[Unbuilt]
public sealed class RotateManager : Manager<RotateManager>
{
    /// <summary>The player has switched the play page to turning pieces.</summary>
    public bool InRotateMode { get; set; }
    public int ItemCount { get; set; }
    public int RotateCost => 1;
    public bool IsItemEnoughToRotate => ItemCount >= RotateCost;

    /// <summary>False, and nothing taken, when there are too few.</summary>
    public bool CostRotateItem(int costCount)
    {
        if (ItemCount < costCount) return false;
        ItemCount -= costCount;
        return true;
    }

    /// <summary>The main record was not written: the first gift may be given again.</summary>
    public void SaveDataFailed() => App.Prefs.SetInt("ADD_ROTATE_ITEM_FREE", 0);
    public void OnSlotRotate(int fromBlockId) { }

    public bool isRotateUnlocked => true;
    public bool isRotateAwardAvailable => false;
    public long NextFreeAdTimeStamp => long.MaxValue;
    public bool IsFreeRotateLimited() => false;
    public long GetFreeRotateRefreshTimeStampMs() => 0;
    public bool CheckTutorial(bool gen) => false;
    public void AddRotateCountListener(Action<RotateSourceType, int> listener) { }
    public void RemoveRotateCountListener(Action<RotateSourceType, int> listener) { }
    public void AddRotateAdListener(Action listener) { }
    public void RemoveRotateAdListener(Action listener) { }
    public bool IsInTutorial => false;
    public void AddRotateModeListener(Action<bool> listener) { }
    public void RemoveRotateModeListener(Action<bool> listener) { }
    public void ExitRotateMode() => InRotateMode = false;
    public void OnFillSuccess(bool gameOver) { }
    public void AddStar(int count, bool updateUi) { }
    public void AddFromBlockItem() => ItemCount++;
    public void AddFromComb(string receiveType, int count) => ItemCount += count;
}
