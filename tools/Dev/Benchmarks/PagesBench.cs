/*
 * Builds one headless game after another, brings each to the page in question and lets FrameCost
 * time its frames.
 */
using Engine.Hosting;
using Game.Events;
using Vorlet;

namespace Dev.Benchmarks;

/// <summary>Measures the frames of a crowded page, the home page and the level pages.</summary>
sealed class PagesBench : IBenchmark
{
    public void Run(string folder)
    {
        // The block disposes of this host before the next game starts, so that two apps are not
        // alive at once.
        using (var page = new HeadlessHost(new(new() { DataFolder = folder })))
        {
            page.App.Root.Add(new StressPage());
            FrameCost.Report("page of 300 nodes, 100 cells and 300 particles", page);
        }
        using (var home = new HeadlessGame(new() { DataFolder = folder }))
        {
            home.Start();
            FrameCost.Report("home page", home);
        }
        ReportLevelPage("climb");
        ReportLevelPage("garden");
    }

    static void ReportLevelPage(string pack)
    {
        // Each pack plays in a folder of its own, so neither finds the progress that the other
        // saved.
        using var data = new TempFolder();
        using var game = new HeadlessGame(new() { DataFolder = data.Path, Event = pack });
        game.Start();
        var player = ActivityManager.Instance.GetCurrentPlayer()!;
        player.SkipToLevel(7);
        player.CropHandler?.FinishSunFlowerTeach();
        UIManager.Instance.Show(UIType.ActivityLevelPage, new ActivityLevelPageArgs(player));
        FrameCost.Report($"level page of the {pack}", game);
    }
}
