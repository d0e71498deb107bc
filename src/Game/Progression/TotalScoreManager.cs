namespace Game.Progression;

[Unbuilt]
public sealed class TotalScoreManager : Manager<TotalScoreManager>
{
    public void Save() { }
}
