/*
 * Lays out and paints one leaderboard row for the classes derived from it. The constructor places
 * the parts once for a fixed width and reading direction, Show fills them in for a player, and
 * Draw paints the background behind them. IsOwn affects both the place's colour and the
 * background, so a derived class must set it before it calls Show.
 */
using Game.Shell.Rtl;

namespace Game.Online.Ranks.Rows;

/// <summary>One player on a leaderboard: place, avatar, name and score. The player's own row is raised and golden.</summary>
public abstract class RankRow : Graphic
{
    public const float Height = 120;
    public const float Gap = 12;
    public const float Step = Height + Gap;

    const float Radius = 36;
    /// <summary>
    /// The avatar is centred at 200 and 104 wide, so it ends at 252 and leaves a gap of 24 before
    /// the name.
    /// </summary>
    const float NameStart = 276;
    const float ScoreWidth = 190;
    const float EndMargin = 36;

    readonly SurfaceStyle rivalStyle = new(Radius, new SurfaceLayer(0, 0, Theme.Bisque));
    readonly SurfaceStyle ownStyle = new(
        Radius,
        new SurfaceLayer(0, 8, new SKColor(0xffcc8836)),
        new SurfaceLayer(0, 0, new(0xffffe7a3), new(0xffffd37a))
    )
    {
        Shadow = DropShadow.IconButton,
    };

    public readonly Text Place = Number(TextAlign.Center);
    public readonly AvatarView Avatar = new(104);
    public readonly PlayerNameText PlayerName = new() { Anchor = Anchor.Fill };
    public readonly Text Score = Number(TextAlign.End);

    readonly Image medal = new(null) { BlocksPointer = false };

    protected RankRow(float width)
    {
        Size = new(width, Height);
        BlocksPointer = false;
        // The name gets what the fixed columns leave. At a width of 1000 the score starts at 774,
        // and the name has 498 less GapSmall.
        var scoreStart = width - EndMargin - ScoreWidth;
        var nameWidth = scoreStart - Theme.GapSmall - NameStart;
        medal.Size = Sprites.Place1.Size * .8f;
        Place.Size = new(128, 0);
        Score.Size = new(ScoreWidth, 0);

        // The mask holds back letters that are stacked higher than the row.
        var nameBox = new Node { Size = new(nameWidth, Height - Theme.GapSmall) }.With(new Mask(), PlayerName);
        Content.With(
            At(76, medal),
            At(76, Place),
            At(200, Avatar),
            At(NameStart + nameWidth / 2, nameBox),
            At(scoreStart + ScoreWidth / 2, Score)
        );
        Add(Content);

        Node At(float x, Node node)
        {
            // Turns a distance from the leading edge into an offset from the row's centre. At a
            // width of 1000, 76 becomes -424, or 424 from right to left.
            node.Position = new(RTLManager.IsRtl() ? width / 2 - x : x - width / 2, 0);
            return node;
        }
    }

    public bool IsOwn { get; protected set; }
    protected bool IsShaded { get; set; } = true;
    protected Node Content { get; } = new();

    /// <param name="place">Counts from 1; null while it is not known.</param>
    protected void Show(int? place, string? name, int score, string? avatar)
    {
        // An unknown place fails this pattern, so it gets no medal, and its text below comes out
        // empty.
        var hasMedal = place is >= 1 and <= 3;
        medal.Sprite = hasMedal ? Sprites.Place[place!.Value] : null;
        Place.Value = $"{place:N0}";
        Place.Color = hasMedal || IsOwn ? Theme.Ink : Theme.InkSoft;
        // Set on each call, because a reused row may go from a medal place to a plain one.
        Place.Position = Place.Position with { Y = hasMedal ? 10 : 0 };
        PlayerName.Show(name);
        Score.Value = $"{score:N0}";
        Avatar.Show(avatar);
    }

    static Text Number(TextAlign align) =>
        new("", Theme.RowFont)
        {
            Color = Theme.Ink,
            Align = align,
            MinFontSize = Theme.MinFont,
            Wrap = false,
        };

    protected override void Draw(Painter on, SKRect r)
    {
        // The own row is golden even when IsShaded is false; a rival's unshaded row has no
        // background.
        if (IsOwn)
            ownStyle.Draw(on, r);
        else if (IsShaded)
            rivalStyle.Draw(on, r);
    }
}
