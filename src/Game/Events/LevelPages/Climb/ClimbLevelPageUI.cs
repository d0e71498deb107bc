/*
 * Lays out the climb page: scenery that drifts behind the path, and the reward widgets that
 * ClimbLevelPage drives. The constructor builds the scene before a template can fill Art or set
 * CollectsByHand, so pictures are passed as functions and the choice of medal widget waits for
 * OnWake.
 */
using Game.Events.LevelPages.Rewards;

namespace Game.Events.LevelPages.Climb;

public sealed class ClimbLevelPageUI : LevelPageUI
{
    public readonly ClimbArt Art = new();
    public readonly ClimbPath Path = new() { Position = At(540, 985) };

    /// <summary>A template sets this to make a won medal wait for a click.</summary>
    public bool CollectsByHand;

    public ClimbLevelPageUI() =>
        Scene.With(
            new Scenery(() => Art.Sun, At(894, 486)),
            Adrift(() => Art.Mist, At(190, 690), scale: .9f, by: new(50, 0), seconds: 14),
            Adrift(() => Art.Mist, At(930, 1330), scale: 1, by: new(-60, 0), seconds: 18),
            Adrift(() => Art.Crane, At(170, 470), scale: .8f, by: new(18, 12), seconds: 4),
            Adrift(() => Art.Crane, At(84, 560), scale: .5f, by: new(12, -9), seconds: 5),
            Path
        );

    public ActRewardWidget totemRewardWidget { get; private set; } = null!;

    /// <summary>
    /// totemRewardWidget is null until this runs, and a change to CollectsByHand afterwards has no
    /// effect.
    /// </summary>
    protected override void OnWake()
    {
        totemRewardWidget = CollectsByHand ? new ActManualTotemRewardWidget() : new ActTotemRewardWidget();
        this.With(totemRewardWidget, rotateRewardWidget);
    }

    static Scenery Adrift(Func<Sprite?> picture, Vector2 position, float scale, Vector2 by, float seconds) =>
        new Scenery(picture, position, scale).With(Ambient.Drift(position, by, seconds));
}
