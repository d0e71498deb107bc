using Game.Shell.Audio;
using Game.Shell.Kit;

namespace Game.Board.Tray;

/// <summary>The dish that a piece lies in, and the mark that a tap turns it.</summary>
public class ZoneUI : Image
{
    readonly Image rotate = new(Sprites.RotateArrow) { Tint = Look.Porcelain, Anchor = Anchor.TopRight, Position = new(-46, -50), Size = new(44), Solid = false, Active = false };

    Tween? beckoning;

    public ZoneUI(Sprite dish) : base(dish)
    {
        Anchor = Anchor.Fill;
Solid = false;
        Add(rotate);
    }

    public Node RotateImage => rotate;
    public void ShowRotateImage(bool show) => rotate.Active = show;

    /// <summary>Only a turn helps the piece: its mark asks for the tap.</summary>
    public void Beckon(bool turnHelps)
    {
        if (turnHelps == beckoning is { Over: false }) return;
        beckoning?.Kill();
        beckoning = turnHelps ? rotate.ScaleTo(1.5f, .6f, Ease.InOutSine).Loop(-1, swing: true) : null;
        rotate.Tint = turnHelps ? Look.Honey : Look.Porcelain;
rotate.Scale = Vector2.One;
    }

    public void PlaySlotImgAni()
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockRotate);
        rotate.TurnTo(-360, .4f, Ease.OutQuad, from: 0);
    }
}
