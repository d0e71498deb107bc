using Game.Shell.Kit;

namespace Game.Props.Effects;

/// <summary>A blossom opens for every line of a combo, one with each note of its sound; then their petals fly.</summary>
sealed class FlowerComboEffect : Node
{
    const int Most = 8, PetalsEach = 5;
    /// <summary>The notes of a combo follow one another like this.</summary>
    const float Note = .07f;
    const float Open = .3f, Stay = .6f, Close = .2f, Radius = 240;

    readonly Image[] blossoms = [.. Enumerable.Range(0, Most).Select(static _ => new Image(Sprites.MarkFlower) { Solid = false, Active = false })];
    readonly PageText words = new("", Look.Score) { Position = new(0, -40), Wrap = false, Alpha = 0 };
    readonly Particles petals = new(Sprays.Petals, Sprays.MostPetals);

    public FlowerComboEffect()
    {
        foreach (var blossom in blossoms) Add(blossom);
        this.With(words, petals);
    }

    public void Play(string text, int count)
    {
        var end = count * Note + Open + Stay;
        words.Value = text;
        words.ScaleTo(1, Open, Ease.OutBack, from: .5f);
        new Sequence(words).Append(words.FadeTo(1, .1f, from: 0)).Insert(end, words.FadeTo(0, Close));
        for (var i = 0; i < Most; i++)
        {
            blossoms[i].Active = i < count;
            if (i < count) Blow(blossoms[i], i, count, end);
        }
    }

    /// <summary>They stand in an arc over the words.</summary>
    void Blow(Image blossom, int i, int count, float end)
    {
        var aside = i - (count - 1) / 2f;
        var angle = aside * Math.Min(.66f, 3.2f / count);
        blossom.Position = new Vector2(1.2f * MathF.Sin(angle), MathF.Cos(angle)) * Radius;
        (blossom.Size, blossom.Scale) = (new(210 - 14 * Math.Abs(aside)), default);
        blossom.TurnTo(0, 2 * Open, from: -120).After(i * Note);
        new Sequence(blossom)
            .Append(blossom.ScaleTo(1, Open, Ease.OutBack).After(i * Note))
            .Insert(end, () => petals.Burst(PetalsEach, new Rect(blossom.Position - blossom.Size / 4, blossom.Size / 2)))
            .Insert(end, blossom.ScaleTo(0, Close, Ease.InQuad));
    }
}
