/*
 * Drives a carousel of three pages by button, drag and index, and checks where its strip comes to
 * rest and which changes it reports.
 */
using Game.Events.LevelPages;
using static Game.Events.LevelPages.CarouselWidget;

namespace Tests.Events.LevelPages;

public sealed class CarouselTests : StartedGame
{
    [Fact]
    public void A_carousel_snaps_to_the_nearest_page_and_never_leaves_its_pages()
    {
        var pages = new Node { Size = new(1500, 400) };
        var carousel = UIManager.Instance.UICanvas.Add(new CarouselWidget(pages) { Size = new(500, 400) });
        List<(int, UpdateType)> changes = [];
        carousel.ItemChangeEvent += (index, type) => changes.Add((index, type));

        carousel.Back();
        game.Run(seconds: .1f);
        game.Drag(new(240, 0), new(-500, 0));
        game.Run(seconds: 1.5f);
        Assert.Equal(-500, pages.Position.X);

        carousel.Next();
        game.Run(seconds: 1.5f);
        carousel.Next();
        // Both this call and the one before ask for a page past the last index, 2. The strip stays
        // at 2 * -500 = -1000, and no third change is reported.
        carousel.SetIndex(9);
        Assert.Equal((2, -1000), (carousel.Index, pages.Position.X));
        Assert.Equal([(1, UpdateType.Scroll), (2, UpdateType.Click)], changes);
    }
}
