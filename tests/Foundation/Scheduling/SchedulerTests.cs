/*
 * Checks the three ways to run work later: Scheduler by delay, SchedulerFuture by frames or game
 * time, and SchedulerHelper for other threads. Do makes an action that notes its name in the
 * shared list done, and Frame runs one frame and returns what was noted in it, so a test reads as
 * a list of frames. SchedulerFuture is updated by hand here, after the frame.
 */
namespace Tests.Foundation.Scheduling;

public sealed class SchedulerTests : RunningGame
{
    readonly List<string> done = [];

    Action Do(string what) => () => done.Add(what);

    string Frame(float seconds = .1f)
    {
        done.Clear();
        App.Frame(seconds);
        return string.Join(' ', done);
    }

    /// <summary>
    /// Work is only run while an instance exists, so it is created before any test queues
    /// something.
    /// </summary>
    public SchedulerTests() => _ = Scheduler.Instance;

    [Fact]
    public void A_delayed_action_runs_in_the_second_frame_also_when_another_action_queued_it()
    {
        Scheduler.Delay(() =>
        {
            done.Add("a");
            Scheduler.Delay(Do("b"));
        });
        // An action without a delay skips one frame. Since a runs in the second frame and queues b
        // there, b runs in the fourth.
        Assert.Equal(["", "a", "", "b", ""], [Frame(), Frame(), Frame(), Frame(), Frame()]);
    }

    [Fact]
    public void Delays_follow_real_time_and_the_latest_comes_first()
    {
        // Game time stands still, yet the delays must run out.
        App.Clock.Scale = 0;
        Scheduler.Delay(.25f, Do("a"));
        Scheduler.Delay(.25f, Do("b"));
        Scheduler.Delay(.35f, Do("c"));
        // With frames of .1 seconds, .25 is over in the third and .35 in the fourth.
        Assert.Equal(["", "", "b a", "c"], [Frame(), Frame(), Frame(), Frame()]);
    }

    [Fact]
    public void A_task_that_fails_is_reported_and_the_rest_still_runs()
    {
        Scheduler.Delay(0, Do("after"));
        Scheduler.Delay(0, () => throw new InvalidOperationException("broken"));
        Scheduler.Delay(0, null);
        Assert.Equal("after", Frame());
        // The latest task comes first, so the null is reported before the exception, and "after"
        // runs last.
        Assert.Equal(["task is null!", "broken"], TakeErrors());
        Assert.Equal("", Frame());
    }

    [Fact]
    public void A_destroyed_scheduler_drops_its_queue_and_the_next_one_runs_what_was_queued_since()
    {
        Scheduler.Delay(0, Do("lost"));
        Scheduler.Instance.Destroy();
        // Queued while there is no scheduler, so it waits until the next one is created.
        Scheduler.Delay(0, Do("kept"));
        Assert.Equal("", Frame());
        _ = Scheduler.Instance;
        Assert.Equal("kept", Frame());
    }

    [Fact]
    public void Idle_and_busy_frames_allocate_nothing()
    {
        var ran = 0;
        void Work() => ran++;
        // Converted to a delegate once, so that the loop measured below does not allocate one
        // itself.
        Action work = Work;
        TimeManager.Create();
        void Play()
        {
            for (var i = 0; i < 200; i++)
            {
                Scheduler.Delay(work);
                Scheduler.Delay(.05f, work);
                App.Frame(.1f);
            }
        }
        Play();
        // The short delay ends within its own frame and runs 200 times. The plain one runs a frame
        // later, so the last is still waiting: 200 + 199.
        Assert.Equal(399, ran);
        // Measured on the second round, when the queues have already grown to their size.
        Assert.Equal(0, Allocations.Measure(Play));
    }

    [Fact]
    public void Future_tasks_count_frames_or_game_time_and_can_be_paused()
    {
        var future = SchedulerFuture.Instance;
        string Update()
        {
            App.Clock.Scale = 1;
            done.Clear();
            App.Frame(1);
            future.Update();
            return string.Join(' ', done);
        }

        // A whole number counts updates, and a float counts seconds of game time.
        var frames = future.Schedule(Do("frames"), 3);
        var time = future.Schedule(Do("time"), 2f);
        var target = App.Root.Add(new Node());
        // Bound to a node that is destroyed before the first update, so it must never run.
        future.Schedule(target, Do("orphan"), 2f);
        future.Schedule(Do("cancelled"), 1).Cancel();
        var broken = future.Schedule(() => throw new InvalidOperationException("broken"), 1);
        target.Destroy();

        Assert.Equal("", Update());
        Assert.Equal(["broken"], TakeErrors());
        frames.Pause();
        time.Pause();
        Assert.Equal(["", ""], [Update(), Update()]);
        frames.Resume();
        time.Resume();
        // One update came before the pause, leaving one second for time and two updates for
        // frames. The two paused updates did not count.
        Assert.Equal(["time", "frames", ""], [Update(), Update(), Update()]);
        Assert.Equal((true, true, false), (frames.IsFinished(), time.IsFinished(), broken.IsFinished()));
    }

    [Fact]
    public void Other_threads_hand_over_work_that_runs_once_in_order_whatever_fails()
    {
        var door = SchedulerHelper.Create();
        var thread = new Thread(() =>
        {
            door.RunOnMainThread(Do("a"));
            door.RunOnMainThread(() => throw new InvalidOperationException("broken"));
            // Work handed over while the queue is being run waits for the next frame.
            door.RunOnMainThread(() => door.RunOnMainThread(Do("later")));
            door.RunOnMainThread(Do("b"));
        });
        thread.Start();
        // All four must be queued before the first frame, or the order of frames would depend on
        // the thread.
        thread.Join();
        Assert.Equal(["a b", "later", ""], [Frame(), Frame(), Frame()]);
        Assert.Contains("broken", Assert.Single(TakeErrors()));
    }
}
