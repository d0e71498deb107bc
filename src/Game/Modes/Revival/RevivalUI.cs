/*
 * Lays out the revival dialog and lets its owner fill in the pieces, the gap to the best score and
 * the state of the video button. It decides nothing itself; the owner sets the click handlers.
 */
using Game.Modes.Boards;
using Game.Modes.Tray;

namespace Game.Modes.Revival;

/// <summary>Shows the pieces that fit nowhere, above the button that swaps them for a video.</summary>
public sealed class RevivalUI : Dialog
{
    public readonly UIButton VideoButton = new(TextString.continue_button_watch, ButtonStyle.Primary, Sprites.IconVideo)
    {
        Size = new(744, 140),
        Grows = true,
    };

    public readonly Pill ToBest = new() { Active = false };

    readonly PieceShowcase pieces = new(Theme.Water, BoardTheme.Classic.GapColor);
    readonly Spinner spinner = new() { Color = Theme.Porcelain, Active = false };

    public RevivalUI()
        : base(TextString.continue_free)
    {
        VideoButton.Add(spinner);
        AddRows(
            pieces,
            new Column(Theme.GapSmall)
            {
                new Label(TextString.continue_free_desc),
                new Caption(TextString.continue_free_des),
            },
            ToBest,
            new ButtonRow(VideoButton)
        );
    }

    public void ShowPieces(IEnumerable<BlockConfig> offered) =>
        pieces.Show(offered.Select(static piece => piece.id), static _ => Sprites.TileGrey);

    public void ShowPointsToBest(int points)
    {
        // Show is called for 0 as well, so the next line must come after it to hide the pill;
        // 12345 points appear with group separators, such as 12,345.
        ToBest.Show(string.Format(TextString.ui_revival_to_best, $"{points:N0}"), Sprites.Crown);
        ToBest.Active = points > 0;
    }

    /// <summary>While no video is ready, a spinner takes the place of the button's caption.</summary>
    public void ShowVideoReady(bool isReady)
    {
        // Without this, a click could ask for a video while the spinner still turns.
        VideoButton.Interactable = isReady;
        VideoButton.ShowsCaption = isReady;
        spinner.Active = !isReady;
    }
}
