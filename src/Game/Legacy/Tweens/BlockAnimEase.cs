/*
 * Adapts the Ease curves to a call with elapsed seconds and a duration, the form that
 * GridBlockAnimation.SetEase accepts. Each ease divides the time by the duration and passes the
 * share on; the families differ in whether they use amplitude and period and in how they treat the
 * end. GetLerpValue is the caller: it keeps the time between 0 and the duration and answers for a
 * duration of zero or less itself, so no division by zero arises there. The eases hold no state,
 * so many tweens can share one.
 */
namespace Game.Legacy.Tweens;

public static class Defines
{
    /// <summary>The progress at a time from 0 to the duration.</summary>
    public delegate float EaseFunc(float time, float duration, float overshootOrAmplitude, float period);
}

/// <summary>
/// The eases of the cell tweens. The curves are those of <see cref="Ease"/>, but time and the elastic period are in
/// seconds, and the exponential and elastic ones snap to 1 just before their end.
/// </summary>
public static class BlockAnimEase
{
    /// <summary>How near to its end an ease snaps.</summary>
    public const float ABS = .0001f;
    /// <summary>
    /// Zero remains zero when the elastic eases divide it by a positive duration, so Ease receives
    /// the same default for short and long tweens.
    /// </summary>
    public const float defaultEasePeriod = 0;
    /// <summary>
    /// The customary overshoot of back eases, about a tenth of the way. It also reaches the flash
    /// eases when no amplitude is given, and is floored to 1 there.
    /// </summary>
    public const float defaultEaseOvershootOrAmplitude = 1.70158f;

    /// <summary>
    /// Amplitude and period are unused, here and in the eases up to the exponential ones, but the
    /// signature has to match EaseFunc. A time of 0.5 in a duration of 2 gives 0.25.
    /// </summary>
    public static float Linear(float time, float duration, float amplitude, float period) =>
        Ease.Linear.At(time / duration);

    public static float InSine(float time, float duration, float amplitude, float period) =>
        Ease.InSine.At(time / duration);

    public static float OutSine(float time, float duration, float amplitude, float period) =>
        Ease.OutSine.At(time / duration);

    public static float InOutSine(float time, float duration, float amplitude, float period) =>
        Ease.InOutSine.At(time / duration);

    /// <summary>
    /// Halfway through, the quadratic curve has covered 0.25 of the way; OutQuad, its mirror image,
    /// has covered 0.75.
    /// </summary>
    public static float InQuad(float time, float duration, float amplitude, float period) =>
        Ease.InQuad.At(time / duration);

    public static float OutQuad(float time, float duration, float amplitude, float period) =>
        Ease.OutQuad.At(time / duration);

    public static float InOutQuad(float time, float duration, float amplitude, float period) =>
        Ease.InOutQuad.At(time / duration);

    /// <summary>
    /// A higher power holds back longer: halfway through, cubic stands at 0.125, quartic at 0.0625
    /// and quintic at about 0.031.
    /// </summary>
    public static float InCubic(float time, float duration, float amplitude, float period) =>
        Ease.InCubic.At(time / duration);

    public static float OutCubic(float time, float duration, float amplitude, float period) =>
        Ease.OutCubic.At(time / duration);

    public static float InOutCubic(float time, float duration, float amplitude, float period) =>
        Ease.InOutCubic.At(time / duration);

    public static float InQuart(float time, float duration, float amplitude, float period) =>
        Ease.InQuart.At(time / duration);

    public static float OutQuart(float time, float duration, float amplitude, float period) =>
        Ease.OutQuart.At(time / duration);

    public static float InOutQuart(float time, float duration, float amplitude, float period) =>
        Ease.InOutQuart.At(time / duration);

    public static float InQuint(float time, float duration, float amplitude, float period) =>
        Ease.InQuint.At(time / duration);

    public static float OutQuint(float time, float duration, float amplitude, float period) =>
        Ease.OutQuint.At(time / duration);

    public static float InOutQuint(float time, float duration, float amplitude, float period) =>
        Ease.InOutQuint.At(time / duration);

    public static float InCirc(float time, float duration, float amplitude, float period) =>
        Ease.InCirc.At(time / duration);

    public static float OutCirc(float time, float duration, float amplitude, float period) =>
        Ease.OutCirc.At(time / duration);

    public static float InOutCirc(float time, float duration, float amplitude, float period) =>
        Ease.InOutCirc.At(time / duration);

    public static float InBounce(float time, float duration, float amplitude, float period) =>
        Ease.InBounce.At(time / duration);

    /// <summary>
    /// The curve hits 1 several times and falls back in between, but does not pass it, so the clamp
    /// in GridBlockAnimation.Update takes nothing from it.
    /// </summary>
    public static float OutBounce(float time, float duration, float amplitude, float period) =>
        Ease.OutBounce.At(time / duration);

    public static float InOutBounce(float time, float duration, float amplitude, float period) =>
        Ease.InOutBounce.At(time / duration);

    /// <summary>
    /// Has no snap, unlike the two below: the usual curve, 2^(10(t - 1)), comes to 1 at t = 1 by
    /// itself.
    /// </summary>
    public static float InExpo(float time, float duration, float amplitude, float period) =>
        Ease.InExpo.At(time / duration);

    /// <summary>
    /// The usual curve, 1 - 2^(-10t), is only about 0.999 at t = 1, so the snap makes the cell
    /// arrive exactly. The distance is measured in seconds here: a tween of 2 seconds snaps from
    /// about 1.9999.
    /// </summary>
    public static float OutExpo(float time, float duration, float amplitude, float period) =>
        IsNear(time, duration) ? 1 : Ease.OutExpo.At(time / duration);

    public static float InOutExpo(float time, float duration, float amplitude, float period) =>
        IsNear(time, duration) ? 1 : Ease.InOutExpo.At(time / duration);

    /// <summary>
    /// Back curves leave the range from 0 to 1. GridBlockAnimation.Update clamps the result, so a
    /// cell stays at its start value while this one is below 0.
    /// </summary>
    public static float InBack(float time, float duration, float overshoot, float period) =>
        Ease.InBack.At(time / duration, overshoot, period);

    public static float OutBack(float time, float duration, float overshoot, float period) =>
        Ease.OutBack.At(time / duration, overshoot, period);

    public static float InOutBack(float time, float duration, float overshoot, float period) =>
        Ease.InOutBack.At(time / duration, overshoot, period);

    /// <summary>
    /// The period is divided like the time, so 0.6 seconds in a tween of 2 become 0.3. The snap
    /// compares shares, not seconds: a tween of 2 seconds snaps from about 1.9998.
    /// </summary>
    public static float InElastic(float time, float duration, float amplitude, float period) =>
        IsNear(time / duration, 1) ? 1 : Ease.InElastic.At(time / duration, amplitude, period / duration);

    public static float OutElastic(float time, float duration, float amplitude, float period) =>
        IsNear(time / duration, 1) ? 1 : Ease.OutElastic.At(time / duration, amplitude, period / duration);

    /// <summary>
    /// Measured in half durations, of which the whole tween has 2, so the snap begins at a share of
    /// about 0.99995, later than in the other two elastic eases.
    /// </summary>
    public static float InOutElastic(float time, float duration, float amplitude, float period) =>
        IsNear(time / (duration / 2), 2) ? 1 : Ease.InOutElastic.At(time / duration, amplitude, period / duration);

    /// <summary>
    /// The amplitude is a count here, so a fraction is dropped: 4.7 becomes 4. The period is passed
    /// on as it is, not as seconds like the elastic one.
    /// </summary>
    public static float Flash(float time, float duration, float amplitude, float period) =>
        Ease.Flash.At(time / duration, GetFlashAmplitude(amplitude), period);

    public static float InFlash(float time, float duration, float amplitude, float period) =>
        Ease.InFlash.At(time / duration, GetFlashAmplitude(amplitude), period);

    public static float OutFlash(float time, float duration, float amplitude, float period) =>
        Ease.OutFlash.At(time / duration, GetFlashAmplitude(amplitude), period);

    public static float InOutFlash(float time, float duration, float amplitude, float period) =>
        Ease.InOutFlash.At(time / duration, GetFlashAmplitude(amplitude), period);

    /// <summary>How many times a flash goes up or down.</summary>
    public static float GetFlashAmplitude(float amplitude) => MathF.Floor(amplitude);

    /// <summary>
    /// True on both sides of the end, and false at a distance of exactly ABS.
    /// </summary>
    static bool IsNear(float value, float end) => MathF.Abs(value - end) < ABS;
}
