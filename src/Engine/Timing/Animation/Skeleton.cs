/*
 * Loads a skeleton from JSON and prepares what its views share. The constructor registers the bone
 * tree by name, looks up every sprite, and turns each clip's keyframes from values relative to the
 * rest pose into curves of absolute values. Each SkeletonView then builds its own nodes from File
 * and its own clips from Curves. The curves themselves are shared between views.
 */
namespace Engine.Timing.Animation;

/// <summary>
/// The bones, skins and clips of an animated figure, shared by every <see cref="SkeletonView"/> that shows it.
/// </summary>
public sealed class Skeleton
{
    /// <summary>
    /// Refers to the bone by name, because each view has its own node for it and resolves the name
    /// when it builds its clips.
    /// </summary>
    internal sealed record BoneCurve(string Bone, Property Property, Curve Curve);

    /// <summary>
    /// In clips, positions and rotations are offsets from the rest pose; scales and alphas are factors.
    /// </summary>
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

    /// <summary>Checks all names at once, so that a wrong one fails at loading rather than in play.</summary>
    public Skeleton(ReadOnlySpan<byte> json, Func<string, Sprite> sprites)
    {
        this.sprites = sprites;
        File = SkeletonFile.Read(json);
        // Must come before the curves are read, since ReadCurve looks up each bone's rest pose in
        // the dictionary filled here.
        foreach (var bone in File.Bones)
            Register(bone);
        // The result is dropped; the call is made only so that the lookup meets each replacement
        // name now.
        foreach (var sprite in File.Skins.Values.SelectMany(static skin => skin.Values))
            SpriteNamed(sprite);
        // ToArray runs the lazy iterator here, so a wrong bone or property name throws from the
        // constructor.
        Curves = File.Clips.ToDictionary(static c => c.Key, c => ReadCurves(c.Key, c.Value).ToArray());
        foreach (var clip in File.Tracks.Values)
            if (!Curves.ContainsKey(clip))
                throw new FormatException($"tracks: there is no clip '{clip}'");
    }

    internal SkeletonFile File { get; }
    internal Dictionary<string, BoneCurve[]> Curves { get; }
    public IEnumerable<string> Skins => File.Skins.Keys;

    /// <summary>
    /// An empty name means no sprite, so a bone can have an empty page and a skin can hide a sprite
    /// by replacing it with "".
    /// </summary>
    internal Sprite? SpriteNamed(string sprite) => sprite == "" ? null : sprites(sprite);

    /// <summary>
    /// Walks the tree depth first into one flat dictionary, so a name must be unique in the whole
    /// skeleton and not just among siblings.
    /// </summary>
    void Register(SkeletonFile.Bone bone)
    {
        if (!bones.TryAdd(bone.Name, bone))
            throw new FormatException($"bones: there are two called '{bone.Name}'");
        foreach (var sprite in bone.Sprites)
            SpriteNamed(sprite);
        foreach (var child in bone.Bones)
            Register(child);
    }

    IEnumerable<BoneCurve> ReadCurves(string name, SkeletonFile.Clip clip)
    {
        foreach (var (bone, keysByProperty) in clip.Bones)
        foreach (var (property, keys) in keysByProperty)
            yield return ReadCurve($"{name}, {bone}, {property}", bone, property, keys);
    }

    BoneCurve ReadCurve(string place, string bone, string property, Keyframe[] keys)
    {
        if (!bones.TryGetValue(bone, out var rest))
            throw new FormatException($"{place}: there is no bone '{bone}'");
        if (!properties.TryGetValue(property, out var known))
            throw new FormatException($"{place}: only {string.Join(", ", properties.Keys)} can change");
        // Only the value changes; time and ease are kept. For a bone resting at 30 degrees, a
        // rotation key of -70 becomes -40; for one with scale 2, a scale key of 0.5 becomes 1.
        return new(
            bone,
            known.Property,
            known.Property.CurveThrough([.. keys.Select(key => key with { Value = known.From(rest, key.Value) })])
        );
    }
}
