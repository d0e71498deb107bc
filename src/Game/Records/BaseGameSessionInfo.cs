using System.Text.Json.Serialization;

namespace Game.Records;

/// <summary>The id and timing of one mode's current game. Saving does nothing until it has been loaded.</summary>
public class BaseGameSessionInfo
{
    public string gameId = "";

    /// <summary>The seconds played in this game.</summary>
    public float gameTime;
    public bool isFastMode;

    /// <summary>The generation type of the last piece set.</summary>
    public int lastGenType;

    /// <summary>The seconds since the last set was dealt.</summary>
    public float roundTime;

    /// <summary>True until the game ends.</summary>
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

    /// <summary>A long game makes the next one a fast game, but two fast games never follow each other.</summary>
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

    /// <summary>Migrates the session fields that older versions kept in <see cref="GameInfo"/>, once.</summary>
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
