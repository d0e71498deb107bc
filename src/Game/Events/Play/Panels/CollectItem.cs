using Game.Events.Packs;

namespace Game.Events.Play.Panels;

/// <summary>One collect target of a score panel, with its count.</summary>
public sealed class CollectItem : Row
{
    readonly TargetIcon icon = new(104, tickCorner: new(.84f, -.72f));
    int collected;
    int count;

    public CollectItem()
        : base(Theme.Gap)
    {
        this.With(icon, Info);
        icon.Add(new Motion("collectitems_show", static n => n.ScaleTo(1, .3f, Ease.OutBack, from: 1.25f)));
    }

    public Label Info { get; } = new("", Theme.ButtonFont) { Wrap = false, LeftToRight = true };
    public int TypeId { get; private set; }

    /// <summary>A count of 0 is a target of a clear level, which is shown but not counted.</summary>
    public void SetCollectInfo(int type, int collected, int count)
    {
        TypeId = type;
        this.collected = Math.Min(collected, count);
        this.count = count;
        icon.Show(ActivitySprites.TotemOf(type));
        ShowCount();
    }

    public Node GetAnimRect() => icon;

    public void PlayCollection()
    {
        if (collected >= count)
            return;
        collected++;
        ShowCount();
        icon.PlayMotions("collectitems_show");
    }

    void ShowCount()
    {
        Info.Active = count != 0;
        Info.Value = $"{collected}/{count}";
        icon.IsDone = count != 0 && collected == count;
        Info.Color = icon.IsDone ? Theme.Leaf : Theme.Ink;
    }
}
