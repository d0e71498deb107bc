using Game.Records;
using static Game.Progression.Jigsaw.JigsawDefine;

namespace Game.Progression.Jigsaw;

/// <summary>Keeps the collection's progress: all pictures before the current one are complete.</summary>
public sealed class JigsawManager : Manager<JigsawManager>
{
    bool hasBag;

    static JigsawData Data => GameInfo.Instance.JigsawData;

    protected override void OnWake() => Init();

    public void Init()
    {
        if (Data.CurrentPicId == InitId)
            UnlockNewPic();
        hasBag = false;
    }

    public void UnlockNewPic()
    {
        if (Data.CurrentPicId == MaxPicId || !JigsawHandler.GetJigsawConfigById(Data.CurrentPicId + 1, out var next))
            return;
        Data.CurrentPicId = next.id;
        Data.FragIds = new bool[next.pic_rows * next.pic_columns];
    }

    public void FirstUnlock() => UnlockNewPic();

    public int GetCurrentPicId() => Data.CurrentPicId;

    public bool[] GetAllFragmentStatus() => Data.FragIds;

    public bool AllClear() => !Data.FragIds.Contains(false);

    public bool AllLocked() => !Data.FragIds.Contains(true);

    public bool IsFinished() => Data.CurrentPicId == MaxPicId && AllClear();

    public bool IsUnlockedImage(int id) => id < Data.CurrentPicId || AllClear();

    public bool IsLockedImage(int id) => Data.CurrentPicId < id;

    public void UnlockFragment(int sort)
    {
        Data.FragIds[sort] = true;
        SetBag();
        if (AllClear())
            Data.NeedPlayEffect = true;
        GameInfo.Instance.SetDirty();
    }

    /// <summary>Returns the picture that the page opens on.</summary>
    public int GetViewId() => Math.Max(Data.LastViewId, FirstId);

    public void SetLastViewId(int id)
    {
        Data.LastViewId = Math.Min(id, MaxPicId);
        GameInfo.Instance.SetDirty();
    }

    /// <summary>Once the picture that the page opens on has been seen, the current one takes its place.</summary>
    public void View(int id)
    {
        if (id == Data.LastViewId)
            SetLastViewId(Data.CurrentPicId);
    }

    /// <summary>Returns true once for a completed picture that has not been celebrated.</summary>
    public bool TakeEffect()
    {
        if (!Data.NeedPlayEffect)
            return false;
        Data.NeedPlayEffect = false;
        GameInfo.Instance.SetDirty();
        return true;
    }

    /// <summary>The guide explains the first fragment in the bag.</summary>
    public bool IsNeedPlayGuide() => HasBag() && !Data.PlayedGuideEver;

    public void MarkGuidePlayed()
    {
        Data.PlayedGuideEver = true;
        GameInfo.Instance.SetDirty();
    }

    /// <summary>Notes that there is a fragment which the player has not seen yet.</summary>
    public void SetBag() => hasBag = JigsawHandler.IsJigsawAvailable();

    public bool HasBag() => hasBag;

    public void ClearBag()
    {
        hasBag = false;
        EventBus.Call(EventDef.NewFragment, false);
        EventBus.Call(EventDef.NewFragmentBag, false);
    }
}
