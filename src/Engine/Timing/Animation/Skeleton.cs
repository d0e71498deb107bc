namespace Engine.Timing.Animation;

/// <summary>
/// The bones of an animated figure with their pictures, skins that exchange pictures, and clips. A <see cref="SkeletonView"/> shows it.
/// </summary>
public sealed class Skeleton
{
    internal sealed record BoneCurve(string Bone, Property Property, Curve Curve);

    /// <summary>Positions and rotations in clips count from where the bone rests; scales and alphas are factors.</summary>
    static readonly Dictionary<string, (Property Property, Func<SkeletonFile.Bone, Vector4, Vector4> From)> properties =
        new()
        {
            ["position"] = (Property.Position, static (bone, v) => v + new Vector4(bone.Position, 0, 0)),
            ["rotation"] = (Property.Rotation, static (bone, v) => v + new Vector4(bone.Rotation)),
            ["scale"] = (Property.Scale, static (bone, v) => v * new Vector4(bone.Scale, 0, 0)),
            ["alpha"] = (Property.Alpha, static (bone, v) => v * bone.Alpha),
            ["color"] = (Property.Color, static (_, v) => v),
            ["page"] = (Property.Page, static (_, v) => v),
            ["active"] = (Property.Active, static (_, v) => v),
        };

    readonly Func<string, Sprite> sprites;
    readonly Dictionary<string, SkeletonFile.Bone> bones = [];

    /// <summary>Wrong names are found here and not when the figure first moves.</summary>
    public Skeleton(ReadOnlySpan<byte> json, Func<string, Sprite> sprites)
    {
        this.sprites = sprites;
        File = SkeletonFile.Read(json);
        foreach (var bone in File.Bones)
            Register(bone);
        foreach (var sprite in File.Skins.Values.SelectMany(static skin => skin.Values))
            SpriteNamed(sprite);
        Curves = File.Clips.ToDictionary(
            static c => c.Key,
            c =>
                c.Value.Bones.SelectMany(b =>
                        b.Value.Select(p => ReadCurve($"{c.Key}, {b.Key}, {p.Key}", b.Key, p.Key, p.Value))
                    )
                    .ToArray()
        );
        foreach (var clip in File.Tracks.Values)
            if (!Curves.ContainsKey(clip))
                throw new FormatException($"tracks: there is no clip '{clip}'");
    }

    internal SkeletonFile File { get; }
    internal Dictionary<string, BoneCurve[]> Curves { get; }
    public IEnumerable<string> Skins => File.Skins.Keys;

    internal Sprite? SpriteNamed(string sprite) => sprite == "" ? null : sprites(sprite);

    void Register(SkeletonFile.Bone bone)
    {
        if (!bones.TryAdd(bone.Name, bone))
            throw new FormatException($"bones: there are two called '{bone.Name}'");
        foreach (var sprite in bone.Sprites)
            SpriteNamed(sprite);
        foreach (var child in bone.Bones)
            Register(child);
    }

    BoneCurve ReadCurve(string place, string bone, string property, Keyframe[] keys)
    {
        if (!bones.TryGetValue(bone, out var of))
            throw new FormatException($"{place}: there is no bone '{bone}'");
        if (!properties.TryGetValue(property, out var known))
            throw new FormatException($"{place}: only {string.Join(", ", properties.Keys)} can change");
        return new(
            bone,
            known.Property,
            known.Property.CurveThrough([.. keys.Select(key => key with { Value = known.From(of, key.Value) })])
        );
    }
}
