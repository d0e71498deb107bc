namespace ContentBuilder.Sounds;

/// <summary>What a sound is for. The role alone sets the loudness, so nobody balances sounds by hand.</summary>
enum Role
{
    Click,
    Touch,
    Brick,
    Event,
    Fanfare,
    Music,
}

sealed record Recipe(string Name, Role Role, double Room, double RoomSeconds, double SecondsPerBeat, List<Layer> Layers)
{
    public bool Loops => Role == Role.Music;
}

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
