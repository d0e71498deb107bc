/*
 * Reads one JSON file into rows, finds the line of a faulty row and encodes the rows for the game.
 * Read derives the path from the file's place in the folder, and the ConfigTable found there
 * decides the row type and whether the file holds one object or an array. Either way Rows is an
 * array, so rules can treat both alike.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Game.Foundation.Config;
using Game.Foundation.Config.Codec;

namespace ContentBuilder.Tables;

/// <summary>An authored JSON table, deserialized into the game's own row classes.</summary>
/// <param name="Path">Where the game looks for it, as in <c>GameConfig/block</c>.</param>
sealed record Table(string File, string Path, ConfigTable Kind, Array Rows)
{
    /// <summary>
    /// Makes a misspelt or surplus member an error rather than a value silently left at its
    /// default.
    /// </summary>
    static readonly JsonSerializerOptions strict = new()
    {
        IncludeFields = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
    };

    public static Table Read(string folder, string file)
    {
        // The file Zarelune/block_extend.json becomes GameConfig/Zarelune/block_extend, with
        // forward slashes on every system.
        var path =
            "GameConfig/"
            + System.IO.Path.ChangeExtension(System.IO.Path.GetRelativePath(folder, file), null).Replace('\\', '/');
        var kind =
            ConfigManager.TableAt(path) ?? throw new ContentException(file, 1, "The game knows no table of this name");
        try
        {
            var rows =
                JsonSerializer.Deserialize(
                    System.IO.File.ReadAllBytes(file),
                    kind.Single ? kind.Row : kind.Row.MakeArrayType(),
                    strict
                ) ?? throw new ContentException(file, 1, "The table is null");
            var table = new Table(file, path, kind, rows as Array ?? new[] { rows });
            return Array.IndexOf(table.Rows, null) < 0 ? table : throw new ContentException(file, 1, "A row is null");
        }
        catch (JsonException e)
        {
            throw new ContentException(file, e);
        }
    }

    /// <summary>Creates the error for a row that breaks a rule; a null row stands for the whole table.</summary>
    public ContentException Fault(object? row, string reason) =>
        new(
            File,
            row == null ? 1 : LineOf(Array.IndexOf(Rows, row)),
            row switch
            {
                TableVO known => $"Row {known.id}: {reason}",
                _ => reason,
            }
        );

    int LineOf(int row)
    {
        if (Kind.Single)
            return 1;
        var text = System.IO.File.ReadAllBytes(File);
        var json = new Utf8JsonReader(text);
        // The outer array has depth 0, so objects at depth 1 are the rows and nested ones are
        // passed over. The countdown runs only on such objects: for row 2 it skips two and stops
        // at the third.
        while (json.Read())
            if (json is { TokenType: JsonTokenType.StartObject, CurrentDepth: 1 } && row-- == 0)
                break;
        // The line is one more than the number of line breaks before the row's opening brace.
        return text.AsSpan(0, (int)json.TokenStartIndex).Count((byte)'\n') + 1;
    }

    public byte[] Encode()
    {
        // A single table is written as its bare row, any other as an array in field 0.
        var encode = ConfigLoadManager.GetConfigEncoder(Kind.Row)!;
        return Kind.Single
            ? PackEncoder.Marshal(Rows.GetValue(0)!, encode)
            : new PackEncoder().PutPackableArray(0, (object[])Rows, encode).GetBytes();
    }
}
