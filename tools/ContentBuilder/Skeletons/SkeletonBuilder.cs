/*
 * Parses each skeleton file only to check it, then copies the file. The lookup handed to the
 * parser throws for a name that no sprite file has, and Check turns this and JSON errors into a
 * ContentException that names the file.
 */
using System.Text.Json;
using ContentBuilder.Sprites;

namespace ContentBuilder.Skeletons;

/// <summary>Checks the names in each skeleton file and copies it unchanged.</summary>
static class SkeletonBuilder
{
    public static void Build(string source, string sprites, string output)
    {
        var names = SpriteFiles.Names(sprites);
        // One blank pixel serves for every sprite, because only the names matter here.
        var blank = Sprite.Of(SKImage.Create(new(1, 1)));
        foreach (var file in Directory.GetFiles(source, "*.json"))
        {
            Check(file, FindSprite);
            File.Copy(file, Path.Combine(output, Path.GetFileName(file)));
        }

        Sprite FindSprite(string name) =>
            names.Contains(name) ? blank : throw new FormatException($"There is no sprite '{name}'");
    }

    static void Check(string file, Func<string, Sprite> sprites)
    {
        try
        {
            _ = new Skeleton(File.ReadAllBytes(file), sprites);
        }
        catch (JsonException e)
        {
            throw new ContentException(file, e);
        }
        catch (FormatException e)
        {
            throw new ContentException(file, 1, e.Message);
        }
    }
}
