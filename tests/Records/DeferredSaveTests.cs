/*
 * Checks when the SerializeDataManager writes changed records: at most one in a frame, none in a
 * frame reported as costly, and the same record again only after about 30 seconds. The test
 * records enter themselves in a shared list, which therefore shows the order of the writes.
 */
using Game.Records;

namespace Tests.Records;

public sealed class DeferredSaveTests : RunningGame
{
    sealed class Record(List<Record> saved) : ISerializableData
    {
        public bool IsDirty { get; set; } = true;
        public bool Fails;

        public void SaveData()
        {
            // Thrown before the flag is cleared, so a failed record stays dirty and has to be
            // tried again.
            if (Fails)
                throw new IOException("full");
            IsDirty = false;
            saved.Add(this);
        }
    }

    [Fact]
    public void Changed_records_are_written_one_a_frame_when_the_frame_is_quiet()
    {
        var saved = new List<Record>();
        Record a = new(saved),
            b = new(saved),
            clean = new(saved) { IsDirty = false };
        var saver = SerializeDataManager.Create();
        // A null must be accepted, and a clean record must not use up a frame.
        foreach (var record in new[] { a, null, clean, b })
            saver.Add(record);

        App.Frame(.1f);
        Assert.Equal([a], saved);
        App.Frame(.1f);
        Assert.Equal([a, b], saved);

        a.IsDirty = true;
        b.IsDirty = true;
        b.Fails = true;
        // The first writes were in frames 1 and 2. Frame 298 is still within 30 seconds of them,
        // so nothing may be written, while ten more frames are enough for both.
        for (var frame = 0; frame < 296; frame++)
            App.Frame(.1f);
        Assert.Equal([a, b], saved);
        for (var frame = 0; frame < 10; frame++)
            App.Frame(.1f);
        Assert.Equal([a, b, a], saved);
        // One error shows that the failed record is not tried in each frame but waits.
        Assert.Contains("full", Assert.Single(TakeErrors()));
        b.Fails = false;
        // The failure came a few frames ago, so 30.1 more seconds cover its wait as well.
        for (var frame = 0; frame < 301; frame++)
            App.Frame(.1f);
        Assert.Equal([a, b, a, b], saved);
    }

    [Fact]
    public void Nothing_is_written_in_a_frame_that_has_other_work()
    {
        var saved = new List<Record>();
        var saver = SerializeDataManager.Create();
        saver.Add(new Record(saved));
        var busy = App.Root.Add(new Busy());
        for (var frame = 0; frame < 5; frame++)
            App.Frame(.1f);
        Assert.Empty(saved);
        // The record has been waiting, so the first frame without other work must write it.
        busy.Enabled = false;
        App.Frame(.1f);
        Assert.Single(saved);
    }

    sealed class Busy : Component
    {
        protected override void OnUpdate() => SerializeDataManager.Instance.RecordHighCostFrame();
    }
}
