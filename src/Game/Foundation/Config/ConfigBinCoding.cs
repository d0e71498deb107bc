using Game.Foundation.Config.Codec;

namespace Game.Foundation.Config;

/// <summary>The encoder and decoder of each row type, which a source generator writes from the row's fields.</summary>
static partial class ConfigBinCoding
{
    sealed record Coding(Type Row, PackCreator<object> Create, Action<object, PackEncoder> Encode);

    public static PackCreator<object>? Decoder(Type row) => Array.Find(codings, coding => coding.Row == row)?.Create;

    public static Action<object, PackEncoder>? Encoder(Type row) =>
        Array.Find(codings, coding => coding.Row == row)?.Encode;
}
