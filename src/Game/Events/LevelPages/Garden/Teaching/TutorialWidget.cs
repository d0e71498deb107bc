/*
 * Stages the watering lesson on a mock-up laid over the garden, with its own can, seed and
 * progress bar. The constructor builds the clips once, and CropTutorial plays them in turn and
 * calls back here for the mask, the tips and the figures. Apply starts a lesson, provided
 * SetActive(true) came before it, and DisApply ends it and makes the real flower and resting can
 * visible again. The figures shown are fixed ones and do not touch the player's own.
 */
using Game.Analytics.Senders;
using Game.Tutorials.Overlay;
using static Game.Analytics.Catalogue.BtnClick;

namespace Game.Events.LevelPages.Garden.Teaching;

/// <summary>The can with which the watering is taught, and a seed for a pot in which nothing has grown yet.</summary>
public sealed class TutorialWidget : Node
{
    static readonly Vector2 benchPlace = Page.At(870, 1090);

    public readonly WateringCan kettle;
    public readonly UIButton playButton;
    public readonly Animator sunflower = new();
    public readonly Clip seedClip;
    public readonly Clip initClip;
    public readonly Clip irritateClip;
    public readonly Clip irritateLoopClip;
    public readonly Clip irritatedClip;

    readonly FlowerWidgetNew flower;
    readonly Node restingCan;
    readonly Node seed;
    readonly Node content = new() { Anchor = Anchor.Fill, Active = false };
    readonly Node mockUp = new();
    readonly Badge surplusPower = new("", Theme.Lake, Theme.RowFont) { Position = new(70, 84) };
    readonly ProgressBar progress = new() { Position = Page.At(540, 1216) };
    readonly PageText progressText = new("") { Position = new(270, 0), LeftToRight = true };
    /// <summary>
    /// Covers the garden but not the mask and the tip, which are added after it.
    /// </summary>
    readonly HotArea eventBlocker = new() { Anchor = Anchor.Fill };
    readonly Box mask = new(Theme.Scrim) { Anchor = Anchor.Fill, Active = false };
    readonly GuideTip tip = new();
    CropTutorial? tutorial;
    bool isAllowed;

    public TutorialWidget(GardenArt art, UIButton playButton, FlowerWidgetNew flower, Node restingCan)
    {
        this.playButton = playButton;
        this.flower = flower;
        this.restingCan = restingCan;
        Anchor = Anchor.Fill;
        kettle = new(art) { Position = benchPlace, actionClick = OnKettleClicked };
        seed = Flower.SeedOf(() => art.Seed);
        var sparkles = new Particles(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles);
        // The sound is added to the clip at one second, so it follows the sowing whenever the clip
        // is played.
        seedClip = Flower.Sowing(seed);
        seedClip.Add(1, static () => AudioPlayer.PlayAudio(GameAudioType.AudioPlantingSeed));
        // The seed squashes to .8 of its height at .25 seconds, where sparkles and sound go off,
        // then stretches to 1.5 and settles at 1.
        initClip = new("init")
        {
            { seed, Property.Scale, new(0, 1), new(.25f, 1.2f, .8f), new(.55f, 1.2f, 1.5f), new(1, 1) },
            { .25f, () => sparkles.Burst(16, new Rect(new(-120, 20), new(240, 220))) },
            { .25f, static () => AudioPlayer.PlayAudio(GameAudioType.AudioPlantingGrowUp) },
        };
        // Runs on the real flower, which is transparent while a seed is being sown.
        initClip.Add(0, flower.StartWaterAnim);
        // Lift ends over the pot with the can tilted, Pour starts and ends there, and Leave
        // returns from there to the bench.
        irritateClip = kettle.Lift(from: benchPlace, scale: 1, seconds: .9f);
        irritateLoopClip = kettle.Pour(seconds: 1.5f);
        irritateLoopClip.Add(0, static () => AudioPlayer.PlayAudio(GameAudioType.AudioPlantingWatering));
        irritatedClip = kettle.Leave(to: benchPlace, seconds: .8f);

        var soil = new Node { Position = FlowerWidgetNew.Root }.With(seed, sparkles, sunflower);
        mockUp.With(soil, progress.With(progressText), kettle.With(surplusPower));
        Add(content.With(mockUp, eventBlocker, mask, tip));
    }

    /// <summary>
    /// Without a tutorial the comparison is null == false, which is false, so no lesson counts as
    /// running.
    /// </summary>
    public bool IsTeaching => tutorial?.IsFinished() == false;

    /// <summary>The guide leads straight into the levels, so a flower may have grown before the page is first seen.</summary>
    public bool SowsSeed => seed.Active;

    /// <summary>Whether the page allows the tutorial to show.</summary>
    public void SetActive(bool active) => isAllowed = active;

    /// <param name="step">The saved step to resume from.</param>
    public void Apply(ActivityPlayer player, bool needTeach, int step)
    {
        // Ends a lesson that is still running, so that two never share the mock-up.
        DisApply();
        if (!needTeach || !isAllowed)
            return;
        content.Active = kettle.Active = true;
        // Must be set before ShowMockUp, which hides the real flower only if a seed is sown, and
        // before the tutorial, which queues the sowing by it.
        seed.Active = player.CropHandler!.GetCropLevelIndex(player.GetCurrentLevelIndex()) == 0;
        ShowMockUp(true);
        surplusPower.Value = "5";
        progress.Value = 0;
        progressText.Value = "0/10";
        tutorial = new(this, player, step);
        tutorial.Start();
    }

    public void DisApply()
    {
        // The interruption comes first, so the calls below also clear whatever mask or tip it
        // leaves. They are harmless when no lesson ran.
        tutorial?.OnInterrupt();
        tutorial = null;
        SetMask(false);
        ShowMockUp(false);
        content.Active = false;
    }

    /// <summary>A tip goes with the mask.</summary>
    public void SetMask(bool shown)
    {
        mask.Active = shown;
        if (shown)
            mask.FadeTo(1, .18f, from: 0);
        else
            tip.Show("");
    }

    public void SetBlockEvents(bool blocks) => eventBlocker.Active = blocks;

    public void HideKettle() => kettle.Active = false;

    public void CostSurplusPower() => surplusPower.Value = "0";

    /// <summary>The tip stands below the bench, clear of the seed.</summary>
    public void ShowWateringTip()
    {
        tip.Show(TextString.ui_event_tip_water);
        // The rectangle starts at the can's lower edge and is a whole canvas high, which leaves
        // the tip no room above it.
        tip.PointAt(new Rect(kettle.ToWorld(kettle.Rect.Min), kettle.Size with { Y = Stage.CanvasSize.Y }));
    }

    /// <summary>Gives the garden back, and points out the play button.</summary>
    public void ShowTip()
    {
        ShowMockUp(false);
        tip.Show(TextString.ui_event_tip_play);
        tip.PointAt(playButton);
    }

    public void SetCheatInfo()
    {
        progress.Value = .5f;
        progressText.Value = "5/10";
    }

    /// <summary>
    /// Runs beside the tutorial's own click handler: the bar jumps to half here, while the can's
    /// badge drops to 0 only when the pouring begins.
    /// </summary>
    void OnKettleClicked()
    {
        SetCheatInfo();
        AnalyticsBtnClick.Click(BtnNameEnum.BtnNameWateringBtn, SourceEnum.SourceEventListScr);
    }

    void ShowMockUp(bool shown)
    {
        mockUp.Active = shown;
        // Alpha is used because the page switches the can's Active by the hour, which could
        // otherwise bring it back during a lesson.
        restingCan.Alpha = shown ? 0 : 1;
        flower.Alpha = shown && SowsSeed ? 0 : 1;
    }
}
