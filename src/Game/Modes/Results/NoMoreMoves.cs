/*
 * Shows the end-of-game banner: Play activates it, scales it up and fades it in and out. ResultUI
 * deactivates it again in Darken and Reset.
 */
namespace Game.Modes.Results;

/// <summary>The game-over banner, shown over the board while it turns grey.</summary>
public sealed class NoMoreMoves : Surface
{
    const float Seconds = 1.5f;
    const float FadeOutSeconds = .16f;

    public NoMoreMoves()
        : base(Panel.Style(64))
    {
        Size = new(760, 184);
        BlocksPointer = false;
        Add(new Label(TextString.ui_game_over, Theme.TitleFont) { Size = new(680, 0), MinFontSize = Theme.MinFont });
    }

    public void Play()
    {
        Active = true;
        this.ScaleTo(1, .24f, Ease.OutBack, from: .92f);
        // The fade-out starts at 1.34 s and so ends at 1.5 s, together with ResultLogic's wait.
        new Sequence(this)
            .Append(this.FadeTo(1, .24f, from: 0))
            .Insert(Seconds - FadeOutSeconds, this.FadeTo(0, FadeOutSeconds, Ease.InQuad));
    }
}
