/*
 * Draws a caption and a globe on a flat row, and reports a completed click through Followed. The
 * press, exit and release actions share the pointerAbove flag, which decides whether a release
 * counts. The pressed look changes only the link's colour and underline, on top of what the base
 * does.
 */
using Game.Shell.Widgets.Texts;

namespace Game.Shell.Kit.Controls;

/// <summary>A row of a panel that leads to a web page. Sliding off it before the release cancels the click.</summary>
public sealed class LinkButton : UIButton
{
    readonly Label text;
    readonly TextUnderLine underline = new();
    bool pointerAbove;

    public LinkButton(string caption)
    {
        text = new(caption, Theme.RowFont)
        {
            Grows = true,
            Align = TextAlign.Start,
            MinFontSize = Theme.MinFont,
        };
        var globe = new Image(Sprites.IconWorld) { Size = new(56), Tint = Theme.Link };
        Add(new Surface(new(36, new SurfaceLayer(0, 0, Theme.Bisque))) { Anchor = Anchor.Fill });
        Add(new Row(gap: 28) { Anchor = Anchor.FillWidth, Size = new(-64, 0) }).With(text.With(underline), globe);
        actionPress = () => pointerAbove = true;
        actionExit = () => pointerAbove = false;
        actionRelease = Release;
        // Sets the resting colour and hides the underline, so it has to come after the text is
        // created.
        ShowPressed(pressed: false);
    }

    public Action? Followed { get; set; }

    void Release()
    {
        // A press sets the flag and leaving clears it; sliding back on does not set it again.
        if (pointerAbove)
            Followed?.Invoke();
    }

    protected override void ShowPressed(bool pressed)
    {
        base.ShowPressed(pressed);
        underline.Active = pressed;
        text.Color = pressed ? Theme.LinkPressed : Theme.Link;
    }

    protected override Vector2 Measure(float width) => new(width, 120);
}
