/*
 * Adapts the normal play HUD to hard mode. Scores go straight to the score widget, the entrance
 * and dash hooks are left empty, and the menu opens the hard settings. Cleared lines and new
 * records start their effects and sounds at once, with the combo table choosing what a clear of
 * three or more lines plays.
 */
using Game.Board.Grid;
using Game.Modes.Tray;
using Game.Platform.Haptics;
using Game.Props.Effects;

namespace Game.Modes.Hud;

/// <summary>
/// The HUD of a hard game. It shows the best score instead of period records and plays effects without queuing them.
/// </summary>
public sealed class BlockBoardHell(IReadOnlyList<SlotView> slots, HolderView holder, Node boardBg)
    : BlockBoardNormal(slots, holder, boardBg)
{
    /// <summary>Indexed by the number of cleared lines, starting at three.</summary>
    static readonly (CoolEffectType Effect, int Vibrations, GameAudioType Sound)[] combos =
    [
        (CoolEffectType.Combo3, 3, GameAudioType.AudioCombo3),
        (CoolEffectType.Combo4, 3, GameAudioType.AudioCombo4),
        (CoolEffectType.Combo5, 3, GameAudioType.AudioCombo5),
        (CoolEffectType.Combo6, 5, GameAudioType.AudioCombo6),
        (CoolEffectType.Combo7, 5, GameAudioType.AudioCombo7),
        (CoolEffectType.Combo8, 7, GameAudioType.AudioCombo8),
    ];

    protected override string InactiveName => BlockBoardUI.DIS_HELL_NAME;

    public override EGameMode GetGameMode() => EGameMode.Hell;

    public void SetRotateBtnClickable() => AllowRotateClicks();

    /// <summary>
    /// Takes the same path as later updates, with force set for the first display.
    /// </summary>
    protected override void InitScore(FillScore fillScore) => UpdateScore(fillScore, force: true);

    protected override void UpdateScore(FillScore fillScore, bool force)
    {
        ScoreWidget.UpdateCurScore(fillScore.CurScore, force);
        ScoreWidget.UpdateBestScore(fillScore.BestScore, force);
    }

    /// <summary>
    /// Registers nothing, so RemoveDashEvent has nothing to undo. Keep the two in step.
    /// </summary>
    protected override void AddDashEvent() { }

    protected override void RemoveDashEvent() { }

    protected override void PlayEntrance() { }

    public override void RestartEnterAnim() { }

    /// <summary>
    /// Music is checked at each click, so the menu follows the current state.
    /// </summary>
    protected override void OnClickMenuBtn() =>
        OpenMenu(AudioHelper.HasMusic() ? UIType.SettingHellMusic : UIType.SettingHell);

    public override void PlayNewRecordEffect()
    {
        BoardEffectManager.Instance.PlayEffect(CoolEffectType.BreakAllTimeRecord);
        AudioPlayer.PlayAudio(GameAudioType.AudioRecordBreaking);
    }

    public override void PlayClearEffect(int count, bool[] efx, bool[] efy)
    {
        // Stored before any return, so small clears are recorded as well.
        BlockBoardUI.LastClearCount = count;
        // One or two lines get sound only; the table, the board effect and the vibration begin at
        // three.
        if (count < 3)
        {
            if (count == 2)
                AudioPlayer.PlayAudio(GameAudioType.AudioCombo2);
            AudioPlayer.PlayAudio(GameAudioType.AudioCombo1);
            return;
        }
        // Three lines give index 0 and eight give index 5, the last. Ten lines would give 7, which
        // is capped at 5 and plays the Combo8 entry. A new entry must go at the end to keep index
        // and line count aligned.
        var (effect, vibrations, sound) = combos[Math.Min(count - 3, combos.Length - 1)];
        BoardEffectManager.Instance.PlayEffect(effect);
        Vibration.Instance.Vibrate(vibrations, this);
        AudioPlayer.PlayAudio(sound);
    }

    /// <summary>
    /// Nothing is left to play here, because PlayClearEffect has already started its effects.
    /// </summary>
    public override void OnFillEnd() { }
}
