namespace Game.Foundation;

/// <summary>Number formats that some recipients require. Reading accepts all of them.</summary>
[Flags]
public enum JsonForm
{
    Plain = 0,

    /// <summary>Writes 64-bit integers as strings.</summary>
    LongsAsText = 1,

    /// <summary>Writes whole floats and doubles as 12.0 instead of 12.</summary>
    DecimalPoint = 2,
}
