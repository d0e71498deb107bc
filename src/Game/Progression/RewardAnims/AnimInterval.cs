/*
 * Delays the next step by the seconds the manager gives; without a manager it plays nothing.
 */
namespace Game.Progression.RewardAnims;

/// <summary>A pause between two steps.</summary>
public sealed class AnimInterval : TimelineAnimation
{
    public override void Play()
    {
        if (Parameter<IAnimIntervalParameter>() is { } parameter)
            PlayTimeline(new Sequence(this).AppendDelay(parameter.GetInterval()));
    }
}
