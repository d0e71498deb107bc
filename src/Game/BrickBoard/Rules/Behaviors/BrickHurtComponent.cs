/*
 * Turns the cleared lines that cross a brick into damage and records the outcome in the
 * FillResult. Each rule brackets its change with SnapshotBefore and SnapshotAfter. The rules that
 * do damage let HurtAttach use up what it can before they lower the brick's Hp. Deaths are only
 * marked here; BoardHandler takes the dead off the board later in the same pass.
 */
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Rules.Behaviors;

/// <summary>A rule for what cleared lines do to a brick. The rules have no state, so all bricks share them.</summary>
public abstract class BrickHurtComponent
{
    public static readonly BrickHurtComponent Invincible = new InvincibleHurtComponent();
    public static readonly BrickHurtComponent Normal = new NormalBrickHurtComponent();
    public static readonly BrickHurtComponent Jelly = new JellyBrickHurtComponent();
    public static readonly BrickHurtComponent Static = new StaticBrickHurtComponent();

    public abstract BlockHurtRet OnHurt(Brick brick, FillResult ret);

    /// <summary>One point for each cleared line that crosses the brick.</summary>
    protected virtual int GetDamage(Brick brick, BlockHurtRet hurt)
    {
        // One column and two rows through the brick make 3.
        var damage = hurt.HurtLineX.Count + hurt.HurtLineY.Count;
        if (damage == 0)
            BlockCoreLog.Error("damage is zero:{0}", this);
        return damage;
    }

    /// <summary>Lets the brick's attachment take the damage first, and returns the rest.</summary>
    protected static int HurtAttach(Brick brick, int damage, FillResult ret)
    {
        if (brick.Attach is not { } attach)
            return damage;
        ret.SnapshotBefore(attach);
        var rest = attach.Hurt(damage);
        ret.SnapshotAfter(attach);
        return rest;
    }
}

public sealed class InvincibleHurtComponent : BrickHurtComponent
{
    public override BlockHurtRet OnHurt(Brick brick, FillResult ret)
    {
        var hurt = ret.SnapshotBefore(brick);
        ret.SnapshotAfter(brick);
        return hurt;
    }
}

public class NormalBrickHurtComponent : BrickHurtComponent
{
    /// <summary>
    /// Sealed, so that a subclass can change only how damage is counted.
    /// </summary>
    public sealed override BlockHurtRet OnHurt(Brick brick, FillResult ret)
    {
        var hurt = ret.SnapshotBefore(brick);
        var damage = HurtAttach(brick, GetDamage(brick, hurt), ret);
        // The floor of 0 lets the tests below compare with exactly 0.
        brick.Hp = Math.Max(0, brick.Hp - damage);
        ret.SnapshotAfter(brick);
        if (brick.Hp == 0)
            ret.SetDead(brick.Id, withCollect: true);
        // An attachment dies with its brick even if it has hit points left; on a surviving brick
        // its own Hp decides.
        if (brick.Attach is { } attach && (brick.Hp == 0 || attach.Hp <= 0))
            ret.SetDead(attach.Id, withCollect: true);
        return hurt;
    }
}

public sealed class JellyBrickHurtComponent : NormalBrickHurtComponent
{
    /// <summary>
    /// Counts directions that are cleared over the brick's whole size. A 2x2 brick takes 0 from one
    /// column, 1 from both columns, and 2 from both columns and both rows. Zero is normal here, so
    /// it is not logged.
    /// </summary>
    protected override int GetDamage(Brick brick, BlockHurtRet hurt) =>
        (IsCoveredCompletely(hurt.HurtLineX, brick.SizeX) ? 1 : 0)
        + (IsCoveredCompletely(hurt.HurtLineY, brick.SizeY) ? 1 : 0);

    static bool IsCoveredCompletely(List<int> lines, int size) => lines.Count == size;
}

/// <summary>
/// Refills instead of dying, so the brick stays and its cells remain covered.
/// </summary>
public sealed class StaticBrickHurtComponent : BrickHurtComponent
{
    public override BlockHurtRet OnHurt(Brick brick, FillResult ret)
    {
        var hurt = ret.SnapshotBefore(brick);
        var damage = HurtAttach(brick, GetDamage(brick, hurt), ret);
        var full = brick.Cfg.hp;
        // The first collect uses up the current Hp, each further one a full bar. With Hp 2, full 5
        // and damage 8 this gives 1 + 6 / 5 = 2, and Hp becomes 2 + 10 - 8 = 4.
        var collects = damage < brick.Hp ? 0 : 1 + (damage - brick.Hp) / full;
        brick.Hp += collects * full - damage;
        ret.SnapshotAfter(brick, collects);
        return hurt;
    }
}
