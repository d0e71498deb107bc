using Engine.Hosting;
using Vorlet;

namespace Dev.Benchmarks;

/// <summary>Measures the frames of a crowded page and of the home page.</summary>
sealed class PagesBench : IBenchmark
{
    public void Run(string folder)
    {
        using (var page = new HeadlessHost(new(new() { DataFolder = folder })))
        {
            page.App.Root.Add(new StressPage());
            FrameCost.Report("page of 300 nodes, 100 cells and 300 particles", page);
        }
        using var home = new HeadlessGame(new() { DataFolder = folder });
        home.Start();
        FrameCost.Report("home page", home);
    }
}
