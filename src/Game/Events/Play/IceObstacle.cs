/*
 * Shows an obstacle's sprite and, once a delay is over, swaps it for a burst of ice chips. Show
 * starts the delay, and PlayAnim does the shattering.
 */
using Game.Events.Packs;

namespace Game.Events.Play;

/// <summary>A sheet of ice that shatters after a delay.</summary>
public sealed class IceObstacle : Node
{
    /// <summary>
    /// Both the emitter's limit and the size of a burst, so that one burst fits whole.
    /// </summary>
    const int ChipCount = 5;

    readonly ActivityCollectSprites obstacleSprites;
    readonly Image obstacle = new(null) { Size = new(96), BlocksPointer = false };
    readonly Particles chips = new(
        new(Sprites.ChipIce)
        {
            Life = .5f,
            Width = (28, 42),
            Speed = (160, 320),
        },
        ChipCount
    );

    public IceObstacle(ActivityCollectSprites obstacleSprites)
    {
        this.obstacleSprites = obstacleSprites;
        this.With(obstacle, chips);
    }

    public void Show(int obstacleValue, float delay)
    {
        obstacle.Sprite = obstacleSprites.GetCollectTotem(obstacleValue);
        obstacle.Active = true;
        Scheduler.Delay(delay, PlayAnim);
    }

    public void PlayAnim()
    {
        // Only the image is hidden below. The node itself stays active, so the chips can live out
        // their half second.
        chips.Burst(ChipCount);
        obstacle.Active = false;
    }
}
