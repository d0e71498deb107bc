namespace ContentBuilder.Sounds;

/// <summary>
/// A tone that glides from one frequency to another. Start and length count steps in a score and seconds in a voice.
/// </summary>
readonly record struct Note(double Start, double Length, double From, double To, double Velocity);
