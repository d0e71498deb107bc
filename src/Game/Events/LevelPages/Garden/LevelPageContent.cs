/*
 * Shows the levels along the vine and plays the watering, in which a can flies from the won level
 * to the flower. Init must come first, then ShowLevels or ShowLevelsBeginWater, and ShowFlower
 * last, because its animation starts from the level that those two store. They set the flags of
 * the levels and then call RestAt on the row, whose entries read the flags in UpdateItem. DisApply
 * stops the animation midway, so its remaining steps do not run.
 */
using Game.Events.Progress;
using Game.Shell.Widgets.Lists;
using static Game.Events.LevelPages.Garden.LevelListBackground;

namespace Game.Events.LevelPages.Garden;

/// <summary>The garden's row of levels and its flower, and the watering that a won crop level plays on both.</summary>
public sealed class LevelPageContent : Node
{
    const int MinAniLevel = 2;

    /// <summary>The vine runs on for this many levels behind the last, so that its end is never seen.</summary>
    const int SpareLevels = 10;

    public readonly FlowerWidgetNew Flower = new() { Position = FlowerWidgetNew.Root };
    public readonly LevelListBackground Vine = new();

    readonly GardenArt art;
    /// <summary>
    /// An entry is centred on its level's place on the vine: the offset is 99 - 119 = -20, so the
    /// first entry spans -20 to 218 and its middle is 99, which is LengthTo(0).
    /// </summary>
    readonly HorizontalLoopView row = new()
    {
        Position = Page.At(540, 1470),
        Size = new(1080, 280),
        ItemSize = new(SliderWidth, 280),
        ItemOffset = SliderOffset - SliderWidth / 2,
    };
    readonly List<LevelItem> items = [];
    readonly PageText nextWaterLevel = new("");
    readonly Scenery nextWaterCan;
    readonly TextPlate nextWater;
    readonly WateringCan can;
    List<CropLevel> levels = [];
    /// <summary>
    /// The level the row is drawn for. During a watering this is the won level, and it stays so
    /// afterwards, until the levels are shown anew.
    /// </summary>
    int currentIndex;

    /// <summary>The level at which the row stays during a watering.</summary>
    int aniIndex;

    public LevelPageContent(GardenArt art)
    {
        this.art = art;
        nextWaterCan = new(() => art.Can, scale: .32f);
        nextWater = new(nextWaterCan, nextWaterLevel) { Position = Page.At(540, 1308) };
        can = new(art) { Active = false, Touchable = false };
        row.Get<Mask>()!.Softness = new(20, 0);
        row.Content.Add(Vine);
        this.With(Flower, nextWater, row, can);
    }

    public IReadOnlyList<CropLevel> Levels => levels;

    public void Init(int levelCount)
    {
        if (row.TotalCount == levelCount)
            return;
        // The old levels must not be drawn in the new row, so until the next Show call UpdateItem
        // finds no level and leaves the entry alone.
        levels = [];
        row.Initialize(levelCount, 0, CreateItem, deleteItem: null, UpdateItem);
    }

    public void DisApply()
    {
        StopRoutines();
        App.Tweens.Kill(this);
        items.ForEach(static item => item.DisApply());
        Flower.DisApply();
    }

    // The row

    LoopViewItem CreateItem(int index)
    {
        // Items outlive a new Init and are reused by index. A new one is made only for the index
        // right after the last, so the row has to ask for indices without a gap.
        if (index == items.Count)
            items.Add(new(art));
        return new(items[index]);
    }

    void UpdateItem(int index, LoopViewItem entry)
    {
        if (levels.ElementAtOrDefault(index) is not { } level)
            return;
        entry.Obj.Active = !level.InAniNotShow;
        ((LevelItem)entry.Obj).ShowItem(level.Name, level.IsCompleted, level.IsLocked, level.IsCrop, level.IsBox);
    }

    public void ShowLevels(List<CropLevel> levels, int currentIndex, bool gameCompleted)
    {
        SetLevels(levels, currentIndex, gameCompleted);
        row.RestAt(currentIndex - 1);
        SetNextWaterLevel(from: currentIndex);
    }

    /// <summary>Shows the row as it was before the win, without the won level.</summary>
    public void ShowLevelsBeginWater(List<CropLevel> levels, int wonIndex, bool gameCompleted)
    {
        // With the won level as the current one, the vine ends at it and the level after it is
        // still locked.
        SetLevels(levels, wonIndex, gameCompleted);
        // Has to be set before RestAt, as nothing later in this method touches the row.
        levels.ElementAtOrDefault(wonIndex)?.InAniNotShow = true;
        // Won indices 1 and 2 rest at themselves, 3 rests at 1 and 5 rests at 3.
        aniIndex = wonIndex <= MinAniLevel ? wonIndex : wonIndex - MinAniLevel;
        row.RestAt(aniIndex);
        SetNextWaterLevel(from: wonIndex + 1);
    }

    /// <summary>
    /// The won level returns as completed, but the next one stays locked until the vine has reached
    /// it.
    /// </summary>
    public void ShowLevelsInPotAni() => ShowWin(unlockedIndex: currentIndex);

    public void ShowLevelsAfterProcess() => ShowWin(unlockedIndex: currentIndex + 1);

    /// <summary>The vine grows on to the next level.</summary>
    public Tween ShowLevelsProcessIncrease() =>
        this.TweenFloat(LengthTo(currentIndex), LengthTo(currentIndex + 1), 1, Vine.SetProcess, Ease.Linear)
            .Then(ShowLevelsAfterProcess);

    void SetLevels(List<CropLevel> all, int current, bool isComplete)
    {
        levels = all;
        currentIndex = current;
        Vine.Size = new(LengthTo(all.Count + SpareLevels), Sprites.Vine.Size.Y);
        Vine.SetProcess(LengthTo(current));
        foreach (var (i, level) in all.Index())
        {
            // With current at 2, levels 0 and 1 are completed, 2 is open and the rest are locked;
            // a complete game marks them all completed.
            level.IsLocked = i > current;
            level.IsCompleted = i < current || isComplete;
        }
    }

    void ShowWin(int unlockedIndex)
    {
        foreach (var (i, level) in levels.Index())
        {
            level.InAniNotShow = false;
            level.IsLocked = i > unlockedIndex;
            level.IsCompleted = i <= currentIndex;
        }
        row.RestAt(aniIndex);
    }

    void SetNextWaterLevel(int from)
    {
        // FindIndex accepts a start equal to the count and then finds nothing, but throws beyond
        // it, hence the Min. Without a further crop it returns -1 and the plate is hidden.
        var next = levels.FindIndex(Math.Min(from, levels.Count), static level => level.IsCrop);
        nextWater.Active = next >= 0;
        nextWaterLevel.Value = LevelTexts.Title($"{next + 1}");
    }

    // The flower

    /// <summary>The index of the last unlocked crop is the flower's phase.</summary>
    public void ShowFlower(List<CropInfo> crops, ActivitySwitch activity, bool grows, Action<bool> setButtonsEnable)
    {
        // Three unlocked crops at the head of the list give phase 2; none, or one, gives phase 0.
        var phase = Math.Max(0, crops.TakeWhile(static crop => crop.IsUnlocked).Count() - 1);
        Flower.Load(activity);
        Flower.Apply();
        can.Active = grows;
        // The plate's own can is hidden while the big one is out, because the big one ends its
        // flight by shrinking into that place.
        nextWaterCan.Active = !grows;
        if (grows)
            Run(PlayGrowAnimation(phase, setButtonsEnable));
        else
            Flower.StartIdleAnim(phase);
    }

    IEnumerator<Wait> PlayGrowAnimation(int phase, Action<bool> setButtonsEnable)
    {
        setButtonsEnable(false);
        if (phase == 0)
            D.Error("index等于0时不应该播放生长动画，异常");
        // The row must already rest at its place here, since the start of the flight is taken from
        // where the won level now stands.
        var place = ToLocal(row.Content.ToWorld(new(LengthTo(currentIndex), 0)));
        var lift = can.Animator.Play(can.Lift(from: place, WateringCan.RowScale, seconds: 2));
        // The first growth begins with the seed: the lift is held at its start for a second until
        // the seed is sown. Later growths start from the previous phase.
        if (phase == 1)
        {
            lift.GoTo(0).Pause();
            Flower.StartSeedAnim();
            yield return Wait.Seconds(1);
            AudioPlayer.PlayAudio(GameAudioType.AudioPlantingSeed);
            lift.Play();
        }
        else
            Flower.StartIdleAnim(Math.Max(0, phase - 1));
        yield return Wait.Seconds(1);
        // Halfway through the two-second lift the can has left the row, so the won level can
        // reappear there as a plate.
        ShowLevelsInPotAni();
        yield return Wait.Seconds(1);

        AudioPlayer.PlayAudio(GameAudioType.AudioPlantingWatering);
        can.Animator.Play(can.Pour(seconds: 2.5f));
        Flower.StartGrowAnim(phase);
        // This wait and the 1.6 seconds below add up to the 2.5 seconds of the pouring.
        yield return Wait.Seconds(.9f); // or the water would drown the melody
        AudioPlayer.PlayAudio(GameAudioType.AudioPlantingGrowUp);
        yield return Wait.Seconds(1.6f);

        Flower.StartIdleAnim(phase);
        can.Animator.Play(can.Leave(to: nextWater.Position, seconds: 1));
        yield return Wait.Seconds(1);
        can.Active = false;
        nextWaterCan.Active = true;
        yield return ShowLevelsProcessIncrease();
        setButtonsEnable(true);
    }
}
