/*
 * Carries one table from its authored JSON to the bytes that the game's own decoder expects. Read
 * derives the path from where the file lies, finds the table's kind by it and deserializes into
 * the game's row type; Encode packs those rows with the encoder of the same type.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Game.Foundation.Config;
using Game.Foundation.Config.Codec;

namespace Content.Tables;

/// <summary>An authored table, read into the very rows that the game will have.</summary>
/// <param name="Path">Where the game looks for it, as in <c>GameConfig/block</c>.</param>
sealed record Table(string File, string Path, ConfigTable Kind, Array Rows)
{
    /// <summary>
    /// A misspelt field is an error here instead of being dropped silently.
    /// </summary>
    static readonly JsonSerializerOptions strict = new() { IncludeFields = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    public static Table Read(string folder, string file)
    {
        // For example, shop/offers.json becomes GameConfig/shop/offers, with forward slashes on
        // Windows too.
        var path = "GameConfig/" + System.IO.Path.ChangeExtension(System.IO.Path.GetRelativePath(folder, file), null).Replace('\\', '/');
        var kind = ConfigManager.TableAt(path) ?? throw new ContentException(file, 1, "The game knows no table of this name");
        try
        {
            var rows = JsonSerializer.Deserialize(System.IO.File.ReadAllBytes(file), kind.Single ? kind.Row : kind.Row.MakeArrayType(), strict)
                ?? throw new ContentException(file, 1, "The table is null");
            // A single table is one object, wrapped here so that Rows is an array in both cases;
            // Encode unwraps it again.
            return new(file, path, kind, rows as Array ?? new[] { rows });
        }
        catch (JsonException e) { throw new ContentException(file, (int)(e.LineNumber ?? 0) + 1, e.Message); }
    }

    public byte[] Encode()
    {
        var encode = ConfigLoadManager.GetConfigEncoder(Kind.Row)!;
        return Kind.Single ? PackEncoder.Marshal(Rows.GetValue(0)!, encode) : new PackEncoder().PutPackableArray(0, (object[])Rows, encode).GetBytes();
    }
}
