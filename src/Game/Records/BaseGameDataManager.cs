/*
 * Saves one mode's game as a JSON file and copies its current and best score to preferences, under
 * keys that a subclass can override. GameDataHandler runs SyncScore when it binds a manager, then
 * mirrors scores as they change and calls SaveData for the whole file. Both work on the same
 * ProtoGameData object, so changes need no handing over.
 */
using Game.Board;
using Game.Tutorials;

namespace Game.Records;

/// <summary>
/// Writes the saved game of one mode and mirrors its scores in two preferences. Where file and preference differ, the
/// larger score wins.
/// </summary>
public class BaseGameDataManager(int size, string filePath, ProtoGameData gameData) : IGameDataManager
{
    public int Size => size;
    public ProtoGameData GameData => gameData;

    protected virtual string GetCurScoreSync() => GameConst.Tradition.CurrentScoreSync;

    protected virtual string GetBestScoreSync() => GameConst.Tradition.BestScoreSync;

    public void SaveData(Action<bool>? done = null) =>
        Json.Save(
            filePath,
            gameData,
            written =>
            {
                if (!written)
                    D.Error("GameData Save Failed:{0}", filePath);
                // Failure is passed on as well as logged, because GameDataHandler uses it to mark
                // the save dirty again and delay the retry.
                done?.Invoke(written);
            }
        );

    public void SaveBestScore() => WriteMirror(GetBestScoreSync(), gameData.BestScore);

    public void SaveCurrentScore() => WriteMirror(GetCurScoreSync(), gameData.GameSnapShot.Score);

    static void WriteMirror(string key, int score)
    {
        // Tutorial scores stay out of the preferences, where the larger-wins rule could later
        // carry them into the real save.
        if (!GameTutorial.IsPlayingTutorial)
            PrefsTool.SetKey(key, score);
    }

    public void SyncBestScore()
    {
        // File 500 and preference 800 give 800 in memory, which reaches the file with a later
        // SaveData. File 900 and preference 800 raise the preference to 900.
        var mirrored = ReadMirror(GetBestScoreSync());
        if (gameData.BestScore < mirrored)
            gameData.BestScore = mirrored;
        else if (gameData.BestScore > mirrored)
            SaveBestScore();
    }

    /// <summary>
    /// A new game has to mirror its lower score at once, as ResetSnapShot does, or the next sync
    /// would bring the old score back.
    /// </summary>
    public void SyncCurrentScore()
    {
        var mirrored = ReadMirror(GetCurScoreSync());
        if (gameData.GameSnapShot.Score < mirrored)
            gameData.GameSnapShot.Score = mirrored;
        else if (gameData.GameSnapShot.Score > mirrored)
            SaveCurrentScore();
    }

    public void SyncScore()
    {
        SyncBestScore();
        SyncCurrentScore();
    }

    static int ReadMirror(string key) => PrefsTool.GetCount(key);
}

public sealed class TraditionalGameDataManager(int size, string filePath, ProtoGameData gameData)
    : BaseGameDataManager(size, filePath, gameData);

/// <summary>
/// Separate keys matter because with shared ones the larger-wins rule would carry scores from one
/// mode to the other.
/// </summary>
public sealed class HellGameDataManager(int size, string filePath, ProtoGameData gameData)
    : BaseGameDataManager(size, filePath, gameData)
{
    protected override string GetCurScoreSync() => GameConst.Hell.CurrentScoreSync;

    protected override string GetBestScoreSync() => GameConst.Hell.BestScoreSync;
}
