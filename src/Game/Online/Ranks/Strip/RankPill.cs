/*
 * Starts as a plain title, and ShowMovedUp switches it to the green rank-up look; nothing switches
 * it back. Both states end in FitText.
 */
namespace Game.Online.Ranks.Strip;

/// <summary>The heading of the strip, which turns green when the player has gained places.</summary>
sealed class RankPill : Box
{
    readonly Image arrow = new(Sprites.RankUp) { Size = new(48), Active = false };
    readonly Label text = new(TextString.ui_leaderboard_title) { Color = Theme.InkSoft, Light = false };

    public RankPill()
        : base(Theme.Bisque, 32)
    {
        Add(new Row(gap: 8) { arrow, text });
        FitText();
    }

    public void ShowMovedUp()
    {
        Color = Theme.LeafPale;
        arrow.Active = true;
        text.Color = Theme.Leaf;
        text.Value = TextString.ui_leaderboard_rankup;
        FitText();
        this.ScaleTo(1, .24f, Ease.OutBack, from: .8f);
    }

    /// <summary>
    /// Must run after the text and arrow are set. The arrow adds its 48 and the row's gap of 8 to
    /// the 80.
    /// </summary>
    void FitText() => Size = new(text.PreferredWidth + (arrow.Active ? 136 : 80), 72);
}
