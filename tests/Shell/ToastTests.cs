/*
 * Puts a toast over a guide's tip and compares screenshots with and without it, to see that the
 * toast is drawn in front.
 */
using Game.Shell.Dialogs;
using Game.Tutorials.Overlay;
using Tests.Tutorials;

namespace Tests.Shell;

public sealed class ToastTests : GuidedGame
{
    [Fact]
    public void A_toast_is_not_hidden_by_a_guides_tip()
    {
        game.Run(seconds: 1);
        var tip = game.One<SessionMaskUI>().CenterTips;
        UIManager.Instance.Toast("The disk is full");
        game.Run(seconds: .5f);
        var toast = game.One<ToastWidget>();
        // Shifts the toast by the distance between the two centres, so that it lies exactly on the
        // tip.
        toast.Position += tip.WorldCenter - toast.WorldCenter;
        var covered = Brightness(tip);
        toast.Destroy();
        Assert.InRange(covered, 0, Brightness(tip) * .9);
    }

    double Brightness(Node node)
    {
        var path = Path.Combine(folder, "toast.png");
        game.Screenshot(path);
        using var picture = SKBitmap.Decode(path);
        var center = game.App.Stage.Viewport.ToPixel(node.WorldCenter);
        // Averages red over 100 pixels in a row, from 50 left of the centre to 49 right of it.
        return Enumerable.Range(-50, 100).Average(dx => picture.GetPixel((int)center.X + dx, (int)center.Y).Red);
    }
}
