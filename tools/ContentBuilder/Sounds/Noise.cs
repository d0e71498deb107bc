namespace ContentBuilder.Sounds;

/// <summary>White noise that is the same on every run and every machine.</summary>
sealed class Noise(uint seed)
{
    uint state = seed * 2654435761 + 1;

    public double Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / 2147483648.0 - 1;
    }
}
