/*
 * Drives errors through CrashReporter and reads back the report file that CrashService writes.
 * Reporting is initialised in the constructor, but the services start only when a test calls
 * StartServices, which lets the tests separate early errors from late ones. The cases cover the
 * early queue, the noise filter, the attached identifiers and the failure paths.
 */
using Device.Crashes;
using Device.SignIn;
using Game.Platform.Crashes;
using Game.Platform.Startup;

namespace Tests.Platform.Crashes;

public sealed class CrashReporterTests : RunningGame
{
    public CrashReporterTests() => CrashReporter.Init();

    string FilePath => App.Files.PathOf(CrashService.FileName);
    string[] Lines => File.Exists(FilePath) ? File.ReadAllLines(FilePath) : [];
    /// <summary>
    /// A report opens with a "== " line whose message follows the first ": ". Splitting into two
    /// parts at most keeps messages whole that contain ": " themselves, such as "[1] a: b".
    /// </summary>
    string[] Reported => [.. Lines.Where(static l => l.StartsWith("== ")).Select(static l => l.Split(": ", 2)[1])];

    void StartServices()
    {
        SDKManager.Instance.InitFirebase();
        // Running the game once lets the answer to the initialisation arrive, after which held
        // errors are sent.
        Game.Run(0);
    }

    [Fact]
    public void Sixty_five_early_errors_are_held_and_sent_newest_first()
    {
        for (var i = 1; i <= 70; i++)
            App.Log.Error($"error {i}", "at Game");
        Assert.Empty(Reported);
        StartServices();
        // Of the 70 errors the first 65 are kept, so 66 to 70 are lost, and 65 is sent first.
        Assert.Equal(Enumerable.Range(1, 65).Reverse().Select(static i => $"error {i}"), Reported);
        TakeErrors();
    }

    [Theory]
    [InlineData("broken", "at Game", LogLevel.Error, true)]
    [InlineData("broken", "", LogLevel.Error, false)]
    [InlineData("broken", "at Game", LogLevel.Warning, false)]
    [InlineData("HTTP/1.1 404 Not Found: a.png", "at Game", LogLevel.Error, false)]
    [InlineData("Got HTTP/1.1 404 Not Found", "at Game", LogLevel.Error, true)]
    [InlineData("IOException: Disk full. Path a", "at Game", LogLevel.Error, false)]
    [InlineData("Disk full. Path a", "at Game", LogLevel.Error, true)]
    [InlineData("[PrivacyPolicyManager] late", "at Game", LogLevel.Error, false)]
    public void Noise_is_not_reported(string message, string stack, LogLevel level, bool reported)
    {
        StartServices();
        CrashReporter.Report(message, stack, level);
        Assert.Equal(reported ? [message] : [], Reported);
    }

    [Fact]
    public void Errors_of_many_threads_carry_the_identifiers_that_were_set_before_and_after_the_verdict()
    {
        // An empty identifier is written as "unknown" rather than left out.
        CrashReporter.SetCrashProperties(CrashPropertyType.UUID, "");
        CrashReporter.SetUserId("me");
        StartServices();
        CrashReporter.SetCrashProperties(CrashPropertyType.LUID, "mine");
        var log = App.Log;
        Parallel.For(0, 20, i => log.Error($"error {i}", "at Game"));
        // Twenty of each line shows that no report lost its identifiers while threads wrote at
        // once.
        Assert.All(["UUID: unknown", "LUID: mine", "user: me"], key => Assert.Equal(20, Lines.Count(l => l == key)));
        TakeErrors();
    }

    [Fact]
    public void An_exception_of_the_scheduler_is_logged_and_reported_once()
    {
        StartServices();
        var reports = 0;
        // Replacing the phone's method counts the calls that reach the device.
        App.Phone.Class("CrashReporting")["logException"] = void (Exception _) => reports++;
        _ = Scheduler.Instance;
        Scheduler.Delay(0, static () => throw new InvalidOperationException("broken"));
        Game.Run(.1f);
        Assert.Equal(("broken", 1), (Assert.Single(TakeErrors()), reports));
    }

    [Fact]
    public void Nothing_is_reported_when_the_service_is_not_available()
    {
        // The refusal must be set before the services start, because that is when availability is
        // decided.
        FirebaseService.Instance.Responder.Refuses = true;
        App.Log.Error("early");
        StartServices();
        App.Log.Error("late");
        Assert.False(SDKManager.Instance.FirebaseSDKCanUse);
        Assert.Empty(Reported);
        TakeErrors();
    }

    [Fact]
    public void A_report_that_cannot_be_written_is_told_on_the_terminal_and_not_in_the_log()
    {
        StartServices();
        // A directory in the place of the report file makes writing fail.
        Directory.CreateDirectory(FilePath);
        var terminal = CrashService.Instance.Terminal = new StringWriter();
        var lines = 0;
        App.Log.Written += _ => lines++;
        App.Log.Error("broken");
        // A second line would mean the failure itself was logged, which could start another
        // report.
        Assert.Equal(1, lines);
        Assert.StartsWith("A crash report could not be written", terminal.ToString());
        TakeErrors();
    }
}
