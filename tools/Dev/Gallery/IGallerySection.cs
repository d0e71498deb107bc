namespace Dev.Gallery;

/// <summary>One area's share of the gallery. Every class that implements this is found by itself.</summary>
interface IGallerySection
{
    /// <summary>Views and widgets that are drawn on their own, without a running game.</summary>
    IEnumerable<GalleryPage> Pages => [];

    /// <summary>Every screen is drawn anyway; it needs a sample only if it cannot simply be opened.</summary>
    IEnumerable<ScreenSample> Screens => [];
}
