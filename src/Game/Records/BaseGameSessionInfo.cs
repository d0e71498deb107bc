using System.Text.Json.Serialization;

namespace Game.Records;

/// <summary>The game in progress of one mode. It begins to be stored once it has been loaded.</summary>
public class BaseGameSessionInfo
{
    public string gameId = "";

    /// <summary>Seconds of play.</summary>
    public float gameTime;
    public bool isFastMode;

    /// <summary>How the last set of pieces was made.</summary>
    public int lastGenType;

    /// <summary>Seconds since that set was dealt.</summary>
    public float roundTime;

    /// <summary>The game has not ended yet.</summary>
    public bool alive;

    [JsonIgnore]
    public bool hasLoaded;

    [JsonIgnore]
    public string RoundType => RoundInfo.RoundTypeOf(lastGenType);

    public virtual void SaveData() { }

    public virtual void LoadData() { }

    public void StartSession()
    {
        gameId = App.Current.NewId();
        gameTime = 0;
        alive = true;
    }

    public void StartSession(string gameId, float gameTime, int lastGenType, float roundTime)
    {
        this.gameId = gameId;
        this.gameTime = gameTime;
        this.lastGenType = lastGenType;
        this.roundTime = roundTime;
    }

    /// <summary>After a long game comes a fast one, and after that never another.</summary>
    public void EndSession()
    {
        isFastMode = !isFastMode && gameTime >= ConstantsConfig.Instance.fast_mode;
        gameTime = 0;
        alive = false;
    }

    protected void SaveTo(string key)
    {
        if (hasLoaded)
            Json.SaveToPrefs(key, this);
    }

    protected void LoadFrom(string key)
    {
        if (hasLoaded)
            return;
        hasLoaded = true;
        if (Json.LoadFromPrefs<BaseGameSessionInfo>(key) is { } saved)
        {
            gameId = saved.gameId;
            gameTime = saved.gameTime;
            isFastMode = saved.isFastMode;
            lastGenType = saved.lastGenType;
            roundTime = saved.roundTime;
            alive = saved.alive;
        }
        else
        {
            gameId = App.Current.NewId();
            alive = true;
        }
        SyncDataFromGameInfo();
        SyncDataFromRoundInfo();
    }

    /// <summary>The first session that is loaded after an update takes over what the main record used to keep.</summary>
    public void SyncDataFromGameInfo()
    {
        var game = GameInfo.Instance;
        if (game.syncVersion >= 2)
            return;
        if (game.syncVersion <= 0)
        {
            gameId = game.gameId;
            gameTime = game.GameTime;
            isFastMode = game.IsFastMode;
            alive = true;
            game.syncVersion = 1;
        }
        lastGenType = game.lastGenType;
        game.syncVersion = 2;
        game.SetDirty();
    }

    public void SyncDataFromRoundInfo()
    {
        if (RoundInfo.Instance.RountTime != 0)
            roundTime = RoundInfo.Instance.RountTime;
    }
}

public sealed class NormalGameSessionInfo : BaseGameSessionInfo
{
    public override void SaveData() => SaveTo(PlayerPrefsKeys.NormalGameSessionInfoKey);

    public override void LoadData() => LoadFrom(PlayerPrefsKeys.NormalGameSessionInfoKey);
}

public sealed class HellGameSessionInfo : BaseGameSessionInfo
{
    public override void SaveData() => SaveTo(PlayerPrefsKeys.HellGameSessionInfoKey);

    public override void LoadData() => LoadFrom(PlayerPrefsKeys.HellGameSessionInfoKey);
}
