/*
 * Gives the asset bundle, scheduler and vibration panels a page each, in English only, by creating
 * the panel directly with no arguments or setup.
 */
using Game.Debugging.Panels;

namespace Dev.Gallery.Basics;

/// <summary>The developers' panels that no command opens.</summary>
sealed class TestPanelSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages =>
        [
            new("test-panel-bundles", static () => new AssetBundleDemo(), "en"),
            new("test-panel-scheduler", static () => new ScheduleTestDemos(), "en"),
            new("test-panel-vibration", static () => new VibrationTest(), "en"),
        ];
}
