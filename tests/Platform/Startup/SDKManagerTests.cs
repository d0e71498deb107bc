/*
 * Checks that starting the game survives badly behaved device services and that what the start
 * produces is reported correctly. The tests drive a headless game and then read the singleton
 * services to see what reached them. Where a service must misbehave, the game is rebuilt first,
 * because the fault has to be in place before the start calls it.
 */
using Device;
using Device.Analytics;
using Device.Attribution;
using Device.Identifier;
using Device.Push;
using Device.SignIn;
using Game.Home;
using Game.Platform.Identifier;
using Game.Platform.Startup;
using Vorlet;

namespace Tests.Platform.Startup;

public sealed class SDKManagerTests : StartedGame
{
    /// <summary>
    /// Replaces the fixture's running game with one that is launched but not started, so that the
    /// fault is set on all four responders before Start() makes its first requests.
    /// </summary>
    void StartWith(Action<Responder> fault)
    {
        game.Dispose();
        game = Launched();
        fault(LuidService.Instance.Responder);
        fault(FirebaseService.Instance.Responder);
        fault(FacebookService.Instance.Responder);
        fault(AttributionService.Instance.Responder);
        game.Start();
    }

    [Fact]
    public void The_identifier_reaches_push_and_outlasts_the_games_own_data()
    {
        var luid = LuidManager.GetLuid();
        Assert.NotEmpty(luid!);
        Assert.Equal((luid, true), (PushService.Instance.Luid, PushService.Instance.IsActive));
        game.Dispose();
        // GetFiles is not recursive, so only files directly in the folder go. The identifier must
        // therefore be recovered from somewhere else.
        Array.ForEach(Directory.GetFiles(folder), File.Delete);
        game = new HeadlessGame(new() { DataFolder = folder, Seed = 8 });
        game.Start();
        Assert.Equal(luid, LuidManager.GetLuid());
    }

    [Theory]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 0)]
    [InlineData(false, false, 6)]
    public void Services_that_refuse_are_silent_or_late_do_not_hold_up_the_start(bool refuses, bool silent, float delay)
    {
        var frames = game.App.Clock.Frame;
        StartWith(service => (service.Refuses, service.Silent, service.Delay) = (refuses, silent, delay));
        // The frame count of an ordinary start was taken before StartWith replaced the game, so
        // equality means the fault cost no extra frame.
        Assert.Equal(frames, game.App.Clock.Frame);
        game.One<HomePageUI>();
        Assert.Equal((false, false, false), Started());
        game.Run(delay);
        Assert.Equal((delay > 0, delay > 0, delay > 0), Started());

        static (bool, bool, bool) Started() =>
            (
                PushService.Instance.Luid != null,
                SDKManager.Instance.FirebaseSDKCanUse,
                FacebookService.Instance.Activations == 1
            );
    }

    [Fact]
    public void The_keep_alive_flag_is_reported_only_when_it_changes()
    {
        // The first 0 and the second 1 repeat the flag's current value and send nothing, which
        // leaves two reports from four calls.
        foreach (var flag in new[] { 0, 1, 1, 0 })
            SDKManager.Instance.InnerSetKeepAliveFlag(flag);
        var reports = AnalyticsService.Instance.Sent.Where(static e => e.Name == "push_alive");
        Assert.Equal(["1", "0"], reports.Select(static e => e.Pairs[0].value));
    }
}
