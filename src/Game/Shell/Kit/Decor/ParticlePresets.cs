/*
 * Holds the shared settings and count limits for two kinds of particles. Petals live 1.6 and are
 * accelerated downwards against a drag, while sparkles live at most .5, have no acceleration set
 * here and shrink to .3 of their scale.
 */
namespace Game.Shell.Kit.Decor;

/// <summary>The particles of celebrations.</summary>
public static class ParticlePresets
{
    public const int MaxPetals = 60;
    public const int MaxSparkles = 24;

    public static readonly ParticleSettings Petals = new(Sprites.Petal)
    {
        Life = 1.6f,
        Width = (28, 44),
        Speed = (80, 320),
        Direction = (30, 150),
        Acceleration = new(0, -720),
        Drag = 3,
        Sway = 30,
        Spin = (-90, 90),
    };
    public static readonly ParticleSettings Sparkles = new(Sprites.Sparkle)
    {
        Life = (.3f, .5f),
        Width = (16, 40),
        Speed = (20, 120),
        Drag = 2,
        EndScale = .3f,
        Spin = (-90, 90),
    };
}
