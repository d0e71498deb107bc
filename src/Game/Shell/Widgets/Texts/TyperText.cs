using Game.Foundation;

namespace Game.Shell.Widgets.Texts;

/// <summary>Shows nothing until it is typed, letter by letter. Letters that join keep their joined shapes, because only the view of them is cut.</summary>
public sealed class TyperText : Text
{
    IReadOnlyList<Letter>? measured;
    Letter[] letters = [];
    SKPath? typed;
    Tween? typing;
    int shown;
int cut = -1;

    public TyperText(string value, float fontSize = 44) : base(value, fontSize) => Rich = false;

    /// <summary>Typing a space takes no time.</summary>
    public bool skipSpace { get; init; } = true;
    public float Duration { get; set => field = Math.Max(0, value); } = 1.5f;
    public float StartDelay { get; set => field = Math.Max(0, value); } = .6f;
    public float EndDelay { get; set => field = Math.Max(0, value); } = .5f;

    public void StartType(Action? callback)
    {
        ResetData();
        Prepare();
        if (letters.Length == 0) D.Error("There are no verts to cache.");
        if (Duration > 0)
            typing = new Sequence(this).Pause(StartDelay).Append(this.Vary(0, letters.Length, Duration, part => shown = (int)part, Ease.Linear)).Pause(EndDelay).Then(() => callback?.Invoke());
        else
        {
            shown = letters.Length;
            callback?.Invoke();
        }
    }

    public void ResetData()
    {
        typing?.Kill();
        shown = 0;
    }

    void Prepare()
    {
        if (measured == Letters) return;
        measured = Letters;
cut = -1;
        letters = [.. measured.Where(letter => !skipSpace || !char.IsWhiteSpace(Value.ElementAtOrDefault(letter.Index))).OrderBy(letter => letter.Index)];
    }

    protected override void Draw(Painter on, SKRect r)
    {
        Prepare();
        if (shown == 0) return;
        if (cut != shown) Cut();
        on.Canvas.Save();
        on.Canvas.ClipPath(typed, SKClipOperation.Intersect, antialias: true);
        base.Draw(on, r);
        on.Canvas.Restore();
    }

    void Cut()
    {
        cut = shown;
        typed?.Dispose();
        using var path = new SKPathBuilder();
        var half = FontSize * .7f;
        foreach (var letter in letters.AsSpan(0, Math.Min(shown, letters.Length)))
            path.AddRect(new(letter.Center.X - letter.Width / 2, -letter.Center.Y - half, letter.Center.X + letter.Width / 2, half - letter.Center.Y));
        typed = path.Detach();
    }
}
