/*
 * Follows the jigsaw from the first unlocked fragment to the last finished picture, and checks the
 * pages that display it. Fragments are unlocked through JigsawHandler, and their effect is read
 * from JigsawManager, whose state carries over from one picture to the next. The page is added
 * straight to the home page's node, while the gallery and the first-fragment screen go through
 * UIManager.
 */
using Game.Progression.Jigsaw;

namespace Tests.Progression.Jigsaw;

public sealed class JigsawTests : StartedGame
{
    static JigsawManager Jigsaw => JigsawManager.Instance;

    JigsawUI OpenPage() => UIManager.Instance.GetBaseUI(UIType.HomePage)!.Node.Add(new JigsawUI());

    static void Unlock(int fragments)
    {
        for (var i = 0; i < fragments; i++)
            JigsawHandler.OnNewFragmentUnlock();
    }

    [Fact]
    public void Every_picture_fills_fragment_by_fragment_with_its_last_cell_last()
    {
        for (var id = 1; id <= JigsawDefine.MaxPicId; id++)
        {
            Assert.True(JigsawHandler.GetJigsawConfigById(id, out var config));
            var cells = config.pic_rows * config.pic_columns;
            Unlock(cells - 1);
            // The first locked cell sits at index cells - 1, which means all cells before it are
            // unlocked and the last one is still missing.
            Assert.Equal(
                (id, cells - 1),
                (Jigsaw.GetCurrentPicId(), Array.IndexOf(Jigsaw.GetAllFragmentStatus(), false))
            );

            Jigsaw.SetLastViewId(id);
            var page = OpenPage();
            var shown = page.Find<FragmentGenerator>()!.Children.Where(static fragment => fragment.Active).ToList();
            Assert.Equal(cells - 1, shown.Count);
            // Position is a fragment's centre and y grows upwards, so half a size to the left and
            // up gives the top left corner. It must be the same for every picture, whatever its
            // grid.
            Assert.Equal(new(-312, 390), shown[0].Position + shown[0].Size * new Vector2(-.5f, .5f));
            page.Destroy();

            Unlock(1);
            // The tuple is evaluated from left to right: the first TakeEffect consumes the
            // completion and the second finds nothing left.
            Assert.Equal((true, false), (Jigsaw.TakeEffect(), Jigsaw.TakeEffect()));
        }
        Unlock(1);
        Assert.Equal((true, false, false), (Jigsaw.IsFinished(), Jigsaw.TakeEffect(), Jigsaw.HasBag()));
    }

    [Fact]
    public void The_page_opens_on_the_completed_picture_and_only_that_opens_the_gallery()
    {
        // The length is read before anything is unlocked, so this completes the first picture and
        // puts one fragment into the second.
        Unlock(Jigsaw.GetAllFragmentStatus().Length + 1);
        var page = OpenPage();
        game.Run(seconds: .1f);
        Assert.Equal((false, true), (page.Previous.Active, page.Next.Active));

        game.Tap(page.Next);
        game.Tap(page.Picture);
        Assert.Equal((false, false), (page.Next.Active, UIManager.Instance.IsUIOpened(UIType.Gallery)));

        game.Tap(page.Previous);
        game.Tap(page.Picture);
        Assert.NotNull(game.One<GalleryUI>().Picture.Sprite);
        game.Run(seconds: .5f);
        game.Tap(new Vector2(0, 900));
        game.RunUntil(() => !UIManager.Instance.IsUIOpened(UIType.Gallery));
    }

    [Fact]
    public void The_first_fragment_flies_to_its_target_and_fills_the_bag()
    {
        Vector2? arrival = null;
        UIManager.Instance.Show(UIType.FirstFragmentUI, new Vector2(300, 700));
        var fragment = game.One<FirstFragmentUI>().Fragment;
        // The position is captured at the moment the event is raised, because the screen is closed
        // by the time of the assertion.
        EventBus.Register(this, EventDef.NewFragmentBag, _ => arrival = fragment.WorldPosition);
        game.Run(seconds: 2.1f);
        Assert.Equal((new Vector2(300, 700), false), (arrival, UIManager.Instance.IsUIOpened(UIType.FirstFragmentUI)));
    }
}
