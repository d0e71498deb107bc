namespace Game.Modes.Boards.Effects;

/// <summary>A collected flower. It blooms, draws back and speeds to the puzzle's counter.</summary>
public sealed class FlowerEffect : Node
{
    const string Clip = "flower_collect";

    readonly SkeletonView flower = new(Skeletons.Flower);

    public FlowerEffect() => Add(flower);

    /// <summary>The flight between the two world positions takes as long as the clip.</summary>
    public void PlayEffect(Vector2 startPosition, Vector2 targetPosition, Action? callBack)
    {
        Position = Parent!.ToLocal(startPosition);
        var seconds = flower.Animator.Play(Clip).Length;
        this.MoveTo(Parent.ToLocal(targetPosition), seconds, Ease.InBack).Then(() => callBack?.Invoke());
    }
}
