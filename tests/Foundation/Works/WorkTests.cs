/*
 * Checks that queued works start one after another, each waiting until IsFinished of the one
 * before returns true.
 */
using Game.Foundation.Works;

namespace Tests.Foundation.Works;

public sealed class WorkTests : RunningGame
{
    sealed class Work(List<string> seen, string name) : IWrok
    {
        public bool Ready;

        public void StartWork() => seen.Add(name);

        public void StopWork() { }

        public void SkipWork() { }

        public void PauseWork() { }

        public void ResumeWork() { }

        public void Interrupt() { }

        public bool IsFinished() => Ready;
    }

    [Fact]
    public void Each_work_begins_when_the_one_before_is_finished()
    {
        var seen = new List<string>();
        Work[] works = [new(seen, "dig"), new(seen, "sow"), new(seen, "reap")];
        var list = new WorkController();
        foreach (var work in works)
            list.AddWork(work);
        WorkComponent.Create();
        list.Apply();
        Game.Run(1);
        Assert.Empty(seen);
        // Apply alone starts nothing; DoWork does. Taking reap out of the list afterwards no
        // longer keeps it from running.
        list.DoWork();
        list.RemoveWork(works[2]);
        Game.Run(1);
        Assert.Equal(["dig"], seen);
        // With two works finished, a single Run(0) moves on twice.
        works[0].Ready = works[1].Ready = true;
        Game.Run(0);
        Assert.Equal(["dig", "sow", "reap"], seen);
    }
}
