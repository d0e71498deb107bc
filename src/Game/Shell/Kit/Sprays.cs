/*
 * Keeps one shared setup for each of two sprays, with a count for each: petals live 1.6 and are
 * pulled, while sparkles last at most .5 and set no pull.
 */
namespace Game.Shell.Kit;

/// <summary>What flies when there is something to be glad of.</summary>
public static class Sprays
{
    public const int MostPetals = 60;
public const int MostSparkles = 24;

    public static readonly Spray Petals = new(Sprites.Petal) { Life = 1.6f, Width = (28, 44), Speed = (80, 320), Toward = (30, 150), Pull = new(0, -720), Drag = 3, Sway = 30, Turn = (-90, 90) };
public static readonly Spray Sparkles = new(Sprites.Sparkle) { Life = (.3f, .5f), Width = (16, 40), Speed = (20, 120), Drag = 2, Shrink = .3f, Turn = (-90, 90) };
}
