namespace Game.Debugging.Settings;

/// <summary>The colour of frame rates from <paramref name="FPS"/> up.</summary>
public readonly record struct FPSColor(int FPS, FPSColor.Rgba Color)
{
    public readonly record struct Rgba(byte r, byte g, byte b, byte a);

    public FPSColor(int fps, byte r, byte g, byte b)
        : this(fps, new Rgba(r, g, b, 255)) { }
}

/// <summary>Orders colours from the highest frame rate down.</summary>
public sealed class FPSColorCompare : IComparer<FPSColor>
{
    public int Compare(FPSColor left, FPSColor right) => right.FPS.CompareTo(left.FPS);
}
