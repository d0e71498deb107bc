namespace Game.BrickBoard.Elements.Figures;

/// <summary>The bits that fly off an entity when it is hit.</summary>
static class Chips
{
    const float Seconds = .6f;

    /// <summary>They fall in the view's layer, so that they neither follow the view nor vanish with it.</summary>
    public static void Burst(Node view, Sprite chip, int count, Vector2 offset = default)
    {
        var settings = new ParticleSettings(chip)
        {
            Life = (Seconds * .7f, Seconds),
            Width = (28, 42),
            Speed = (260, 480),
            Direction = (20, 160),
            Acceleration = new(0, -1700),
            Spin = (-360, 360),
            EndScale = .7f,
        };
        var chips = view.Parent!.Add(new Particles(settings, count) { Position = view.Position + offset });
        chips.Burst(count, new Rect(new(-24), new(48)));
        new Sequence(chips).AppendDelay(Seconds).Then(chips.Destroy);
    }
}
