/*
 * Gives each tab a soft and a dark label in the same place and a button over its column. A click
 * only reaches TabClicked; Switch then turns on the dark label of the chosen tab and the soft ones
 * of the others, and slides the handle. Left turns an index into a column's left edge for labels,
 * buttons and handle alike, so mirroring for right-to-left languages happens there.
 */
using Game.Shell.Rtl;

namespace Game.Shell.Widgets;

/// <summary>A tab bar with a handle that slides under the selected tab.</summary>
public sealed class SwitchTab : Graphic
{
    readonly Surface handle = new(ButtonStyle.Plain.Flat(28))
    {
        Anchor = Anchor.Left,
        Pivot = new(0, .5f),
        BlocksPointer = false,
    };
    readonly Text[] active;
    readonly Text[] inactive;
    readonly float columnLength;
    int curPos;

    public SwitchTab(float width, params string[] tabs)
    {
        Size = new(width, 92);
        // Needs at least one tab. A width of 600 with three tabs gives columns of 200, so Left(0)
        // is 0, or 400 in right-to-left languages.
        columnLength = width / tabs.Length;
        handle.Size = new(columnLength, 76);
        Add(handle);
        inactive = [.. tabs.Select((tab, i) => AddLabel(tab, i, Theme.InkSoft))];
        active = [.. tabs.Select((tab, i) => AddLabel(tab, i, Theme.Ink))];
        Buttons = [.. tabs.Select((_, i) => AddButton(i))];
        // Must come after the labels are made, since Switch counts and toggles them.
        Switch(0, withAnim: false);
    }

    /// <summary>Called with the clicked tab's index. The listener must call <see cref="Switch"/>.</summary>
    public Action<int>? TabClicked;

    public IReadOnlyList<UIButton> Buttons { get; }

    /// <summary>Gives the bar the colours for a page's backdrop instead of a panel.</summary>
    public bool OnPage
    {
        get;
        init
        {
            field = value;
            // An init accessor runs after the constructor, so the labels exist by now. The
            // selected tab's label keeps its colour.
            foreach (var label in inactive)
                label.Color = value ? Theme.Porcelain : Theme.InkSoft;
        }
    }

    public int ItemCount => active.Length;

    public int GetCurPos() => curPos;

    public void Switch(int pos, bool withAnim)
    {
        // A bad index is logged and leaves the selection as it was.
        if (pos < 0 || pos >= ItemCount)
        {
            D.Error("[Switch Tab]: invalid target pos");
            return;
        }
        curPos = pos;
        for (var i = 0; i < ItemCount; i++)
        {
            active[i].Active = i == pos;
            inactive[i].Active = i != pos;
        }
        // The handle's anchor and pivot are on its left edge, so the column's left edge is its
        // target as it stands.
        var move = handle.MoveTo(new(Left(pos), handle.Position.Y), .2f);
        if (!withAnim)
            move.Finish();
    }

    /// <summary>The first tab is on the right in right-to-left languages.</summary>
    float Left(int pos) => RTLManager.IsRtl() ? Size.X - columnLength * (pos + 1) : columnLength * pos;

    /// <summary>Puts an icon before each tab's name.</summary>
    public void AddIcons(params Sprite[] icons)
    {
        const float IconSize = 48;
        var forward = RTLManager.IsRtl() ? -1 : 1;
        // Both labels of a tab get their own icon, as only one of them is shown at a time. Zip
        // stops at the shorter list, so tabs beyond the last icon stay plain.
        foreach (var (label, icon) in active.Zip(icons).Concat(inactive.Zip(icons)))
        {
            // Frees room for the icon: the label gets narrower and moves half an icon, 24 units,
            // in the reading direction.
            label.Size -= new Vector2(IconSize + Theme.Gap, 0);
            label.Position += new Vector2(forward * IconSize / 2, 0);
            // Distance from the label's position to the icon's: a text 100 wide gives 74 plus half
            // of GapSmall. The text counts for no more than the label's new width.
            var x = (Math.Min(label.PreferredWidth, label.Size.X) + IconSize + Theme.GapSmall) / 2;
            label.Add(
                new Image(icon)
                {
                    Position = new(-forward * x, 0),
                    Size = new(IconSize),
                    Tint = label.Color,
                }
            );
        }
    }

    /// <summary>
    /// TabClicked is read at the click, not here, so a listener may be set after the constructor
    /// has run.
    /// </summary>
    UIButton AddButton(int place) =>
        Add(
            new UIButton
            {
                Anchor = Anchor.Left,
                Position = new(Left(place) + columnLength / 2, 0),
                Size = new(columnLength, 92),
                actionClick = () => TabClicked?.Invoke(place),
            }
        );

    Text AddLabel(string text, int place, SKColor color) =>
        Add(
            new Text(text, Theme.BodyFont)
            {
                Color = color,
                MinFontSize = Theme.MinFont,
                Anchor = Anchor.Left,
                Position = new(Left(place) + columnLength / 2, 0),
                Size = new(columnLength - Theme.Gap, 92),
            }
        );

    protected override void Draw(Painter on, SKRect r)
    {
        // The plate is drawn 8 units wider than the node on each side; the columns keep their
        // width.
        r.Inflate(8, 0);
        on.Box(r, 36, OnPage ? Theme.PagePlate : Theme.Bisque);
    }
}
