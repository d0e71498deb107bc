/*
 * Builds a dialog with the board's picture, a row of three slots and the holder, the advice and a
 * retry button. It contains no behaviour: the owner sets the picture, fills the anchors and
 * handles the button through the public fields.
 */
namespace Game.Home;

/// <summary>Shows a new player the board on which they got stuck, and offers another try. Its owner fills it.</summary>
public sealed class FirstFailedUI : Dialog
{
    const float SlotSize = 160;

    /// <summary>
    /// Starts without a sprite, and lets the pointer through.
    /// </summary>
    public readonly Image BoardImage = new(null) { Size = new(560), BlocksPointer = false };
    public readonly Node[] SlotAnchors = [CreateAnchor(), CreateAnchor(), CreateAnchor()];
    public readonly Node HolderAnchor = CreateAnchor();
    public readonly Image HolderLock = new(Sprites.Lock) { Size = new(72) };
    public readonly Label Tutorial = new(TextString.endingguide_des2);
    public readonly UIButton TryAgain = new(TextString.endingguide_challenge_again, ButtonStyle.Primary);

    public FirstFailedUI()
        : base(TextString.ui_game_over) =>
        AddRows(
            new Row { BoardImage },
            new Row(Theme.GapSmall).With([.. SlotAnchors, HolderAnchor.With(HolderLock)]),
            Tutorial,
            new Row { TryAgain }
        );

    /// <summary>
    /// Makes a new plate on each call, because each slot and the holder need a node of their own in
    /// the row.
    /// </summary>
    static Node CreateAnchor() => new Box(Theme.PagePlate, 32) { Size = new(SlotSize) };
}
