/*
 * Runs pages and dialogs through the earlier screen manager and compares the order of their
 * life-cycle calls with a fixed list. The test itself is the loader that supplies their nodes. The
 * pages and dialogs report to a list shared by the run, and the dialogs throw when shown, so the
 * test also covers how such failures are logged.
 */
using Game.Shell.Ui.Earlier;
using UIManager = Game.Shell.Ui.Earlier.UIManager;

namespace Tests.Shell.Ui;

public sealed class EarlierScreensTests : RunningGame, IUIObjectLoader
{
    /// <summary>
    /// Static because the manager creates the screens from their types, so they hold no reference
    /// to the test.
    /// </summary>
    static readonly PerRun<List<string>> told = new(static () => []);

    static void Tell(BasePage page, string what) => told.Value.Add($"{page.GetType().Name} {what}");

    static void Tell(BaseDialog dialog, string what) => told.Value.Add($"{dialog.GetType().Name} {what}");

    class Home : BasePage
    {
        protected override void OnCreate() => Tell(this, "made");

        protected override void OnShow() => Tell(this, "shown");

        protected override void OnClose() => Tell(this, "closed");

        protected override void OnDestroy() => Tell(this, "left");
    }

    /// <summary>
    /// Inherits the reports of Home, which carry its own name because Tell asks for the runtime
    /// type.
    /// </summary>
    sealed class Play : Home;

    class Ask : BaseDialog
    {
        protected override void OnCreate() { }

        /// <summary>
        /// The exception is logged and goes no further: the dialog counts as open and is later
        /// closed like any other.
        /// </summary>
        protected override void OnShow() => throw new InvalidOperationException("no words");

        protected override void OnClose() => Tell(this, "closed");

        protected override void OnDestroy() => Tell(this, "left");
    }

    sealed class Warn : Ask;

    sealed class Unknown : Ask;

    public Node Load(string path) => App.Root.Add(new Node { Name = path });

    [Fact]
    public void A_new_page_first_sends_the_dialogs_away_and_then_the_page_before()
    {
        var ui = UIManager.Create();
        ui.Init(
            new UISetting()
                .SetUIObjectLoader(this)
                .AddUIAttributes(typeof(Home), new("Home"))
                .AddUIAttributes(typeof(Play), new("Play"))
                .AddUIAttributes(typeof(Ask), new("Ask"))
                .AddUIAttributes(typeof(Warn), new("Warn"))
        );
        ui.ShowPage<Home>();
        ui.ShowDialog<Ask>();
        // Unknown was never registered, so this call leaves neither a report nor an error.
        ui.ShowDialog<Unknown>();
        ui.ShowDialog<Warn>();
        // Dialogs go latest first, Warn before Ask, then Home, and only then is Play made.
        ui.ShowPage<Play>();
        // Home is shown without being made again: OnCreate runs once, even though OnDestroy has
        // run in between.
        ui.ShowPage<Home>();
        Assert.Equal(
            [
                "Home made",
                "Home shown",
                "Warn closed",
                "Warn left",
                "Ask closed",
                "Ask left",
                "Home closed",
                "Home left",
                "Play made",
                "Play shown",
                "Play closed",
                "Play left",
                "Home shown",
            ],
            told.Value
        );
        Assert.Equal(["[UI]: Ask#Show \n no words", "[UI]: Warn#Show \n no words"], TakeErrors());
    }
}
