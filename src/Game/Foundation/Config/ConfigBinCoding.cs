using Game.Foundation.Config.Codec;

namespace Game.Foundation.Config;

/// <summary>How each type of row is written and read. The methods are made from the fields of the rows when the game is compiled.</summary>
static partial class ConfigBinCoding
{
    sealed record Coding(Type Row, PackCreator<object> Create, Action<object, PackEncoder> Encode);

    public static PackCreator<object>? Decoder(Type row) => Array.Find(codings, coding => coding.Row == row)?.Create;

    public static Action<object, PackEncoder>? Encoder(Type row) =>
        Array.Find(codings, coding => coding.Row == row)?.Encode;
}
