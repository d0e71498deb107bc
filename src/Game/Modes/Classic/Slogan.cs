namespace Game.Modes.Classic;

/// <param name="Text">The slogan's text key.</param>
public sealed record StartGameSloganArgs(string Text);

/// <summary>A greeting that floats over the empty board. The pointer passes through it.</summary>
public sealed class SloganUI : Node
{
    public readonly Label Line = new("", Theme.ButtonFont);

    public SloganUI()
    {
        Anchor = Anchor.Fill;
        Touchable = false;
        var card = Add(new Panel(radius: 52) { Size = new(840, 0), Position = Page.At(540, 760) });
        card.With(
            Line,
            new Motion("in", static n => n.FadeTo(1, .3f, from: 0)),
            new Motion("in", static n => n.ScaleTo(1, .36f, Ease.OutBack, from: .9f)),
            new Motion("out", static n => n.FadeTo(0, SloganUILogic.FadeSeconds, Ease.InQuad, from: 1))
        );
    }
}

public sealed class SloganUILogic : BaseUI<SloganUI>
{
    public const float SloganShowTime = 3;
    internal const float FadeSeconds = .3f;

    protected override void OnShow(bool reshow)
    {
        UI.Line.Value = Arg is StartGameSloganArgs args ? App.Terms[args.Text] : "";
        Run(CloseInTime());
    }

    // The fade is not played as the screen's exit, which would swallow the back key.
    IEnumerator<Wait> CloseInTime()
    {
        yield return Wait.Seconds(SloganShowTime - FadeSeconds);
        UI.PlayMotions("out");
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);

    /// <summary>The key goes on to the screen below.</summary>
    protected override bool OnBackClicked()
    {
        UIManager.Instance.Close(Type);
        return false;
    }
}
