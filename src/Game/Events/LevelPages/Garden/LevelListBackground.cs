namespace Game.Events.LevelPages.Garden;

/// <summary>The vine behind the row of levels: a dotted line that is in leaf as far as the player has come.</summary>
public sealed class LevelListBackground : Graphic
{
    /// <summary>The distance from one level to the next.</summary>
    public const float SliderWidth = 238;

    /// <summary>The distance from the start of the row to the first level.</summary>
    public const float SliderOffset = 99;

    public LevelListBackground()
    {
        Anchor = Anchor.Left;
        Pivot = new(0, .5f);
        BlocksPointer = false;
    }

    public float scaleY { get; set; } = 1;
    public float offsetY { get; set; }

    /// <summary>The length of the part that is in leaf.</summary>
    public float Process { get; private set; }

    /// <summary>The length of the vine up to a level.</summary>
    public static float LengthTo(int levelIndex) => levelIndex * SliderWidth + SliderOffset;

    public void SetProcess(float process) => Process = process;

    protected override void Draw(Painter on, SKRect r)
    {
        DrawBetween(on, Sprites.VineBare, Process, r.Right);
        DrawBetween(on, Sprites.Vine, r.Left, Process);
    }

    void DrawBetween(Painter on, Sprite piece, float left, float right)
    {
        var height = piece.Size.Y * scaleY;
        var top = -offsetY - height / 2;
        on.Canvas.Save();
        on.Canvas.ClipRect(new(left, top, right, top + height));
        for (var level = (int)MathF.Floor((left - SliderOffset) / SliderWidth); LengthTo(level) < right; level++)
            on.Sprite(piece, SKRect.Create(LengthTo(level), top, SliderWidth, height));
        on.Canvas.Restore();
    }
}
