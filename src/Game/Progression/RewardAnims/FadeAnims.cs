namespace Game.Progression.RewardAnims;

/// <summary>Fades a hidden node in, leaves it for a while and fades it out.</summary>
public sealed class FadeInAndOutAnim(Node targetObject, float fadeInTime, float stayTime, float fadeOutTime)
    : TimelineAnimation
{
    public override void Play()
    {
        if (Parameter<IFadeInAndOutParameter>("IPopupFadeInAndOutParameter") == null)
            return;
        targetObject.Active = true;
        targetObject.Alpha = 0;
        var timeline = new Sequence(this)
            .Append(targetObject.FadeTo(1, fadeInTime))
            .AppendDelay(stayTime)
            .Append(targetObject.FadeTo(0, fadeOutTime));
        PlayTimeline(timeline, cleanUp: () => targetObject.Active = false);
    }
}

/// <summary>Grows a hidden node from nothing, leaves it for a while and fades it out.</summary>
public sealed class ScaleInAndFadeOutAnim(Node targetObject, float scaleInTime, float stayTime, float fadeOutTime)
    : TimelineAnimation
{
    public override void Play()
    {
        if (Parameter<IScaleInAndFadeOutParameter>() == null)
            return;
        targetObject.Active = true;
        targetObject.Alpha = 1;
        targetObject.Scale = Vector2.Zero;
        var timeline = new Sequence(this)
            .Append(targetObject.ScaleTo(1, scaleInTime))
            .AppendDelay(stayTime)
            .Append(targetObject.FadeTo(0, fadeOutTime));
        PlayTimeline(timeline, cleanUp: () => targetObject.Active = false);
    }
}
