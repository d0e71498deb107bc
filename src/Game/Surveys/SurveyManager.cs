namespace Game.Surveys;

[Unbuilt]
public sealed class SurveyManager : Manager<SurveyManager>
{
    public void OnStartGame(int newGameCount) { }

    public void OnEndGame(int newGameCount) { }
}
