/*
 * Greying an image twice and undoing it once must leave no Greyscale behind, so calls must not
 * stack up, and greying it afresh gives the full amount.
 */
using Game.Props.Effects;

namespace Tests.Props.Effects;

public sealed class ImageEffectTests : RunningGame
{
    [Fact]
    public void An_image_greyed_twice_gets_its_colour_back_at_once_and_can_be_greyed_again()
    {
        var image = App.Root.Add(new Image(null));
        Gray.MakeGray(image);
        Gray.MakeGray(image);
        Gray.ReverseGray(image);
        Assert.Null(image.Get<Greyscale>());
        Gray.MakeGray(image);
        Assert.Equal(1, image.Get<Greyscale>()?.Amount);
    }
}
