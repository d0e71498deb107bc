/*
 * Lays out the collection page: a garden and a medal shelf area in the same space, a tab switch to
 * choose between them, and a fade along the lower edge. CollectionPageLogic makes one area active
 * at a time and calls KeepBottomFree to fit both above the ad banner.
 */
namespace Game.Events.Collections;

/// <summary>
/// The values are also the tab indices: they pick from Tab.Buttons and come back from a tab click,
/// so they must follow the order of the captions given to Tab.
/// </summary>
public enum ECollectFragmentType
{
    Garden = 0,
    Medal = 1,
}

public sealed class CollectionPage : Page
{
    const float ShelvesTop = 296;
    const float BannerStrip = 120;
    const float FadeHeight = 50;

    static readonly SKColor floor = new(0xff3f3a72);

    public readonly UIButton BackButton = PinToCorner(92, 100, BackArrow());
    public readonly CollectionFragmentLogic Garden = new();
    public readonly CollectionFragmentLogic Medal = new();
    public readonly SwitchTab Tab = new(640, TextString.ui_collection_garden, TextString.ui_collection_medals)
    {
        Position = At(540, 232),
        OnPage = true,
    };

    /// <summary>Fades the shelves out above the banner.</summary>
    public readonly Box Banner = new(SKColors.White)
    {
        Anchor = new(Vector2.Zero, new(1, 0)),
        Gradient = Gradient.Vertical(floor.WithAlpha(0), floor, floor, floor),
        BlocksPointer = false,
    };

    public CollectionPage()
        : base(Sprites.PageEvent)
    {
        Tab.AddIcons(Sprites.IconSprout, Sprites.IconMedal);
        this.With(
            new CollectionFragment(EActivityType.Plating).With(Garden),
            new CollectionFragment(EActivityType.Climbing).With(Medal),
            Banner,
            new PageText(TextString.ui_collection_title, Theme.PageTitleFont)
            {
                Position = At(540, 100),
                Size = new(720, 0),
            },
            Tab,
            BackButton
        );
    }

    public UIButton TabGarden => Tab.Buttons[(int)ECollectFragmentType.Garden];
    public UIButton TabMedal => Tab.Buttons[(int)ECollectFragmentType.Medal];

    /// <summary>Lets the shelves reach from the tabs down to this height above the window's lower edge.</summary>
    public void KeepBottomFree(float height)
    {
        height = Math.Max(height, BannerStrip);
        foreach (var shelves in (ReadOnlySpan<Node>)[Garden.Node, Medal.Node])
        {
            // The lower edge follows the window's bottom and the upper edge its middle, so the
            // area stretches with the window.
            shelves.Anchor = new(Vector2.Zero, new(1, .5f));
            shelves.OffsetMin = new(0, height);
            shelves.OffsetMax = At(540, ShelvesTop);
        }
        // Reaches 50 above the shelves' lower edge, so they run into the transparent end of the
        // gradient; at the least height of 120 the fade ends at 170.
        Banner.OffsetMax = new(0, height + FadeHeight);
    }
}
