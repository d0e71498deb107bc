using Game.Board;

namespace Game.Records;

public static class GamePersistence
{
    public static string SavePath => App.Current.Files.PathOf(GameConst.Tradition.GameDataPath);

    /// <summary>Loads a mode's save, or returns a new player's when there is none.</summary>
    public static ProtoGameData Load(string file) =>
        Json.Load<ProtoGameData>(file)
        ?? new()
        {
            GameDataVersion = 1,
            AudioState = true,
            VibrationState = true,
        };
}
