/*
 * Loads an event's level tables, the maps they name and the crop tables beside them, and turns the
 * first fault that LevelRules finds into a ContentException at the right file and place. Check
 * goes through the tables; Read parses one map and serves PackBuilder too. Both use the entity
 * rows loaded at construction.
 */
using System.Text.Json;
using Game.Foundation.Config.Tables;

namespace ContentBuilder.Events;

/// <summary>Reads the levels of the events, and holds them against the <see cref="LevelRules"/>.</summary>
sealed class EventLevels(string tablesFolder)
{
    const string LevelTable = "activity_levels";
    const string CropTable = "crop_config";

    /// <summary>
    /// The serializer skips fields unless told otherwise. These options replace the Web defaults of
    /// JsonFile, so names in the tables must match in case as well.
    /// </summary>
    static readonly JsonSerializerOptions rowForm = new() { IncludeFields = true };

    /// <summary>
    /// Two rows with the same id make ToDictionary throw.
    /// </summary>
    readonly Dictionary<int, BlockEntityCfg> entities = Rows<BlockEntityCfg>(
            Path.Combine(tablesFolder, "block_entity.json")
        )
        .ToDictionary(static row => row.id);

    public LevelPicture Read(string file) => new(file, entities);

    /// <summary>Checks every level set in an event's <c>Config</c> folder.</summary>
    public void Check(string folder, bool isClimb)
    {
        foreach (var table in Directory.GetFiles(folder, LevelTable + "*.json"))
        {
            var levels = Rows<ActivityLevelConfig>(table);
            // The table comes first, as the crop check later relies on its levels being in order.
            Require(table, "levels", LevelRules.TableFault(levels, isClimb));
            foreach (var (index, level) in levels.Index())
            {
                // The levelId is the name of the map's file, while the position in the table is
                // checked against id.
                var map = Path.Combine(folder, "Levels", level.levelId + LevelPicture.Extension);
                var fault = File.Exists(map)
                    ? LevelRules.LevelFault(level, index, Read(map).Entities)
                    : "There is no map of this name";
                Require(table, level.levelId, fault);
            }
            if (isClimb)
                continue;
            // The rest of the name is kept, so "activity_levels_2.json" goes with
            // "crop_config_2.json". A missing file counts as an empty table, which CropFault
            // reports.
            var crops = Path.Combine(folder, Path.GetFileName(table).Replace(LevelTable, CropTable));
            Require(
                crops,
                "crops",
                LevelRules.CropFault(File.Exists(crops) ? Rows<ActivityCropConfig>(crops) : [], levels)
            );
        }
    }

    static void Require(string file, string place, string? fault)
    {
        if (fault != null)
            throw new ContentException(file, place, fault);
    }

    static List<T> Rows<T>(string file) => JsonFile.Read<List<T>>(file, rowForm);
}
