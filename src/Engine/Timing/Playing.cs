namespace Engine.Timing;

/// <summary>A clip on its way over an animator's track. After it has given way it goes on for as long as the next one takes to fade in.</summary>
sealed class Playing(Animator by, Animator.Track track, Clip clip, float fade) : Tween(by, clip.Length, Ease.Linear)
{
    readonly double fade = clip.Loops ? fade : Math.Min(fade, clip.Length);
    double at;
double called = -1;

    public Clip Clip => clip;
    public Playing? Before { get; set; }

    public double AgeAfter(double since) => Elapsed + since;
    public float WeightAt(double age) => age < fade ? (float)Ease.InOutSine.At((float)(age / fade)) : 1;
    public float TimeAfter(double since) =>
        (float)(since == 0 ? at : Loops == 1 || Round == 0 ? Math.Min(at + since, Round) : (at + since) % Round);

    protected override void Claim()
    {
        foreach (var row in clip.Rows) (row.Channel ??= by.ChannelOf(row.Of, row.Property)).Take(this);
        if (track.Now == this) return;
        Before = track.Now;
track.Now = this;
        Before?.Kill();
        for (var earlier = Before; earlier != null; earlier = earlier.Before)
            if (earlier.Before == this) earlier.Before = null;               // started anew, it cannot go on as well
    }

    internal override void GiveWay(Component of, Property property, Lanes lanes)
    {
        foreach (var row in clip.Rows) row.Channel?.GiveWay(of, property, lanes);
    }

    protected override void Show(double t)
    {
        at = t * Round;
        by.Pose();
        var from = called;
var move = Moves;
        called = at < from && at == 0 ? -1 : at;                             // what stands at the very beginning happens in every round
        for (var i = 0; i < clip.Calls.Count && !Quiet && move == Moves; i++)
            if (clip.Calls[i].Time > from && clip.Calls[i].Time <= at) Owner.App.Guard(clip.Calls[i].Call, static call => call());
    }
}
