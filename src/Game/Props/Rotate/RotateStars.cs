using Game.Records;
using Game.Tutorials;

namespace Game.Props.Rotate;

/// <summary>The stars collected from the board, which can be exchanged for rotate items.</summary>
sealed class RotateStars
{
    const string FirstChestKey = "is_first_star_chest";

    static RotateData Data => GameInfo.Instance.rotateData;

    public bool IsFirstChest
    {
        get => Env.IsSameOrLaterLaunchVersion(Const.Versions.V1_9_7) && PrefsTool.GetKey(FirstChestKey, 1) == 1;
        set => PrefsTool.SetKey(FirstChestKey, value ? 1 : 0);
    }

    /// <summary>Stars collected before their guide has been shown are held by the guide manager.</summary>
    public void Add(int count, bool updateUi)
    {
        if (!GuideManager.Instance.IsBlockStarOpened)
        {
            GuideManager.Instance.Stars++;
            return;
        }
        ChangeCount(count);
        EventBus.Call(EventDef.StarAdd);
        if (updateUi)
            EventBus.Call(EventDef.StarChanged);
    }

    public void Exchange(Action giveItem)
    {
        if (!TryPay())
            return;
        giveItem();
        EventBus.Call(EventDef.StarChanged);
    }

    /// <summary>Takes the stars for one item, which the caller gives. Returns false when there are too few.</summary>
    public bool TryPay()
    {
        if (Data.starCount < RotateManager.FULL_STAR_COUNT)
            return false;
        ChangeCount(-RotateManager.FULL_STAR_COUNT);
        return true;
    }

    static void ChangeCount(int by)
    {
        Data.starCount += by;
        GameInfo.Instance.SetDirty();
    }
}
