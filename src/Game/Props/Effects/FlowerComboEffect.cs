using Game.Board.Tray;
using Game.Shell.Kit;

namespace Game.Props.Effects;

/// <summary>A blossom opens for every line of a combo, one with each note of its sound; then their petals fly.</summary>
sealed class FlowerComboEffect : Node
{
    const int Most = 8;
const int PetalsEach = 5;
    /// <summary>The notes of a combo follow one another like this.</summary>
    const float Note = .07f;
    const float Open = .3f;
const float Stay = .6f;
const float Close = .2f;
const float Radius = 240;

    readonly Image[] blossoms = [.. Enumerable.Range(0, Most).Select(static _ => new Image(Sprites.MarkFlower) { Solid = false, Active = false })];
    readonly PageText words = new("", Look.Score) { Position = new(0, -40), Wrap = false, Alpha = 0 };
    readonly Particles petals = new(Sprays.Petals, Sprays.MostPetals);
    Tween? show;

    public FlowerComboEffect()
    {
        foreach (var blossom in blossoms) Add(blossom);
        this.With(words, petals);
    }

    protected override void OnEnable() => Draggable.OnDraggableClickDown += MakeWay;
    protected override void OnDisable() => Draggable.OnDraggableClickDown -= MakeWay;

    /// <summary>Who already plays on wants to see the board.</summary>
    void MakeWay(Draggable piece) => show?.Finish();

    public void Play(string text, int count)
    {
        show?.Kill();
        words.Value = text;
        words.ScaleTo(1, Open, Ease.OutBack, from: .5f);
        words.FadeTo(1, .1f, from: 0);
        for (var i = 0; i < Most; i++)
        {
            blossoms[i].Active = i < count;
            if (i < count) Blow(blossoms[i], i, count);
        }
        show = new Sequence(this).Pause(count * Note + Open + Stay).Then(Scatter);
    }

    /// <summary>They stand in an arc over the words.</summary>
    static void Blow(Image blossom, int i, int count)
    {
        var aside = i - (count - 1) / 2f;
        var angle = aside * Math.Min(.66f, 3.2f / count);
        blossom.Position = new Vector2(1.2f * MathF.Sin(angle), MathF.Cos(angle)) * Radius;
        blossom.Size = new(210 - 14 * Math.Abs(aside));
        blossom.TurnTo(0, 2 * Open, from: -120).After(i * Note);
        blossom.ScaleTo(1, Open, Ease.OutBack, from: 0).After(i * Note);
    }

    void Scatter()
    {
        words.FadeTo(0, Close);
        foreach (var blossom in blossoms)
        {
            if (!blossom.Active) continue;
            petals.Burst(PetalsEach, new Rect(blossom.Position - blossom.Size / 4, blossom.Size / 2));
            blossom.ScaleTo(0, Close, Ease.InQuad);
        }
    }
}
