namespace Game.Modes.Tray;

/// <summary>The background of a slot, with the icon that shows that a tap rotates its piece.</summary>
public class ZoneUI : Image
{
    readonly Image rotateIcon = new(Sprites.RotateArrow)
    {
        Tint = Theme.Porcelain,
        Anchor = Anchor.TopRight,
        Position = new(-46, -50),
        Size = new(44),
        BlocksPointer = false,
        Active = false,
    };

    Tween? pulse;

    public ZoneUI(Sprite background)
        : base(background)
    {
        Anchor = Anchor.Fill;
        BlocksPointer = false;
        Add(rotateIcon);
    }

    public Node RotateImage => rotateIcon;

    /// <summary>The whole slot, which holds this background and the piece.</summary>
    public Node ZoneTrans => Parent!;
    public Vector2 ZonePos { get; init; }
    public Vector2 ZonePosWithoutHolder { get; init; }

    /// <summary>Moves the slot to its place in a tray with or without a holder.</summary>
    public void InitZonePos(bool useHolder) => ZoneTrans.Position = useHolder ? ZonePos : ZonePosWithoutHolder;

    public void ShowRotateImage(bool show) => rotateIcon.Active = show;

    /// <summary>Makes the rotate icon pulse, for a piece that fits only when rotated.</summary>
    public void SetRotatePulse(bool on)
    {
        var isPulsing = pulse is { Over: false };
        if (on == isPulsing)
            return;
        pulse?.Kill();
        pulse = on ? rotateIcon.ScaleTo(1.5f, .6f, Ease.InOutSine).Loop(-1, yoyo: true) : null;
        rotateIcon.Tint = on ? Theme.Honey : Theme.Porcelain;
        rotateIcon.Scale = Vector2.One;
    }

    public void PlaySlotImgAni()
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockRotate);
        rotateIcon.RotateTo(-360, .4f, Ease.OutQuad, from: 0);
    }
}
