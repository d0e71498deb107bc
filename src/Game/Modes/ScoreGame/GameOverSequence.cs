using Game.Board.Pieces;
using Game.Modes.Boards;
using Game.Modes.Revival;

namespace Game.Modes.ScoreGame;

/// <summary>
/// Runs from the last move to the result: it waits for celebrations, offers a revival if one is allowed, and then
/// calls either <paramref name="revive"/> or <paramref name="finish"/>, once.
/// </summary>
sealed class GameOverSequence(BlockSlotDataManager slots, Func<bool> canRevive, Action revive, Action finish)
{
    const float RevivalDelay = 1.5f;

    enum Stage
    {
        Idle,
        Undecided,
        Finished,
    }

    Stage stage;
    Routine? routine;

    /// <summary>
    /// True from <see cref="TryBegin"/> until <see cref="TryCancel"/>, also behind the result screen.
    /// </summary>
    public bool IsActive => stage != Stage.Idle;

    static bool IsHomeOpen => UIManager.Instance.IsUIOpened(UIType.HomePage);

    /// <summary>Returns false when this game is already ending.</summary>
    public bool TryBegin()
    {
        if (IsActive)
            return false;
        stage = Stage.Undecided;
        return true;
    }

    /// <param name="animation">Plays after the celebrations and before the revival or the result.</param>
    public void Play(ScoreBoardView view, IEnumerable<Wait> animation) =>
        routine = view.Run(FailedExecutor(view, animation));

    /// <summary>Drops the remaining steps. Returns false when the game was not ending.</summary>
    public bool TryCancel()
    {
        if (!IsActive)
            return false;
        routine?.Stop();
        routine = null;
        stage = Stage.Idle;
        return true;
    }

    IEnumerator<Wait> FailedExecutor(ScoreBoardView view, IEnumerable<Wait> animation)
    {
        while (view.IsCelebrating)
            yield return Wait.Frame;
        foreach (var wait in animation)
            yield return wait;
        if (canRevive())
        {
            // The home page covers the game after a launch, and whenever the player has gone back to it.
            do
            {
                yield return Wait.Until(static () => !IsHomeOpen);
                yield return Wait.Seconds(RevivalDelay);
            } while (IsHomeOpen);
            OfferRevival();
        }
        else
            Finish();
    }

    void OfferRevival()
    {
        var pieces = new List<BlockConfig>(4);
        foreach (var slot in slots.Slots)
            if (!slot.IsEmpty && Config<NormalBlockConfig>.Instance.GetData(slot.BlockId) is { } piece)
                pieces.Add(piece);
        var args = new RevivalUIArgs(pieces, Revive, Finish);
        UIManager.Instance.Show(UIType.Revival, args, audioType: GameAudioType.AudioDlgShow);
        // If the dialog failed to open, neither callback would ever run.
        if (!UIManager.Instance.IsUIOpened(UIType.Revival))
            Finish();
    }

    void Revive()
    {
        if (stage == Stage.Undecided)
            revive();
    }

    void Finish()
    {
        if (stage != Stage.Undecided)
            return;
        stage = Stage.Finished;
        finish();
    }
}
