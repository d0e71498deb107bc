/*
 * Checks the game's sound by mixing into one shared buffer and looking for a sample other than
 * zero, and compares the sound names and the music data with the audio bundle. A sound asked for
 * before Start stays silent, so the playing tests call Start first. Each call of IsHeard
 * overwrites the buffer and moves playback on, so the number and order of these calls is part of a
 * test.
 */
using System.Runtime.InteropServices;
using Game.Analytics.Experiments;
using Game.Shell.Assets;

namespace Tests.Shell.Audio;

public sealed class AudioTests : RunningGame
{
    /// <summary>
    /// Holds just the latest mix. A test that compares two mixes has to copy the first one before
    /// it calls IsHeard again.
    /// </summary>
    readonly float[] heard = new float[2 * Sound.SampleRate];

    void Start()
    {
        AssetManager.Create(new AssetSettings().SetMainAssetBundlePath(Bundle.MainBundlePath));
        AudioPlayer.Init();
    }

    bool IsHeard()
    {
        App.Sounds.Mix(heard);
        return Array.Exists(heard, static sample => sample != 0);
    }

    [Fact]
    public void Every_sound_has_its_file_and_every_file_its_sound()
    {
        using var bundle = new BundleFile(Path.Combine(Bundle.PlatformDistPath, "art/audio.ab"));
        var names = AudioHelper
            .GetAudioToNameDict()
            .Concat(AudioHelper.GetMusicToNameDict())
            .Select(static row => row.Value);
        // Several types may share a file, so the names need Distinct. Sorting both sides leaves
        // the order of the tables and of the bundle out of the comparison.
        Assert.Equal(bundle.Names.Select(Path.GetFileNameWithoutExtension).Order(), names.Distinct().Order());
        Assert.Equal(
            (GameAudioType.AudioCombo5, GameAudioType.AudioCombo8),
            (AudioHelper.GetAudioTypeWithName("clean_cool"), AudioHelper.GetAudioTypeWithName("clean_excellent"))
        );
        // A name that belongs to no sound gives None, not an exception.
        Assert.Equal(
            (GameAudioType.MusicClassic, GameAudioType.None),
            (AudioHelper.GetAudioTypeWithName("music_event"), AudioHelper.GetAudioTypeWithName("audio_cow"))
        );
    }

    [Fact]
    public void Music_that_stays_in_its_bundle_has_the_samples_of_its_file_each_time_round()
    {
        const int HeaderBytes = 44;
        using var bundle = new BundleFile(Path.Combine(Bundle.PlatformDistPath, "art/audio.ab"));
        var samples = MemoryMarshal.Cast<byte, short>(bundle.Read("music_puzzle.wav").AsSpan(HeaderBytes));
        var music = Sound.FromWav(bundle.Open("music_puzzle.wav")!);
        // The bundle is disposed before a single sample is read, so the music must be able to read
        // without this object.
        bundle.Dispose();
        Assert.Equal(samples.Length / 2, music.Length);
        var played = new short[samples.Length];
        // The second round starts at sample 0 again after the end was reached, which a reader that
        // only moves forward would fail.
        for (var round = 0; round < 2; round++)
        {
            // The file alternates its two channels: i = 5 is frame 2, channel 1. Multiplying by
            // 32768 turns a float back into its 16-bit value, so .5 becomes 16384.
            for (var i = 0; i < played.Length; i++)
                played[i] = (short)(music[i / 2, i % 2] * 32768);
            Assert.True(samples.SequenceEqual(played));
        }
    }

    [Theory]
    [InlineData(GameAudioType.AudioClick, true)]
    [InlineData(GameAudioType.AudioVineHit, true)]
    [InlineData(GameAudioType.None, false)]
    [InlineData(GameAudioType.FirstOpenGift, false)]
    [InlineData(GameAudioType.MusicClassic, false)]
    public void A_sound_is_heard_when_it_has_a_file_and_the_player_wants_it(GameAudioType type, bool heard)
    {
        AudioPlayer.PlayAudio(type);
        Assert.False(IsHeard()); // start-up has not come to sounds
        Start();
        AudioPlayer.PlayAudio(type);
        Assert.Equal(heard, IsHeard());
        GlobalSettings.AudioEnable = false;
        AudioPlayer.PlayAudio(type);
        Assert.False(IsHeard());
        GlobalSettings.AudioEnable = true;
        new AudioTrigger { AudioType = type }.Play();
        Assert.Equal(heard, IsHeard());
    }

    [Fact]
    public void Every_accepted_click_of_a_button_is_heard()
    {
        Start();
        var button = App.Root.Add(new UIButton("Play", ButtonStyle.Primary) { clickCd = 1 });
        Game.Run(2);
        Game.Tap(button);
        Assert.True(IsHeard());
        // This tap follows at once and clickCd refuses it. The mix above has already used up the
        // first click's sound, so silence here means that no new one began.
        Game.Tap(button);
        Assert.False(IsHeard());
    }

    [Fact]
    public void Music_begins_anew_after_it_was_switched_off()
    {
        Start();
        AudioHelper.PlayMusic(EGameMode.Tradition);
        Assert.True(IsHeard());
        var beginning = heard.ToArray();
        AudioHelper.PlayMusic(EGameMode.Hell); // has the same music
        Assert.True(IsHeard());
        GlobalSettings.MusicEnable = false;
        AudioHelper.StopMusic();
        // The result is ignored on purpose: this mix moves playback on, so that any rest of the
        // stopped music is not taken for new music below.
        IsHeard();
        AudioHelper.PlayMusic(EGameMode.Activity);
        // Switching music on does not start what was asked for while it was off; it takes another
        // PlayMusic.
        GlobalSettings.MusicEnable = true;
        Assert.False(IsHeard());
        // An unknown mode logs one error that names it, yet music plays, and from its first
        // sample, as the equal buffers show.
        AudioHelper.PlayMusic((EGameMode)9);
        Assert.Contains("9", Assert.Single(TakeErrors()));
        Assert.True(IsHeard());
        Assert.Equal(beginning, heard);
    }

    [Theory]
    [InlineData("2.5.0", null, true)]
    [InlineData("3.1.0", null, false)]
    [InlineData("3.1.0", 1, true)]
    [InlineData("2.5.0", 2, false)]
    public void Players_of_later_versions_begin_without_music(string version, int? stored, bool music)
    {
        Env.Init();
        Env.FirstLaunchVersion = version;
        if (stored is { } value)
            App.Prefs.SetInt("music_enable", value);
        // Version and switch are written in one run and read in the next. A stored value wins over
        // the version: 1 is on and 2 is off.
        Restart();
        Env.Init();
        App.Root.Run(GameABTest.Init(false));
        Game.Run(1);
        Assert.Equal(music, GlobalSettings.MusicEnable);
    }
}
