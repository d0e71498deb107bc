using Game.Props.Holder;

namespace Game.BrickBoard.Views.Tray;

/// <summary>Dresses the holder of a brick board's tray, which is the dish of the other modes.</summary>
public sealed class HolderWidget
{
    int keyCount;
    bool showsKeys;
    bool isLocked;

    public HolderWidget() => Refresh();

    internal HolderUI Dish { get; } = new();

    public HolderWidget SetKeyActive(bool active)
    {
        showsKeys = active;
        return Refresh();
    }

    public HolderWidget SetKeyCount(int count)
    {
        keyCount = count;
        return Refresh();
    }

    public HolderWidget SetState(bool isUnlocked)
    {
        isLocked = !isUnlocked;
        return Refresh();
    }

    public HolderWidget SetHolderActive(bool active)
    {
        Dish.Active = active;
        return this;
    }

    /// <summary>Highlights the holder as a drop target.</summary>
    public HolderWidget SetHighLight(bool on)
    {
        Dish.ShowCanPutHolder(on);
        return this;
    }

    /// <summary>Where won keys land.</summary>
    public Node GetKeyFallRect() => Dish.KeyCounter;

    HolderWidget Refresh()
    {
        Dish.Init(keyCount, isLocked);
        Dish.SetTitleBarActive(showsKeys);
        Dish.KeyCounter.Active = true; // the other modes hide a count of 0
        return this;
    }
}
