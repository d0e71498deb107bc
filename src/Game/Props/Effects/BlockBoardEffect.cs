/*
 * Turns a move's cleared lines and broken records into sound, vibration and board effects.
 * PlayClearEffect starts the sound and vibration at once, while effects wait in a list until
 * OnFillEnd sorts it and runs PlayAll, which hands them to BoardEffectManager one by one. The
 * playing flag guards that list against additions and a second playback.
 */
using Game.Analytics.Experiments;
using Game.Board;
using Game.Platform.Haptics;

namespace Game.Props.Effects;

/// <summary>
/// Queues a move's combo and record effects and plays them in turn when the move ends. Effects added during playback
/// are dropped.
/// </summary>
public sealed class BlockBoardEffect : Component
{
    const float SecondsPerEffect = 2;

    readonly record struct ClearFeedback(CoolEffectType Effect, int Vibrations, GameAudioType Sound);

    /// <summary>Indexed by the number of cleared lines, starting at two.</summary>
    static readonly ClearFeedback[] feedbackByLines =
    [
        new(CoolEffectType.None, 0, GameAudioType.AudioCombo2),
        new(CoolEffectType.Combo3, 3, GameAudioType.AudioCombo3),
        new(CoolEffectType.Combo4, 3, GameAudioType.AudioCombo4),
        new(CoolEffectType.Combo5, 3, GameAudioType.AudioCombo5),
        new(CoolEffectType.Combo6, 5, GameAudioType.AudioCombo6),
        new(CoolEffectType.None, 0, GameAudioType.AudioCombo7),
        new(CoolEffectType.None, 0, GameAudioType.AudioCombo8),
    ];

    readonly List<CoolEffectType> waiting = new(4);
    bool playing;

    public void PlayClearEffect(int len)
    {
        // Index 0 stands for two lines, so len 4 reads entry 2: Combo4 with 3 vibrations. With
        // seven entries, 2 to 8 is in range, and any other len gets only AudioCombo1.
        var feedback =
            len >= 2 && len < feedbackByLines.Length + 2
                ? feedbackByLines[len - 2]
                : new(CoolEffectType.None, 0, GameAudioType.AudioCombo1);
        if (feedback.Effect != CoolEffectType.None)
            AddForWaitingToPlayEffectListByCoolEffectType(feedback.Effect);
        if (feedback.Vibrations > 0)
            Vibration.Instance.Vibrate(feedback.Vibrations, this);
        AudioPlayer.PlayAudio(feedback.Sound);
    }

    public void PlayNewRecordEffect() =>
        AddForWaitingToPlayEffectListByCoolEffectType(
            GameABTest.IsDashTest() ? CoolEffectType.BreakAllTimeRecord : CoolEffectType.BreakRecord
        );

    /// <summary>
    /// Keeps the distance from Week, so both enums must list these periods in the same order. Types
    /// before Week map to None.
    /// </summary>
    public void AddForWaitingToPlayEffectListByDashType(DashType type) =>
        AddForWaitingToPlayEffectListByCoolEffectType(
            type >= DashType.Week ? type - DashType.Week + CoolEffectType.BreakWeekRecord : CoolEffectType.None
        );

    public void AddForWaitingToPlayEffectListByCoolEffectType(CoolEffectType type)
    {
        // Adding while PlayAll enumerates the list would make its foreach throw.
        if (!playing)
            waiting.Add(type);
    }

    public void OnFillEnd()
    {
        if (playing || waiting.Count == 0)
            return;
        // Sorts by enum value, so a Combo5 queued after BreakRecord still plays before it.
        waiting.Sort();
        Run(PlayAll());
    }

    IEnumerator<Wait> PlayAll()
    {
        playing = true;
        try
        {
            foreach (var effect in waiting)
            {
                BoardEffectManager.Instance.PlayEffect(effect);
                AudioPlayer.PlayAudio(GameAudioType.AudioRecordBreaking);
                yield return Wait.Seconds(SecondsPerEffect);
            }
        }
        finally
        {
            // Runs even if an effect throws; otherwise playing would stay true and later effects
            // would be refused.
            waiting.Clear();
            playing = false;
        }
    }
}
