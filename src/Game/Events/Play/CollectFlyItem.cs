using Game.Events.Packs;
using Game.Shell.Widgets.Flights;

namespace Game.Events.Play;

/// <summary>A collectable that shrinks on its way to its target.</summary>
public sealed class CollectFlyItem : FlyThing
{
    readonly Image icon = new(null) { Size = new(96), BlocksPointer = false };

    public CollectFlyItem() => Add(icon);

    public void SetType(int type) => icon.Sprite = ActivitySprites.TotemOf(type);

    public override void OnBorn() => this.ScaleTo(.78f, .8f, Ease.InCubic, from: 1);
}
