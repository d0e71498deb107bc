namespace Game.Foundation.Config.Codec;

static class PackConfig
{
    public const int MAX_OBJECT_ARRAY_SIZE = 1 << 20;
    public const int MAX_BUFFER_SIZE = 1 << 30;

    /// <summary>The longest payload of a record or array whose length is written in one byte.</summary>
    public const int TRIM_SIZE_LIMIT = 127;
}
