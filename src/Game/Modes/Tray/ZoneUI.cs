namespace Game.Modes.Tray;

/// <summary>The dish that a piece lies in, and the mark that a tap turns it.</summary>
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

    public ZoneUI(Sprite dish)
        : base(dish)
    {
        Anchor = Anchor.Fill;
        BlocksPointer = false;
        Add(rotateIcon);
    }

    public Node RotateImage => rotateIcon;

    public void ShowRotateImage(bool show) => rotateIcon.Active = show;

    /// <summary>Only a turn helps the piece: its mark asks for the tap.</summary>
    public void SetRotatePulse(bool turnHelps)
    {
        if (turnHelps == pulse is { Over: false })
            return;
        pulse?.Kill();
        pulse = turnHelps ? rotateIcon.ScaleTo(1.5f, .6f, Ease.InOutSine).Loop(-1, yoyo: true) : null;
        rotateIcon.Tint = turnHelps ? Theme.Honey : Theme.Porcelain;
        rotateIcon.Scale = Vector2.One;
    }

    public void PlaySlotImgAni()
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockRotate);
        rotateIcon.RotateTo(-360, .4f, Ease.OutQuad, from: 0);
    }
}
