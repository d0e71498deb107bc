using Game.Modes.Tray;

namespace Game.Props.Effects;

/// <summary>
/// Opens one blossom for each line of a combo, in time with the notes of its sound, then scatters their petals.
/// </summary>
public sealed class FlowerComboEffect : Node
{
    const int MaxBlossoms = 8;
    const int PetalsEach = 5;

    /// <summary>The interval between the notes of the combo sounds.</summary>
    const float NoteSeconds = .07f;
    const float OpenSeconds = .3f;
    const float StaySeconds = .6f;
    const float CloseSeconds = .2f;
    const float Radius = 240;

    readonly Image[] blossoms =
    [
        .. Enumerable
            .Range(0, MaxBlossoms)
            .Select(static _ => new Image(Sprites.MarkFlower) { BlocksPointer = false, Active = false }),
    ];
    readonly PageText caption = new("", Theme.ScoreFont)
    {
        Position = new(0, -40),
        Wrap = false,
        Alpha = 0,
    };
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals);
    Tween? playing;

    public FlowerComboEffect()
    {
        foreach (var blossom in blossoms)
            Add(blossom);
        this.With(caption, petals);
    }

    protected override void OnEnable() => Draggable.OnDraggableClickDown += FinishEarly;

    protected override void OnDisable() => Draggable.OnDraggableClickDown -= FinishEarly;

    /// <summary>Clears the view of the board when the player picks up the next piece.</summary>
    void FinishEarly(Draggable piece) => playing?.Finish();

    /// <summary>Does nothing unless the type is a combo.</summary>
    public void PlayEffect(CoolEffectType type)
    {
        if (type is < CoolEffectType.Combo3 or > CoolEffectType.Combo8)
            return;
        var lines = type - CoolEffectType.Combo3 + 3;
        Play($"×{lines}", lines);
    }

    public void Play(string text, int count)
    {
        playing?.Kill();
        caption.Value = text;
        caption.ScaleTo(1, OpenSeconds, Ease.OutBack, from: .5f);
        caption.FadeTo(1, .1f, from: 0);
        for (var i = 0; i < MaxBlossoms; i++)
        {
            blossoms[i].Active = i < count;
            if (i < count)
                OpenBlossom(blossoms[i], i, count);
        }
        playing = new Sequence(this).AppendDelay(count * NoteSeconds + OpenSeconds + StaySeconds).Then(Scatter);
    }

    /// <summary>The blossoms form an arc above the caption.</summary>
    static void OpenBlossom(Image blossom, int i, int count)
    {
        var fromCenter = i - (count - 1) / 2f;
        var angle = fromCenter * Math.Min(.66f, 3.2f / count);
        blossom.Position = new Vector2(1.2f * MathF.Sin(angle), MathF.Cos(angle)) * Radius;
        blossom.Size = new(210 - 14 * Math.Abs(fromCenter));
        blossom.RotateTo(0, 2 * OpenSeconds, from: -120).After(i * NoteSeconds);
        blossom.ScaleTo(1, OpenSeconds, Ease.OutBack, from: 0).After(i * NoteSeconds);
    }

    void Scatter()
    {
        caption.FadeTo(0, CloseSeconds);
        foreach (var blossom in blossoms)
        {
            if (!blossom.Active)
                continue;
            petals.Burst(PetalsEach, new Rect(blossom.Position - blossom.Size / 4, blossom.Size / 2));
            blossom.ScaleTo(0, CloseSeconds, Ease.InQuad);
        }
    }
}
