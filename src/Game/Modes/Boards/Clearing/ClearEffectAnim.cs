namespace Game.Modes.Boards.Clearing;

/// <summary>
/// A track: it changes one value of a block, over seconds counted from the block's start. Blocks share their tracks.
/// </summary>
public abstract class ClearEffectAnim(float from, float to, float duration, float delay, Ease? ease)
{
    public float Delay => delay;

    /// <summary>The time at which the track ends.</summary>
    public float LiftTime => delay + duration;

    public abstract void Update(ClearEffectBlock block, float elapsed);

    protected float At(float elapsed) =>
        float.Lerp(from, to, (ease ?? Ease.Linear).At(Math.Clamp((elapsed - delay) / duration, 0, 1)));
}

public sealed class ClearEffectAnimAlpha(float from, float to, float duration, float delay = 0, Ease? ease = null)
    : ClearEffectAnim(from, to, duration, delay, ease)
{
    public override void Update(ClearEffectBlock block, float elapsed) => block.Alpha = At(elapsed);
}

public sealed class ClearEffectAnimScale(float from, float to, float duration, float delay = 0, Ease? ease = null)
    : ClearEffectAnim(from, to, duration, delay, ease)
{
    public override void Update(ClearEffectBlock block, float elapsed) => block.Scale = At(elapsed);
}

public sealed class ClearEffectAnimRotate(float from, float to, float duration, float delay = 0, Ease? ease = null)
    : ClearEffectAnim(from, to, duration, delay, ease)
{
    public override void Update(ClearEffectBlock block, float elapsed) => block.Rotation = At(elapsed);
}

public sealed class ClearEffectAnimMovement(float from, float to, float duration, float delay = 0, Ease? ease = null)
    : ClearEffectAnim(from, to, duration, delay, ease)
{
    public override void Update(ClearEffectBlock block, float elapsed) => block.RowsFallen = At(elapsed);
}

/// <summary>Calls the action once, for the first block that reaches the delay.</summary>
public sealed class ClearEffectAnimCallBack(float delay, Action? action) : ClearEffectAnim(0, 0, 0, delay, null)
{
    public override void Update(ClearEffectBlock block, float elapsed)
    {
        var call = action;
        action = null;
        call?.Invoke();
    }
}
