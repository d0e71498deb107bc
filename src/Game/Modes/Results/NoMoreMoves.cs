using Game.Shell.Kit;

namespace Game.Modes.Results;

/// <summary>Lies over the board while its colours drain, and says why.</summary>
public sealed class NoMoreMoves : Ware
{
    const float Seconds = 1.5f;
const float Away = .16f;

    public NoMoreMoves() : base(Panel.Slab(64))
    {
        Size = new(760, 184);
Solid = false;
        Add(new Label(TextString.ui_game_over, Look.Title) { Size = new(680, 0), Fit = Look.Smallest });
    }

    public void Play()
    {
        Active = true;
        this.ScaleTo(1, .24f, Ease.OutBack, from: .92f);
        new Sequence(this).Append(this.FadeTo(1, .24f, from: 0)).Insert(Seconds - Away, this.FadeTo(0, Away, Ease.InQuad));
    }
}
