/*
 * StartType runs a tween that raises shownCount, and Draw clips the whole text to boxes around
 * that many letters. Prepare caches the letters in text order until the layout changes, and
 * BuildClip caches the path until the count does. Before the first StartType the count is zero and
 * nothing is drawn.
 */
namespace Game.Shell.Widgets.Texts;

/// <summary>
/// Reveals its text letter by letter. It clips the finished text, so that joined scripts keep their shapes.
/// </summary>
public sealed class TyperText : Text
{
    IReadOnlyList<Letter>? measured;
    Letter[] letters = [];
    SKPath? clip;
    Tween? typing;
    int shownCount;
    /// <summary>
    /// The count that clip was built for; -1 matches no real count and so forces a new path.
    /// </summary>
    int clippedCount = -1;

    public TyperText(string value, float fontSize = 44)
        : base(value, fontSize) => Rich = false;

    /// <summary>Typing a space takes no time.</summary>
    public bool skipSpace { get; init; } = true;
    public float Duration
    {
        get;
        set => field = Math.Max(0, value);
    } = 1.5f;
    public float StartDelay
    {
        get;
        set => field = Math.Max(0, value);
    } = .6f;
    public float EndDelay
    {
        get;
        set => field = Math.Max(0, value);
    } = .5f;

    public void StartType(Action? callback)
    {
        ResetData();
        Prepare();
        if (letters.Length == 0)
            D.Error("There are no verts to cache.");
        // The cast rounds down: ten letters in 1.5 seconds appear one every 0.15 seconds, the
        // first after 0.15. With a Duration of zero both delays are skipped too, and the callback
        // runs before StartType returns.
        if (Duration > 0)
            typing = new Sequence(this)
                .AppendDelay(StartDelay)
                .Append(this.TweenFloat(0, letters.Length, Duration, part => shownCount = (int)part, Ease.Linear))
                .AppendDelay(EndDelay)
                .Then(() => callback?.Invoke());
        else
        {
            shownCount = letters.Length;
            callback?.Invoke();
        }
    }

    public void ResetData()
    {
        typing?.Kill();
        shownCount = 0;
    }

    void Prepare()
    {
        // Compares references, so a new list counts as a new layout even if its letters are equal.
        if (measured == Letters)
            return;
        measured = Letters;
        // The letters may have moved while the count stayed the same, so the old path must not be
        // reused.
        clippedCount = -1;
        // Skipped spaces get neither a step nor a box. An index outside Value yields a null
        // character, which is no white space, so that letter is kept.
        letters =
        [
            .. measured
                .Where(letter => !skipSpace || !char.IsWhiteSpace(Value.ElementAtOrDefault(letter.Index)))
                .OrderBy(letter => letter.Index),
        ];
    }

    protected override void Draw(Painter on, SKRect r)
    {
        Prepare();
        if (shownCount == 0)
            return;
        if (clippedCount != shownCount)
            BuildClip();
        on.Canvas.Save();
        on.Canvas.ClipPath(clip!, SKClipOperation.Intersect, antialias: true);
        base.Draw(on, r);
        on.Canvas.Restore();
    }

    void BuildClip()
    {
        clippedCount = shownCount;
        clip?.Dispose();
        using var path = new SKPathBuilder();
        var half = FontSize * .7f;
        // The count may exceed the letters if the text got shorter after typing, hence the Min.
        // Each box reaches 0.7 of the font size above and below the letter's centre.
        foreach (var letter in letters.AsSpan(0, Math.Min(shownCount, letters.Length)))
            path.AddRect(
                new(
                    letter.Center.X - letter.Width / 2,
                    -letter.Center.Y - half,
                    letter.Center.X + letter.Width / 2,
                    half - letter.Center.Y
                )
            );
        clip = path.Detach();
    }
}
