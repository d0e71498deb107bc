/*
 * Tests the screen manager: opening, caching, preloading, waiting dialogs, animations and the back
 * key. The constructor builds just the managers this needs and registers sample screens under real
 * screen types. Their logic writes each life-cycle step into a shared list, which Seen returns and
 * empties, so each assertion covers what happened since the last one. Waiting dialogs and
 * animations only advance while the game runs frames.
 */
using Game;
using Game.Modes;
using Game.Modes.Hard;
using Game.Props.Effects;
using Game.Shell.Assets;
using Game.Shell.Dialogs;
using Game.Tutorials;

namespace Tests.Shell.Ui;

public sealed class ScreenTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly HeadlessHost game;
    readonly List<string> seen = [];
    readonly UIManager ui;

    public ScreenTests()
    {
        // Comes first, because the managers below work on the running app.
        game = new(new(new() { DataFolder = folder.Path }));
        GameInit.ConnectLayers();
        GameMode.Create();
        GuideManager.Create();
        BoardEffectManager.Create();
        HellManager.Create();
        ui = UIManager.Create();
        ui.InitUiInfoAttributes([
            Sample(UIType.HomePage, UILayer.Page, UIOption.Cache),
            Sample(UIType.Menu, UILayer.Dialog),
            Sample(UIType.Rate, UILayer.Dialog),
            Sample(UIType.Toast, UILayer.Dialog),
            Sample(UIType.ExitConfirm, UILayer.Dialog),
            Screens.All.Single(s => s.Type == UIType.TransferUI),
        ]);
        ui.OnInit();
    }

    public void Dispose()
    {
        // The game goes before the folder, as it may still use its data there.
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// The path follows from the type alone, so TemplateOf can build the same one to find a
    /// screen's template.
    /// </summary>
    ScreenInfo Sample(UIType type, UILayer layer, UIOption options = UIOption.Normal) =>
        new(type, layer, $"Prefab/{type}/{type}", () => new SampleUI(), () => new SampleLogic(seen))
        {
            Options = options,
        };

    sealed class SampleUI() : Dialog("Sample");

    sealed class SampleLogic(List<string> seen) : DialogLogic<SampleUI>
    {
        protected override void OnCreate() => seen.Add($"{Type} made");

        protected override void OnShow(bool reshow)
        {
            base.OnShow(reshow);
            // A reshow means that the logic already existed, from the cache or from preloading.
            seen.Add(reshow ? $"{Type} again" : $"{Type} shown");
        }

        protected override void OnClose() => seen.Add($"{Type} closed");
    }

    string[] Seen()
    {
        var now = seen.ToArray();
        seen.Clear();
        return now;
    }

    [Fact]
    public void A_cached_screen_comes_back_as_it_was_and_lives_on_in_between()
    {
        ui.Show(UIType.HomePage);
        var page = ui.GetBaseUI(UIType.HomePage)!;
        // Showing a screen that is already open adds nothing to the list.
        ui.Show(UIType.HomePage);
        ui.Close(UIType.HomePage);
        // A closed cached screen is hidden but stays active in the tree, so it lives on.
        Assert.True(page.Node.ActiveInTree);
        ui.Show(UIType.HomePage);
        Assert.Same(page, ui.GetBaseUI(UIType.HomePage));
        Assert.Equal(["HomePage made", "HomePage shown", "HomePage closed", "HomePage again"], Seen());
    }

    [Fact]
    public void A_preloaded_screen_waits_unseen_and_is_the_one_that_opens()
    {
        // Registers Menu a second time, now with Preload in place of the constructor's options.
        ui.AddUIInfoAttribute(Sample(UIType.Menu, UILayer.Dialog, UIOption.Preload));
        ui.PreloadScreens();
        // The view is already in its layer but its own Layer is disabled, which keeps it out of
        // sight.
        Assert.False(ui.GetLayer(UILayer.Dialog).Children.Single().Get<Layer>()!.Enabled);
        ui.Show(UIType.Menu);
        // Preloading has made the screen, so even its first opening counts as a reshow: "again",
        // never "shown".
        Assert.Equal(["Menu made", "Menu again"], Seen());
    }

    [Fact]
    public void Closing_a_screen_releases_its_template_and_unloading_a_mode_frees_its_cached_screens()
    {
        UIType[] classic = [UIType.HellGuide, UIType.Puzzle_Guide, UIType.Result];
        ui.InitUiInfoAttributes([.. classic.Select(type => Sample(type, UILayer.Dialog, UIOption.Cache))]);
        ui.Show(UIType.Menu);
        ui.Show(UIType.Result);
        ui.Show(UIType.HomePage);
        Template TemplateOf(UIType type) => ResourceManager.Instance.LoadGameObject($"Prefab/{type}/{type}")!;
        // Fetched while the screens are open, so that their fate can be followed after the closing
        // and unloading below.
        Template[] templates = [TemplateOf(UIType.Menu), TemplateOf(UIType.Result), TemplateOf(UIType.HomePage)];

        ui.Close(UIType.Menu);
        // Result is cached and still open here; unloading the classic mode removes it all the
        // same. HomePage is cached too, but does not belong to that mode and keeps its template.
        ui.UnloadScreensOf(EGameMode.Tradition);

        Assert.Equal([true, true, false], templates.Select(static template => template.Destroyed));
        Assert.False(ui.IsCachedObject(UIType.Result));
        Assert.Empty(ui.GetLayer(UILayer.Dialog).Children);
    }

    /// <summary>
    /// Brings its own "show" and "close" clips: alpha goes from 0 to 1 in .2 s, and back to 0 in .2
    /// s.
    /// </summary>
    sealed class ClipUI : Node
    {
        public ClipUI() =>
            Add(
                new Animator(
                    new Clip("show") { { this, Property.Alpha, new(0, 0), new(.2f, 1) } },
                    new Clip("close") { { this, Property.Alpha, new(.2f, 0) } }
                )
            );
    }

    sealed class ClipLogic : BaseUI<ClipUI>
    {
        protected override bool OnBackClicked()
        {
            // Called twice on purpose: a repeated call must neither log an error nor disturb the
            // closing.
            PlayOutAnimation();
            PlayOutAnimation();
            return true;
        }

        protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
    }

    [Fact]
    public void A_screen_may_come_and_go_by_clips()
    {
        ui.InitUiInfoAttributes([
            new(UIType.Mask, UILayer.Dialog, "Prefab/Test/Mask", () => new ClipUI(), () => new ClipLogic()),
        ]);
        ui.Show(UIType.Mask);
        game.Run(.1f);
        var view = game.One<ClipUI>();
        Assert.InRange(view.Alpha, .1f, .9f);
        game.Run(.2f);
        game.Back();
        game.Run(.4f);
        // The clip has ended and the view is invisible, but it is closed only a little later, so
        // .4 s after the back key it still exists.
        Assert.Equal((0, true), (view.Alpha, view.ActiveInTree));
        game.Run(.2f);
        Assert.Empty(game.All<ClipUI>());
        Assert.Empty(game.App.Log.Errors);
    }

    /// <summary>
    /// Used with a view that has no clips, so the manager's own motions bring it in and take it
    /// out.
    /// </summary>
    sealed class PlainLogic(List<string> seen) : BaseUI<SampleUI>
    {
        protected override void OnInAnimationFinished() => seen.Add("arrived");

        protected override bool OnBackClicked()
        {
            PlayOutAnimation();
            return true;
        }

        protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
    }

    [Fact]
    public void A_new_screen_comes_in_by_itself_and_arrives_with_its_longest_motion()
    {
        ui.InitUiInfoAttributes([
            new(UIType.Mask, UILayer.Dialog, "Prefab/Test/Mask", () => new SampleUI(), () => new PlainLogic(seen)),
        ]);
        ui.Show(UIType.Mask);
        game.Run(.05f);
        Assert.InRange(game.One<SampleUI>().Alpha, .1f, .9f);
        game.Run(.15f);
        // After .2 s the motions are still running, so the arrival has not been reported; it comes
        // once, with the last of them.
        Assert.Empty(Seen());
        game.Run(1);
        Assert.Equal(["arrived"], Seen());

        ui.Close(UIType.Mask);
        // Opened afresh so that the back key can catch it .05 s into its way in.
        ui.Show(UIType.Mask);
        game.Run(.05f);
        game.Back();
        game.Run(1);
        Assert.Equal((0, 0), (ui.ShowingUINum(), Seen().Length)); // it left before it had arrived
    }

    [Fact]
    public void A_tutorials_message_ignores_the_back_key_and_runs_its_action_once_closed()
    {
        ui.InitUiInfoAttributes([Screens.All.Single(s => s.Type == UIType.Pop_Up_Dialog)]);
        // The action writes how many screens are open when it runs, so "0 open" proves that the
        // message was closed first.
        ui.Show(UIType.Pop_Up_Dialog, new PopDialogArg("Title", "Tip", () => seen.Add($"{ui.ShowingUINum()} open")));
        game.Back();
        game.Run(1);
        Assert.Equal((true, 0), (ui.IsUIOpened(UIType.Pop_Up_Dialog), seen.Count));
        game.Tap(game.One<PopUpDialogUI>().Ok);
        game.Run(1);
        Assert.Equal(["0 open"], Seen());
    }

    [Fact]
    public void Waiting_dialogs_come_latest_first_and_one_that_cannot_be_shown_holds_nobody_up()
    {
        ui.ShowDialogAsync(UIType.Menu);
        ui.ShowDialogAsync(UIType.Rate);
        // Trophy is not registered. As the latest it is tried first, logs one error, and Rate
        // comes in its place within the same .1 s.
        ui.ShowDialogAsync(UIType.Trophy);
        game.Run(.1f);
        Assert.EndsWith("Ui type Trophy not found!", Assert.Single(game.App.Log.Errors).Text);
        Assert.Equal(["Rate made", "Rate shown"], Seen());
        ui.Close(UIType.Rate);
        game.Run(.1f);
        Assert.Equal(["Rate closed", "Menu made", "Menu shown"], Seen());
        // A single dialog does not wait for Menu, which is still open, and goes ahead of Rate,
        // although Rate was queued later.
        ui.ShowDialogAsync(UIType.Toast, single: true);
        ui.ShowDialogAsync(UIType.Rate);
        game.Run(.1f);
        Assert.Equal(["Toast made", "Toast shown"], Seen());
    }

    [Fact]
    public void The_back_key_closes_the_front_dialog_then_asks_before_leaving()
    {
        ui.Show(UIType.HomePage);
        ui.ShowDialogAsync(UIType.Menu);
        game.Back(); // too late for the page, too early for the menu
        Assert.Equal((true, 2), (ui.IsUIOpened(UIType.Menu), ui.ShowingUINum()));
        // Opens over Menu, so the next Back takes Rate and leaves Menu.
        ui.Show(UIType.Rate);
        game.Back();
        game.Run(.5f);
        Assert.Equal((true, false), (ui.IsUIOpened(UIType.Menu), ui.IsUIOpened(UIType.Rate)));
        game.Back();
        game.Run(.5f);
        Assert.False(ui.IsUIOpened(UIType.Menu));
        // Only the home page is left, so Back opens the question instead of closing the page; the
        // next Back closes the question again.
        game.Back();
        Assert.True(ui.IsUIOpened(UIType.ExitConfirm));
        game.Back();
        game.Run(.5f);
        // With no screen left, Back brings the home page back through the transition: not yet open
        // after .2 s, open after .8 s.
        ui.Close(UIType.HomePage);
        game.Back();
        game.Run(.2f);
        Assert.False(ui.IsUIOpened(UIType.HomePage));
        game.Run(.6f);
        Assert.True(ui.IsUIOpened(UIType.HomePage)); // behind the page transition
        Assert.False(ui.IsUIOpened(UIType.TransferUI));
    }
}
