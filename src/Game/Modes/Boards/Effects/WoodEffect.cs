namespace Game.Modes.Boards.Effects;

/// <summary>The animation of one slat of a wooden cover breaking.</summary>
public sealed class WoodEffect : Node
{
    readonly SkeletonView slat = new(Skeletons.WoodCover);

    public WoodEffect() => Add(slat);

    /// <param name="value">The clears that the cell still needs.</param>
    public static string GetAniNameWithValue(int value) =>
        value switch
        {
            3 => "wood_hit1",
            2 => "wood_hit2",
            1 => "wood_hit3",
            _ => "",
        };

    /// <param name="position">The cell's world position.</param>
    public void PlayEffect(Vector2 position, int value, Action? callback)
    {
        Position = Parent!.ToLocal(position);
        if (GetAniNameWithValue(value) is not "" and var clip)
        {
            slat.Animator.Play(clip).Then(() => callback?.Invoke());
            return;
        }
        D.Error("谜题木条状态错误，缺少动画, state : " + value);
        callback?.Invoke();
    }
}
