namespace Game.Modes.Boards.Clearing;

/// <summary>One animated picture on a cell, driven by the tracks that a handler has added.</summary>
public sealed class ClearEffectBlock
{
    readonly List<ClearEffectAnim> anims = [];

    public bool IsPlaying { get; private set; }
    public double StartTime { get; private set; }

    /// <summary>The seconds from its start until it disappears; adding a track lengthens it.</summary>
    public float Duration { get; set; }
    public EffectType Type { get; set; }

    /// <summary>Null for the board's own tile, whose colour depends on where the block is.</summary>
    public Sprite? Sprite { get; set; }
    public SKColor Color { get; set; }
    public float Alpha { get; set; }
    public float Scale { get; set; }

    /// <summary>In degrees, anticlockwise.</summary>
    public float Rotation { get; set; }
    public float RowsFallen { get; set; }

    public void Init(double startTime)
    {
        anims.Clear();
        IsPlaying = true;
        StartTime = startTime;
        Type = EffectType.None;
        Sprite = null;
        Color = SKColors.White;
        Alpha = Scale = 1;
        Duration = Rotation = RowsFallen = 0;
    }

    public void DeSpawn() => IsPlaying = false;

    /// <summary>Tracks of the same value must be added in the order in which they play.</summary>
    public void AddAnim(params ReadOnlySpan<ClearEffectAnim> tracks)
    {
        foreach (var track in tracks)
        {
            anims.Add(track);
            Duration = Math.Max(Duration, track.LiftTime);
        }
    }

    public void UpdateAnim(float elapsed)
    {
        foreach (var track in anims)
            if (elapsed >= track.Delay)
                track.Update(this, elapsed);
    }
}
