namespace Game.Online.Ranks.Simulated;

/// <summary>Writes a simulated result into the text that it is attached to, for trying scores out.</summary>
public sealed class DummyLeaderBoardTester : Component
{
    public int score;
    public int oldScore;

    protected override void OnWake() => DummyLeaderBoardManager.Create();

    public void Calc()
    {
        var (place, ahead, behind) = DummyLeaderBoardManager.Instance.GetResult(score, oldScore);
        Node.Get<Text>()!.Value = $"{place}\n{string.Join(',', ahead)}\n{string.Join(',', behind)}";
    }
}
