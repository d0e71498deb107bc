namespace Game.Shell.Kit;

/// <summary>Pictures drawn in one colour.</summary>
public static class Tint
{
    public static SKColorFilter Of(SKColor color) => SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
}
