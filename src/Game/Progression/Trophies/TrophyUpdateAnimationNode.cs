namespace Game.Progression.Trophies;

/// <summary>Slides a trophy's new plaque level with its target, and logs where both have ended up.</summary>
public sealed class TrophyUpdateAnimationNode(Node oldTrophy, Node fallingTrophy, Node newPlaque, Node target)
    : Component
{
    protected override void OnEnable() =>
        newPlaque.MoveXTo(target.WorldPosition.X, 2, Ease.Linear, world: true).Then(LogPositions);

    public void PlayTrophyEffect() => oldTrophy.Active = fallingTrophy.Active = newPlaque.Active = false;

    void LogPositions()
    {
        D.Error("new x{0} y{1}", newPlaque.WorldPosition.X, newPlaque.WorldPosition.Y);
        D.Error("to x{0} y{1}", target.WorldPosition.X, target.WorldPosition.Y);
    }
}
