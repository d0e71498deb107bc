namespace Game.Online.Backup.Dialogs;

/// <summary>The best score, the rotations and the keys of a backup, or of this computer.</summary>
public sealed class RecordItem : Surface
{
    const float IconSize = 64;

    public readonly Label BestScoreText = Amount();
    public readonly Label RotateNumberText = Amount();
    public readonly Label KeyNumberText = Amount();

    public RecordItem(string caption)
        : base(new(36, new SurfaceLayer(0, 0, Theme.Bisque)))
    {
        Add(new Label(caption, Theme.CaptionFont) { Color = Theme.InkSoft, Position = new(0, 48) });
        Add(
            new Row(gap: 8)
            {
                Icon(Sprites.Crown),
                Cell(BestScoreText, width: 212),
                Icon(Sprites.MarkRotate),
                Cell(RotateNumberText, width: 124),
                Icon(Sprites.Key),
                Cell(KeyNumberText, width: 124),
            }
        ).Position = new(0, -28);
    }

    public void SetInfo(int score, int rotate, int key) => Show($"{score:N0}", $"x{rotate}", $"x{key}");

    public void SetInvalidInfo() => Show("----", "---", "---");

    public void Show(ArchiveShortData? record)
    {
        if (record == null)
            SetInvalidInfo();
        else
            SetInfo(record.score_record, record.rotate_count, record.key_count);
    }

    void Show(string score, string rotations, string keys)
    {
        BestScoreText.Value = score;
        RotateNumberText.Value = rotations;
        KeyNumberText.Value = keys;
    }

    static Image Icon(Sprite sprite) =>
        new(sprite) { Size = sprite.Size * IconSize / Math.Max(sprite.Size.X, sprite.Size.Y), BlocksPointer = false };

    // Fixed widths line the numbers of two records up.
    static Node Cell(Label amount, float width) => new Node { Size = new(width, IconSize) }.With(amount);

    static Label Amount() =>
        new("", Theme.RowFont)
        {
            Anchor = Anchor.Fill,
            Size = default,
            Align = TextAlign.Start,
            Wrap = false,
            MinFontSize = Theme.MinFont,
        };

    protected override Vector2 Measure(float width) => new(width, 176);
}
