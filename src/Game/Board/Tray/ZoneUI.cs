using Game.Shell.Audio;
using Game.Shell.Kit;

namespace Game.Board.Tray;

/// <summary>The dish that a piece lies in, and the mark that a tap turns it.</summary>
public class ZoneUI : Image
{
    readonly Image rotate = new(Sprites.RotateArrow) { Tint = Look.Porcelain, Anchor = Anchor.TopRight, Position = new(-46, -50), Size = new(44), Solid = false, Active = false };

    public ZoneUI(Sprite dish) : base(dish)
    {
        (Anchor, Solid) = (Anchor.Fill, false);
        Add(rotate);
    }

    public Node RotateImage => rotate;
    public void ShowRotateImage(bool show) => rotate.Active = show;

    public void PlaySlotImgAni()
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockRotate);
        rotate.TurnTo(-360, .4f, Ease.OutQuad, from: 0);
    }
}
