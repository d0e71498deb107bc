/*
 * Draws the catcher from three images: rain that falls in a loop while the node is enabled, a
 * body, and a face that shows whether it is full.
 */
namespace Game.Events.Play.Panels;

/// <summary>The catcher.</summary>
public sealed class RainCloud : Node
{
    readonly Image face = Part(Sprites.CatcherFace);
    readonly Image rain = Part(Sprites.CatcherRain);

    public RainCloud() => this.With(rain, Part(Sprites.Catcher), face);

    /// <summary>Whether it has caught the bee.</summary>
    public bool IsFull
    {
        // The face's sprite is the only record of this state.
        get => face.Sprite == Sprites.CatcherFaceFull;
        set => face.Sprite = value ? Sprites.CatcherFaceFull : Sprites.CatcherFace;
    }

    /// <summary>
    /// Both loops run on the rain image, so the one Kill in OnDisable ends them together.
    /// </summary>
    protected override void OnEnable()
    {
        rain.MoveYTo(-76, .9f, Ease.InQuad, from: -48).Loop(-1);
        rain.FadeTo(0, .9f, Ease.InCubic, from: 1).Loop(-1);
    }

    protected override void OnDisable() => App.Tweens.Kill(rain);

    static Image Part(Sprite sprite) => new(sprite) { Size = sprite.Size, BlocksPointer = false };
}
