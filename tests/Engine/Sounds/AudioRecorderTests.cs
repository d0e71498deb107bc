/*
 * Records a short run of the game to a WAV file and checks its length, its loudness over time and
 * that a second run gives the same bytes. Record plays a tone of half a second and lays a panel
 * over the game halfway through it, so the tone has to pause and go on later while the recording
 * continues.
 */
using Device.Kit;

namespace Tests.Sounds;

public sealed class AudioRecorderTests : RunningGame
{
    byte[] Record(string name)
    {
        var path = Path.Combine(Folder, name);
        using (var recording = App.SystemLayer.Add(new AudioRecorder(path)))
        {
            Game.Run(.5f);
            // 24000 samples last half a second, and the peak of 8192 out of 32768 is read back as
            // .25.
            App.Sounds.Effects.Play(
                new([.. Enumerable.Range(0, 24000).Select(static i => (short)(8192 * Math.Sin(i * .05)))], 1)
            );
            Game.Run(.25f);
            var panel = App.SystemLayer.Add(new PlainQuestion("Well?", "", "No", "Yes", static _ => { }));
            Game.Run(1);
            panel.Destroy();
            Game.Run(1);
            recording.Destroy();
        }
        return File.ReadAllBytes(path);
    }

    [Fact]
    public void A_run_is_recorded_in_step_with_its_frames()
    {
        var first = Record("first.wav");
        var heard = Sound.FromWav(new MemoryStream(first));
        // .5 + .25 + 1 + 1 seconds: the time under the panel counts too.
        Assert.Equal(2.75, heard.Length / (double)Sound.SampleRate, 1e-3);
        float Loudest(double from, double to) =>
            Enumerable
                .Range((int)(from * Sound.SampleRate), (int)((to - from) * Sound.SampleRate))
                .Max(i => heard[i, 0]);
        Assert.Equal(
            [0, .25f, 0, .25f, 0],
            new[] { Loudest(0, .5), Loudest(.5, .75), Loudest(.77, 1.75), Loudest(1.77, 1.98), Loudest(2.02, 2.7) },
            static (a, b) => Math.Abs(a - b) < .001
        );
        Restart();
        Assert.Equal(first, Record("again.wav"));
    }
}
