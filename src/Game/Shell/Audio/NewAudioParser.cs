/*
 * Implements IAudioParser with two fixed dictionaries, one for sounds and one for music, and a
 * third built from them for the way back from name to type. Keeping the kinds apart lets a lookup
 * fail when a type is asked for as the wrong kind. The dictionaries are static and shared by all
 * instances, and no method changes them. The reverse one must stay below the other two, because
 * static fields are initialised in the order they are written and it reads both.
 */
using static Game.Shell.Audio.GameAudioType;

namespace Game.Shell.Audio;

/// <summary>The file name of each sound. Some names mislead: the classic tune is "music_event".</summary>
public sealed class NewAudioParser : IAudioParser
{
    /// <summary>
    /// Several types may share a file, but a type can have one row: a repeated key in this form of
    /// initializer silently replaces the earlier value. Row order matters for the way back, since
    /// the reverse dictionary keeps the last type of each group. "clean_cool" stands for
    /// AudioCombo2 to AudioCombo5 and leads back to AudioCombo5; "clean_excellent" leads back to
    /// AudioCombo8. This relies on the dictionary listing its rows in the order they were added.
    /// </summary>
    static readonly IReadOnlyDictionary<GameAudioType, string> sounds = new Dictionary<GameAudioType, string>
    {
        [AudioQuindleHit] = "audio_quindle_hit1",
        [AudioQuindleLeafHit] = "audio_quindle_hit2",
        [AudioBeeFlower] = "audio_bee_flower",
        [AudioBeeFly] = "audio_bee_fly",
        [AudioBlockDrop] = "audio_block_drop",
        [AudioBlockPutDown] = "audio_block_put_down",
        [AudioBlockRotate] = "audio_block_rotate",
        [AudioBlockWithdraw] = "audio_block_withdraw",
        [AudioBloom] = "audio_bloom_hit1",
        [AudioBloomHit] = "audio_bloom_hit2",
        [AudioBoxOpen] = "audio_box_open",
        [AudioBushHit1] = "audio_bush_hit1",
        [AudioBushHit2] = "audio_bush_hit2",
        [AudioBushHit3] = "audio_bush_hit3",
        [AudioChickHit1] = "audio_chickegg_hit1",
        [AudioChickHit2] = "audio_chickegg_hit2",
        [AudioChickHit3] = "audio_chickegg_hit3",
        [AudioChickStandby] = "audio_chick_standby",
        [AudioChickeggStandby] = "audio_chickegg_standby",
        [AudioClearBoard] = "audio_clear_board",
        [AudioClick] = "button_click",
        [AudioCombo1] = "clean_common",
        [AudioCombo2] = "clean_cool",
        [AudioCombo3] = "clean_cool",
        [AudioCombo4] = "clean_cool",
        [AudioCombo5] = "clean_cool",
        [AudioCombo6] = "clean_excellent",
        [AudioCombo7] = "clean_excellent",
        [AudioCombo8] = "clean_excellent",
        [AudioDiamondBreak] = "audio_diamond_break",
        [AudioDlgShow] = "audio_dlg_show",
        [AudioEventComplete] = "audio_event_complete",
        [AudioEventDlgShow] = "audio_event_dlg_show",
        [AudioGameClose] = "audio_game_close",
        [AudioGophersDrillIn1] = "audio_gophers_girl_lock1",
        [AudioGophersDrillIn2] = "audio_gophers_girl_lock2",
        [AudioGophersDrillOut1] = "audio_gophers_girl_unlock1",
        [AudioGophersDrillOut2] = "audio_gophers_girl_unlock2",
        [AudioGophersHatHit] = "audio_gophers_girl_hit2",
        [AudioGophersHit] = "audio_gophers_girl_hit1",
        [AudioHairballHit] = "audio_hairball_hit1",
        [AudioHairballLeafHit] = "audio_hairball_hit2",
        [AudioHairballMove1] = "audio_hairball_move1",
        [AudioHairballMove2] = "audio_hairball_move2",
        [AudioHolder] = "audio_holder",
        [AudioIceBreak] = "audio_ice_break",
        [AudioKeyAdd] = "audio_key_add",
        [AudioLevelBadgeGet] = "audio_level_badge_get",
        [AudioLevelDown] = "audio_level_down",
        [AudioLevelFail] = "audio_level_fail",
        [AudioLevelSuccess] = "audio_level_success",
        [AudioLevelTargetFly] = "audio_level_target_fly",
        [AudioLevelTargetGet] = "audio_level_target_get",
        [AudioMagnetic] = "audio_magnetic",
        [AudioNoMoreMoves] = "audio_no_more_moves",
        [AudioPlantingGrowUp] = "audio_planting_grow_up",
        [AudioPlantingSeed] = "audio_planting_seed",
        [AudioPlantingWatering] = "audio_planting_watering",
        [AudioPuzzleDlg] = "audio_puzzle_dlg",
        [AudioPuzzleFail] = "audio_puzzle_fail",
        [AudioPuzzleFlower] = "audio_puzzle_flower",
        [AudioPuzzleStart] = "audio_puzzle_start",
        [AudioPuzzleSuccess] = "audio_puzzle_success",
        [AudioPuzzleWoodBreak] = "audio_puzzle_wood_break",
        [AudioRabbitHit] = "audio_magichat_hit1",
        [AudioRanking] = "audio_ranking",
        [AudioRecordBreaking] = "audio_record_breaking",
        [AudioRotateAdd] = "audio_rotate_add",
        [AudioShellClose] = "audio_shell_lock1",
        [AudioShellCloseHit] = "audio_shell_hitlock1",
        [AudioShellOpen] = "audio_shell_unlock1",
        [AudioShellOpenHit] = "audio_shell_hit1",
        [AudioSnailsHit] = "audio_snails_hit1",
        [AudioSnailsMove1] = "audio_snails_move1",
        [AudioSnailsMove2] = "audio_snails_move2",
        [AudioSnailsShellHit] = "audio_snails_hit2",
        [AudioTrophy] = "audio_trophy",
        [AudioVine] = "audio_vine_growth",
        [AudioVineHit] = "audio_vine_hit",
        [AudioJellyHit] = "audio_bigjelly_hit",
        [AudioJellyGrowth] = "audio_bigjelly_growth",
        [AudioJellyCollect] = "audio_bigjelly_collect",
        [AudioLanternOut] = "audio_lamp_lock1",
        [AudioLanternLit] = "audio_lamp_unlock1",
        [AudioLanternHit] = "audio_lamp_hitlock1",
        [AudioClamClose] = "audio_pearl_lock",
        [AudioClamOpen] = "audio_pearl_unlock",
        [AudioClamPearl] = "audio_pearl_hit",
        [AudioBoatHit] = "audio_boat_hit",
        [AudioHiveHit] = "audio_hive_hit1",
        [AudioRabbitMove] = "audio_magichat_move1",
        [AudioLadybirdMove1] = "audio_quindle_move1",
        [AudioLadybirdMove2] = "audio_quindle_move2",
        [AudioDiceRoll] = "audio_dice_roll",
    };

    /// <summary>
    /// A type counts as music because it has a row here, not because of its number. MusicEvent
    /// plays "music_puzzle", so the name "music_event" leads back to MusicClassic and not to
    /// MusicEvent.
    /// </summary>
    static readonly IReadOnlyDictionary<GameAudioType, string> music = new Dictionary<GameAudioType, string>
    {
        [MusicClassic] = "music_event",
        [MusicEvent] = "music_puzzle",
    };

    /// <summary>Maps a file name to its sound; of several sounds that share a file, the last one wins.</summary>
    static readonly IReadOnlyDictionary<string, GameAudioType> types = sounds
        .Concat(music)
        .GroupBy(static row => row.Value, static row => row.Key)
        .ToDictionary(static file => file.Key, static file => file.Last());

    /// <summary>
    /// Hands out the shared dictionary itself, not a copy; the read-only type keeps callers from
    /// adding rows.
    /// </summary>
    public IReadOnlyDictionary<GameAudioType, string> GetAudioToNameDict() => sounds;

    public IReadOnlyDictionary<GameAudioType, string> GetMusicToNameDict() => music;

    /// <summary>
    /// Looks in one dictionary and does not try the other: MusicClassic with isMusic false gives an
    /// empty name and false.
    /// </summary>
    public bool TryGetAudioName(GameAudioType type, bool isMusic, out string name)
    {
        // The fallback keeps name from being null, even when the lookup fails.
        name = (isMusic ? music : sounds).GetValueOrDefault(type, "");
        return name != "";
    }

    /// <summary>
    /// The name is not looked at, so every file that is loaded with this suffix has to be an Ogg
    /// file.
    /// </summary>
    public string GetSuffix(string audioName) => ".ogg";

    /// <summary>
    /// An unknown name gives the enum's default, 0, which is None. A null name throws, because a
    /// dictionary does not accept a null key.
    /// </summary>
    public GameAudioType GetAudioTypeWithName(string audioName) => types.GetValueOrDefault(audioName);

    /// <summary>
    /// None and types without a row give false, so false does not prove that the type is a sound
    /// with a file.
    /// </summary>
    public bool IsTypeMusic(GameAudioType type) => music.ContainsKey(type);
}
