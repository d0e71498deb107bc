/*
 * Sizes a box to 40 units more than its translated word, and leaves the pointer to whatever lies
 * beneath.
 */
using Device.Kit;

namespace Device.Ads;

/// <summary>The label that every placeholder carries.</summary>
sealed class AdMark : Box
{
    public AdMark()
        : base(PlainLook.Ink, PlainLook.Radius)
    {
        var word = Add(new PlainText(App.Current.Terms["device_ad_mark"], 32) { Color = PlainLook.Ground });
        Size = new(word.Extent.X + 40, 56);
        BlocksPointer = false;
    }
}
