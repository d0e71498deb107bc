/*
 * Maps skeleton JSON onto immutable records, which Skeleton then checks and turns into curves.
 * Objects are matched by property name, while vectors, marks and keyframes go through
 * ArrayConverter, which hands the array's elements to a small factory function. Structural
 * mistakes surface as a JsonException during Read. Whether names refer to existing bones, clips or
 * sprites is not checked here but in Skeleton's constructor.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Timing.Animation;

/// <summary>The JSON format of a skeleton. Vectors, marks and keyframes are written as arrays.</summary>
sealed record SkeletonFile
{
    /// <summary>
    /// The values here form the rest pose; a property left out of the JSON keeps the default given
    /// here.
    /// </summary>
    public sealed record Bone
    {
        public required string Name { get; init; }
        /// <summary>
        /// These become the pages of the bone's node, in this order, after the skin has replaced
        /// names.
        /// </summary>
        public string[] Sprites { get; init; } = [];

        /// <summary>The joint's position in the sprite, from (0, 0) at the lower left to (1, 1).</summary>
        public Vector2 Pivot { get; init; } = new(.5f);
        public Vector2 Position { get; init; }
        public float Rotation { get; init; }
        public Vector2 Scale { get; init; } = Vector2.One;
        public float Alpha { get; init; } = 1;

        /// <summary>The child bones, drawn over this one in order.</summary>
        public Bone[] Bones { get; init; } = [];
    }

    public sealed record Clip
    {
        public bool Loops { get; init; }
        /// <summary>
        /// A minimum only: later keyframes or marks extend the clip.
        /// </summary>
        public float Seconds { get; init; }

        /// <summary>Keyframes by bone name, then by property name.</summary>
        public Dictionary<string, Dictionary<string, Keyframe[]>> Bones { get; init; } = [];
        public Mark[] Marks { get; init; } = [];
    }

    /// <summary>
    /// Written as [time, name]; SkeletonView raises MarkReached with the name when playback passes
    /// the time.
    /// </summary>
    public readonly record struct Mark(float Time, string Name);

    public required Bone[] Bones { get; init; }
    /// <summary>
    /// By skin name, then from a bone's own sprite name to its replacement; a sprite that is not
    /// listed keeps its own.
    /// </summary>
    public Dictionary<string, Dictionary<string, string>> Skins { get; init; } = [];
    public required Dictionary<string, Clip> Clips { get; init; }

    /// <summary>The clips that play automatically, by track name.</summary>
    public Dictionary<string, string> Tracks { get; init; } = [];

    /// <summary>
    /// The web defaults match names in camel case and ignore case. Unknown members are refused, so
    /// a misspelled key fails instead of silently leaving a default.
    /// </summary>
    static readonly JsonSerializerOptions jsonOptions = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters =
        {
            new ArrayConverter<Vector2>(static items => new(items[0].GetSingle(), items[1].GetSingle())),
            new ArrayConverter<Mark>(static items => new(items[0].GetSingle(), items[1].GetString()!)),
            new ArrayConverter<Keyframe>(ReadKey),
        },
    };

    public static SkeletonFile Read(ReadOnlySpan<byte> json) =>
        JsonSerializer.Deserialize<SkeletonFile>(json, jsonOptions)!;

    /// <summary>Reads a time, one or two numbers or a colour, and an optional ease: [0.2, 0, 14, "OutBack"].</summary>
    static Keyframe ReadKey(JsonElement[] items)
    {
        // The length is tested first, so asking about an element that is not there gives false
        // instead of throwing.
        bool IsText(int i) => items.Length > i && items[i].ValueKind == JsonValueKind.String;
        var time = items[0].GetSingle();
        // A third element that is not text is a second number, which moves the ease from index 2
        // to 3: [0.2, 5, "OutBack"] is a single value, [0.2, 0, 14, "OutBack"] a pair.
        var pair = items.Length > 2 && !IsText(2);
        var ease = IsText(pair ? 3 : 2) ? Ease.Named(items[^1].GetString()!) : null;
        // Text in second place is a colour and has to be ruled out first, because GetSingle throws
        // on a string.
        return IsText(1) ? new(time, SKColor.Parse(items[1].GetString()), ease)
            : pair ? new(time, items[1].GetSingle(), items[2].GetSingle(), ease)
            : new(time, items[1].GetSingle(), ease);
    }

    sealed class ArrayConverter<T>(Func<JsonElement[], T> make) : JsonConverter<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // Consumes the whole value, even one that is no array, so that the error message below
            // can quote it.
            var items = JsonElement.ParseValue(ref reader);
            try
            {
                // Factories index without checking, so an array that is too short or holds the
                // wrong kind of element throws here and is reported as a JsonException naming the
                // expected type.
                return make([.. items.EnumerateArray()]);
            }
            catch (Exception e) when (e is InvalidOperationException or IndexOutOfRangeException or ArgumentException)
            {
                throw new JsonException($"{items} is no {typeof(T).Name}: {e.Message}");
            }
        }

        /// <summary>
        /// The format is only ever read, so serializing one of these types throws.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
