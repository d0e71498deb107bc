/*
 * Keeps the look of seats and the icon of each battle type in one place, so that the views agree
 * on them. BattleStat swaps the seat styles as a player waits, runs or dies, and CountedThing
 * reuses IconOf for the battles that count things.
 */
namespace Game.Legacy.Battle.Views;

/// <summary>The surfaces, colours and icons of a battle.</summary>
static class BattleLook
{
    const float SeatRadius = 44;

    public static readonly SKColor Water = new(0xff403b6b);
    public static readonly SKColor Gaps = new(0xff282447);
    /// <summary>
    /// The seat styles are properties that build a new object on each read, unlike the two shared
    /// colours above.
    /// </summary>
    public static SurfaceStyle WaitingSeat => new(SeatRadius, new SurfaceLayer(0, 0, Gaps.Faded(.45f)));
    public static SurfaceStyle DeadSeat => new(SeatRadius, new SurfaceLayer(0, 0, Theme.Shadow.Faded(.7f)));
    public static SurfaceStyle RunningSeat =>
        new(
            SeatRadius,
            new SurfaceLayer(-8, 12, Theme.Mix(Theme.Honey, Theme.Link, .25f)),
            new SurfaceLayer(-8, 0, Theme.Honey),
            new SurfaceLayer(0, 12, Theme.PorcelainEdge),
            new SurfaceLayer(0, 0, SKColors.White, Theme.Porcelain)
        )
        {
            Shadow = DropShadow.Button,
        };

    /// <summary>
    /// Types without an arm fall through to the boat, NeutralResource among them, so a new type
    /// shows a boat until it gets its own arm.
    /// </summary>
    public static Sprite IconOf(EBattleType type) =>
        type switch
        {
            EBattleType.Survival => Sprites.Heart,
            EBattleType.CollectBestScore => Sprites.Crown,
            EBattleType.CollectTargetScore => Sprites.Flag,
            EBattleType.CollectTargetRabbit => Sprites.TargetRabbit,
            EBattleType.CollectTargetPearl => Sprites.TargetPearl,
            EBattleType.LightLampBulb => Sprites.TargetLantern,
            _ => Sprites.TargetBoat,
        };

    /// <summary>Null where the seats show points.</summary>
    public static Sprite? CountedThing(EBattleType type) =>
        type is EBattleType.CollectTargetRabbit or EBattleType.CollectTargetPearl or EBattleType.NeutralResource
            ? IconOf(type)
            : null;
}
