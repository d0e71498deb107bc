namespace Game.Records;

/// <summary>Holds the session of one mode.</summary>
public sealed class GameSessionInfoManager(BaseGameSessionInfo session)
{
    public BaseGameSessionInfo GameSessionInfo => session;

    public void SaveGame() => session.SaveData();
}
