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
        columnLength = width / tabs.Length;
        handle.Size = new(columnLength, 76);
        Add(handle);
        inactive = [.. tabs.Select((tab, i) => AddLabel(tab, i, Theme.InkSoft))];
        active = [.. tabs.Select((tab, i) => AddLabel(tab, i, Theme.Ink))];
        for (var i = 0; i < tabs.Length; i++)
        {
            var pos = i;
            Add(
                new UIButton
                {
                    Anchor = Anchor.Left,
                    Position = new(Left(i) + columnLength / 2, 0),
                    Size = new(columnLength, 92),
                    actionClick = () => TabClicked?.Invoke(pos),
                }
            );
        }
        Switch(0, withAnim: false);
    }

    /// <summary>Called with the clicked tab's index. The listener must call <see cref="Switch"/>.</summary>
    public Action<int>? TabClicked;

    public int ItemCount => active.Length;

    public int GetCurPos() => curPos;

    public void Switch(int pos, bool withAnim)
    {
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
        var move = handle.MoveTo(new(Left(pos), handle.Position.Y), .2f);
        if (!withAnim)
            move.Finish();
    }

    /// <summary>The first tab is on the right in right-to-left languages.</summary>
    float Left(int pos) => RTLManager.IsRtl() ? Size.X - columnLength * (pos + 1) : columnLength * pos;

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
        r.Inflate(8, 0);
        on.Box(r, 36, Theme.Bisque);
    }
}
