namespace Engine.Sounds;

/// <summary>Sound held as interleaved samples from -1 to 1.</summary>
public sealed record Sound(float[] Samples, int Channels, int Rate);
