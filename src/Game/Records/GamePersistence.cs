using Game.Board;

namespace Game.Records;

public static class GamePersistence
{
    public static string SavePath => App.Current.Files.PathOf(GameConst.Tradition.GameDataPath);

    /// <summary>What the mode has saved, or the record of somebody who has never played it.</summary>
    public static ProtoGameData Load(string file)
    {
        Json.Prepare<ProtoGameData>();
        return Json.Load<ProtoGameData>(file)
            ?? new()
            {
                GameDataVersion = 1,
                AudioState = true,
                VibrationState = true,
            };
    }
}
