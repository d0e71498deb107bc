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
