/*
 * Turns a sound's number into its file name and back through one array, in which the position is
 * the value of GameAudioType. TryGet also checks that the caller asked for the right kind, sound
 * or music, and IsMusic tells the kind from a range of numbers. The array and the enum must keep
 * the same order, or numbers get the wrong names.
 */
namespace Game.Shell.Audio;

/// <summary>The file of each sound, by its number. The names do not follow one another everywhere; this table holds.</summary>
static class AudioNames
{
    /// <summary>
    /// The tunes are taken as one unbroken run, here 80 to 81, so an enum member put between them
    /// would count as music.
    /// </summary>
    const int FirstMusic = (int)GameAudioType.MusicClassic, LastMusic = (int)GameAudioType.MusicEvent;

    /// <summary>
    /// AudioClick is 21, so its file stands at index 21. Repeated names hold the later entries in
    /// place: "clean_cool" fills 23 to 26, and TypeOf answers 26, AudioCombo5.
    /// </summary>
    static readonly string[] files =
    [
        "", "audio_quindle_hit1", "audio_quindle_hit2", "audio_bee_flower", "audio_bee_fly", "audio_block_drop", "audio_block_put_down",
        "audio_block_rotate", "audio_block_withdraw", "audio_bloom_hit1", "audio_bloom_hit2", "audio_box_open", "audio_bush_hit1",
        "audio_bush_hit2", "audio_bush_hit3", "audio_chickegg_hit1", "audio_chickegg_hit2", "audio_chickegg_hit3", "audio_chick_standby",
        "audio_chickegg_standby", "audio_clear_board", "button_click", "clean_common", "clean_cool", "clean_cool", "clean_cool",
        "clean_cool", "clean_excellent", "clean_excellent", "clean_excellent", "audio_diamond_break", "audio_dlg_show",
        "audio_event_complete", "audio_event_dlg_show", "audio_game_close", "audio_gophers_girl_lock1", "audio_gophers_girl_lock2",
        "audio_gophers_girl_unlock1", "audio_gophers_girl_unlock2", "audio_gophers_girl_hit2", "audio_gophers_girl_hit1",
        "audio_hairball_hit1", "audio_hairball_hit2", "audio_hairball_move1", "audio_hairball_move2", "audio_holder", "audio_ice_break",
        "audio_key_add", "audio_level_badge_get", "audio_level_down", "audio_level_fail", "audio_level_success", "audio_level_target_fly",
        "audio_level_target_get", "audio_magnetic", "audio_no_more_moves", "audio_planting_grow_up", "audio_planting_seed",
        "audio_planting_watering", "audio_puzzle_dlg", "audio_puzzle_fail", "audio_puzzle_flower", "audio_puzzle_start",
        "audio_puzzle_success", "audio_puzzle_wood_break", "audio_magichat_hit1", "audio_ranking", "audio_record_breaking",
        "audio_rotate_add", "audio_shell_lock1", "audio_shell_hitlock1", "audio_shell_unlock1", "audio_shell_hit1", "audio_snails_hit1",
        "audio_snails_move1", "audio_snails_move2", "audio_snails_hit2", "audio_trophy", "audio_vine_growth", "audio_vine_hit",
        "music_event", "music_puzzle", "",
    ];

    public static bool IsMusic(int type) => type is >= FirstMusic and <= LastMusic;

    public static bool TryGet(int type, bool music, out string name)
    {
        // The range test comes before the index, so a number outside the table fails without an
        // exception. Number 80 with music false fails too, although that slot has a file.
        name = type >= 0 && type < files.Length && IsMusic(type) == music ? files[type] : "";
        return name != "";
    }

    /// <summary>Several sounds may share a file: the last of them answers.</summary>
    public static GameAudioType TypeOf(string name) => name == "" ? GameAudioType.None : (GameAudioType)Math.Max(0, Array.LastIndexOf(files, name));
}
