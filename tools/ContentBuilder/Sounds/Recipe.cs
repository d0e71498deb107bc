namespace ContentBuilder.Sounds;

/// <summary>One sound as authored; <c>content/sounds/README.md</c> explains the values.</summary>
sealed record Recipe(
    string Name,
    Role Role,
    double ReverbMix,
    double ReverbSeconds,
    double SecondsPerBeat,
    List<Layer> Layers
)
{
    public bool Loops => Role == Role.Music;
}

/// <summary>One instrument's part in a recipe.</summary>
sealed record Layer(
    Voice Voice,
    Score Score,
    double StepBeats,
    double StartBeats,
    double Gain,
    double Pan,
    int Pedal,
    double Looseness
);
