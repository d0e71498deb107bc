/*
 * Plays the animations of single board elements and checks the clips they show, the reports they
 * send and the look they end with. Stage adds one element to the running app, its FigureStage
 * makes tasks such as Hit, Move or Lock, and Play hands these to the view and steps through frames
 * until the view is idle. Tests that need another timing give the tasks to the view themselves.
 * Reports fill up on the stage as time passes, so they are read after playing.
 */
using Dev.Bricks;
using Game;
using Game.BrickBoard.Elements;
using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Rules.Entities;
using static Tests.BrickBoard.Pond;

namespace Tests.BrickBoard.Elements;

public sealed class ElementTests : RunningGame
{
    const float Step = .02f;

    FigureStage Stage(int cfgId, int? hp = null, bool locked = false) =>
        App.Root.Add(new FigureStage(new(cfgId, hp, locked)));

    /// <summary>Plays the tasks to their end, and returns the seconds and each clip that came up.</summary>
    (float Seconds, string Clips) Play(FigureStage stage, params CubeAniTask[] tasks)
    {
        // All tasks are given before the first frame, so the view has to cope with having several
        // at once.
        Array.ForEach(tasks, stage.View.SetState);
        List<string> clips = [];
        for (var frame = 0; frame < 500; frame++)
        {
            // Looks once a frame and notes only changes, so a clip that directly repeats itself is
            // listed once.
            if (stage.View.Find<FigureView>()?.CurrentClip is { } clip && clip != clips.LastOrDefault())
                clips.Add(clip);
            // Comes after the clip is noted, so the clip the view rests on is the last in the
            // list.
            if (!stage.View.CheckHasAnim())
                return (frame * Step, string.Join(' ', clips));
            App.Frame(Step);
        }
        // Reached after 500 frames of .02, which is 10 seconds.
        throw new TimeoutException("The view stays busy.");
    }

    /// <summary>
    /// A hit clip carries the points before the hit and an idle clip those that are left: 2 damage
    /// to an element with 3 points plays hit3 and hit2 and rests on idle1. A last hit ends in a
    /// collect clip and reports collect before finish.
    /// </summary>
    [Theory]
    [InlineData(9, false, 2, "chickegg_hit3 chickegg_hit2 chickegg_idle1", "finish")]
    [InlineData(9, false, 3, "chickegg_hit3 chickegg_hit2 chickegg_hit1 chickegg_collect", "collect finish")]
    [InlineData(9, false, 0, "chickegg_idle3", "finish")]
    [InlineData(30, true, 0, "shell_hitlock1 shell_idlelock1", "finish")]
    [InlineData(5, false, 1, "Item_collect", "collect finish")]
    [InlineData(13, false, 1, "ice_idle2", "finish")]
    [InlineData(11, false, 1, "ice_hit", "finish")]
    [InlineData(14, false, 1, "ice_collect", "collect finish")]
    [InlineData(19, false, 1, "vine_hit", "finish")]
    [InlineData(31, false, 2, "bush_hit3 bush_hit2 bush_idle1", "finish")]
    [InlineData(36, false, 0, "hive_idle1", "finish")]
    [InlineData(29, false, 0, "bigjelly_hit bigjelly_cover bigjelly_idle", "finish")]
    [InlineData(28, false, 1, "bigjelly_hit bigjelly_collect", "collect finish")]
    public void A_hit_plays_a_clip_for_each_hit_point(int cfgId, bool locked, int damage, string clips, string reports)
    {
        var stage = Stage(cfgId, locked: locked);
        Assert.Equal(clips, Play(stage, stage.Hit(damage)).Clips);
        Assert.Equal(reports, string.Join(' ', stage.Reports));
    }

    [Fact]
    public void Every_element_in_every_state_finishes_every_task_once_and_drops_them_when_it_is_cleared()
    {
        var stages = FigureSample.All.Select(sample => App.Root.Add(new FigureStage(sample))).ToList();
        // Six tasks for each element, whether or not it can lock, move or have an owner. Hit(0)
        // does no damage, so the element outlives them.
        CubeAniTask[] Tasks(FigureStage s) =>
            [s.Grow(), s.Lock(true), s.Lock(false), s.ChangeOwner(1), s.Move(new(1, 0)), s.Hit(0)];

        stages.ForEach(stage => Array.ForEach(Tasks(stage), stage.View.SetState));
        Game.Run(4);
        // One report for each of the six tasks: a task that means nothing to an element still has
        // to finish.
        Assert.All(stages, stage => Assert.Equal((6, false), (stage.Reports.Count, stage.View.CheckHasAnim())));

        foreach (var stage in stages)
        {
            Array.ForEach([stage.Hit(), .. Tasks(stage)], stage.View.SetState);
            stage.View.Clear();
            // Drops what was reported up to and during Clear, so only a report that comes too late
            // is left to fail the test.
            stage.Reports.Clear();
            Assert.False(stage.View.CheckHasAnim());
        }
        Game.Run(2);
        Assert.All(stages, stage => Assert.Empty(stage.Reports));
    }

    [Fact]
    public void Every_hit_move_and_change_of_lock_has_a_sound_named_after_its_clip()
    {
        foreach (var sample in FigureSample.All.Where(sample => sample.Hp is null or <= 3))
        {
            var stage = App.Root.Add(new FigureStage(sample));
            if (stage.View is not (EliminateAniController or StaticBlockAniController or SpreadAniController))
                continue;
            // Elements that open and close are heard when they flip, the others when they are hit.
            AssertHeard(stage, stage.Block is IShell or GopherBrickAttach ? stage.Lock(!sample.Locked) : stage.Hit());
            // The otter travels under water.
            if (stage.Block.Cfg.move == 0 || stage.Block is GopherBrickAttach)
                continue;
            // The name of a clip can depend on the hit points, so each number of points gets a
            // fresh stage.
            for (var hp = 1; hp <= stage.Block.Hp; hp++)
                AssertHeard(Stage(sample.CfgId, hp), stage.Move(new(1, 0)));
        }

        static void AssertHeard(FigureStage stage, CubeAniTask task)
        {
            stage.View.SetState(task);
            // No frame has passed since the task was set, so the clip has to start at once.
            var clip = stage.View.Find<FigureView>()!.CurrentClip;
            Assert.True(AudioHelper.GetAudioTypeWithName("audio_" + clip) != GameAudioType.None, $"{clip} is silent");
        }
    }

    [Fact]
    public void A_lotus_starts_again_and_is_busy_until_its_last_flower_has_arrived()
    {
        var stage = Stage(32, hp: 1);
        Assert.Equal("bloom_hit1 bloom_hit2 bloom_hit1 bloom_idle2", Play(stage, stage.Gives(hpTo: 2, times: 2)).Clips);
        // The hit is finished before the flowers arrive, but Play returns only when the view is
        // idle, so both collects came while it was still busy.
        Assert.Equal(["finish", "collect", "collect"], stage.Reports);
    }

    [Fact]
    public void A_hit_that_switches_a_lantern_plays_both_and_finishes_once()
    {
        var stage = Stage(Lantern, locked: true);
        // One task carries both the hit and the change of lock, so a single finish has to cover
        // the two clips.
        var task = stage.Hit(0) with { BehaviorRet = new CubeAniLockData(stage.Block.Id, false) };
        Assert.Equal("lamp_hitlock1 lamp_unlock1 lamp_idle1", Play(stage, task).Clips);
        Assert.Equal(["finish"], stage.Reports);
    }

    /// <summary>
    /// The expected time is the wait before the start plus the time of sinking.
    /// </summary>
    [Theory]
    [InlineData(2, .02f + .225f)]
    [InlineData(3, .044f + .375f)]
    [InlineData(6, .165f + .6f)]
    public void A_plain_cube_further_along_its_line_starts_later_and_sinks_for_longer(int column, float seconds)
    {
        var stage = Stage(Plain);
        // Has to be set before the hit is played, since the timing depends on the column.
        stage.Block.PosX = column;
        // Time is counted in whole frames, so two frames of difference are allowed.
        Assert.Equal(seconds, Play(stage, stage.Hit()).Seconds, tolerance: 2 * Step);
    }

    [Fact]
    public void A_jelly_grows_back_ring_by_ring_out_of_its_whole_cells()
    {
        var stage = Stage(29);
        var task = stage.Hit(0);
        // Marks row 1 as a line that was hit, which gives the jelly a place to grow back from.
        task.HurtRet!.HurtLineY.Add(1);
        Play(stage, task);
        List<ComboChildAni> cells = [];
        stage.FindAll(cells);
        // Gives null when the cell has no such neck. The first check below wants necks that exist
        // but are switched off, the second wants none at all.
        Node? Neck(string cell, string direction) => cells.Single(c => c.Name == cell).GetDirectObj(direction);

        Assert.All([Neck("1:2", "bt"), Neck("1:2", "rblt"), Neck("1:1", "lbrt")], neck => Assert.False(neck!.Active));
        Assert.All([Neck("1:2", "lr"), Neck("1:1", "lr"), Neck("1:0", "tb")], Assert.Null);
    }

    [Fact]
    public void A_boat_sets_the_sail_of_its_owner()
    {
        var stage = Stage(Boat);
        Play(stage, new CubeAniTask { BehaviorRet = new NeutralResChangeData(stage.Block.Id, Owner: 2) });
        List<Image> images = [];
        stage.FindAll(images);
        Assert.Contains(Sprites.Boat2, images.Select(image => image.Sprite));
    }
}
