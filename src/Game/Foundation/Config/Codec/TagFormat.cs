namespace Game.Foundation.Config.Codec;

/// <summary>A field begins with its type and index: one byte for indexes below 16, else two.</summary>
static class TagFormat
{
    public const byte TYPE_0 = 0x00;
    public const byte TYPE_NUM_8 = 0x10;
    public const byte TYPE_NUM_16 = 0x20;
    public const byte TYPE_NUM_32 = 0x30;
    public const byte TYPE_NUM_64 = 0x40;
    public const byte TYPE_VAR_8 = 0x50;
    public const byte TYPE_VAR_16 = 0x60;
    public const byte TYPE_VAR_32 = 0x70;

    public const byte TYPE_MASK = 0x70;
    public const byte INDEX_MASK = 0x0F;
    public const byte BIG_INDEX_MASK = 0x80;
    public const int LITTLE_INDEX_BOUND = 16;
    public const int MAX_INDEX_BOUND = 256;
}
