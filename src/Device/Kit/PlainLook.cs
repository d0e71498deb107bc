namespace Device.Kit;

/// <summary>The phone's own look, plain and grey so that nobody takes it for the game's.</summary>
public static class PlainLook
{
    public const float Radius = 8;
    public const float TitleSize = 48;
    public const float BodySize = 38;

    public static readonly SKColor Ground = new(0xFF111214);
    public static readonly SKColor Scrim = Ground.WithAlpha(0xB0);
    public static readonly SKColor Card = new(0xFF222428);
    public static readonly SKColor Accent = new(0xFF2563D9);
    public static readonly SKColor Quiet = new(0xFF3A3D44);
    public static readonly SKColor Ink = new(0xFFF1F2F4);
    public static readonly SKColor FaintInk = new(0xFFB0B4BC);
}
