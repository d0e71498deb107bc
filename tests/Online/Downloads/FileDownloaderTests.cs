/*
 * Requests files through ResServer from a server with a set fault, and runs the game clock on to
 * see when each callback comes and what it reports.
 */
using Game.Online.Downloads;

namespace Tests.Online.Downloads;

public sealed class FileDownloaderTests : ConnectedGame
{
    [Fact]
    public void Downloads_wait_for_their_turn_and_equal_ones_are_made_once()
    {
        // Each reply takes one second and two downloads run at once: a and b end at about 1 s,
        // then c starts and ends at about 2 s, between the looks at 1.5 s and 2.5 s.
        server.Break("", Fault.Reply("content") with { Seconds = 1 });
        FileDownloader.Create(2);
        var files = ResServer.Create(isDebug: false);
        List<string> done = [];
        foreach (var name in (string[])["a", "a", "b", "c"])
            files.Request(
                name,
                Path.Combine(folder, "new", name),
                result => done.Add($"{result.Path} {result.Success}")
            );

        game.Run(1.5f);
        Assert.Equal(["a True", "a True", "b True"], done);
        game.Run(1);
        Assert.Equal("content", File.ReadAllText(Path.Combine(folder, "new", "c")));
        // Four requests make three calls, because both requests for a share one download.
        Assert.Equal(3, server.Requests.Count);
        Assert.Equal("/quindle/vorlet/release/android/c", server.Requests.Last().Path);
    }

    [Theory]
    [InlineData(404, "HTTP 404")]
    [InlineData(200, "File Write Error ")]
    public void A_failure_says_why(int status, string reason)
    {
        server.Break("", Fault.Status(status));
        ResServer.ResRequestResult? result = null;
        // The target is the folder itself, so a 200 reply arrives but cannot be written as a file.
        ResServer.Create(isDebug: true).Request("a", to: folder, ended => result = ended);
        game.RunUntil(() => result != null);
        Assert.False(result!.Success);
        Assert.StartsWith(reason, result.FailureReason);
    }
}
