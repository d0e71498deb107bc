using Game.BrickBoard.Rules.Behaviors;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Rules.Entities;

/// <summary>Pooled, because every drag move builds a trial piece.</summary>
public sealed class NormalBrick : Brick
{
    public static NormalBrick Get() => ObjectPool<NormalBrick>.Get();

    public override void Clear()
    {
        Attach = null;
        ObjectPool<NormalBrick>.Release(this);
    }

    protected override void OnHurt(FillResult ret) => BrickHurtComponent.Normal.OnHurt(this, ret);
}

/// <summary>Hurt only when all its columns or all its rows are cleared at once.</summary>
public sealed class JellyBrick : Brick
{
    protected override void OnHurt(FillResult ret) => BrickHurtComponent.Jelly.OnHurt(this, ret);
}

/// <summary>Never dies. Each time its hit points run out, it gives one collectable and starts again.</summary>
public sealed class StaticBrick : Brick
{
    protected override void OnHurt(FillResult ret) => BrickHurtComponent.Static.OnHurt(this, ret);
}

/// <summary>Never dies, and gives one collectable at every hit.</summary>
public sealed class EternalCollect : Brick
{
    protected override void OnHurt(FillResult ret) => BrickHurtComponent.Invincible.OnHurt(this, ret).CollectCount = 1;

    protected override void OnBehavior(BehaviorResult ret, BlockBoard board) { }
}

/// <summary>In a battle it belongs to the player who hit it last, and yields one collectable a round.</summary>
public sealed class NeutralResource : Brick
{
    /// <summary>The id of the player, 0 for nobody.</summary>
    public int Owner { get; set; }
    public SKColorF Color { get; set; }

    protected override void OnHurt(FillResult ret) =>
        BrickHurtComponent.Invincible.OnHurt(this, ret).HurtBehavior = new NeutralResChangeRet(Id, CfgId);

    protected override void OnBehavior(BehaviorResult ret, BlockBoard board) =>
        ret.Behaviors.Add(new NeutralCollect(Id, CfgId, CollectId, CollectCount: 1));
}
