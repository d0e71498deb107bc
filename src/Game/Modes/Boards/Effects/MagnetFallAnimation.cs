/*
 * Plays the magnet as a routine of timed steps, with the effect tiles standing in for the hidden
 * board image. The tiles fall first; if rows were filled, they clear while the tiles above fall a
 * second time. At the end the effects stop and the board image returns.
 */
using Game.Board.Grid;
using Game.Modes.Boards.Clearing;
using Game.Props.Effects;

namespace Game.Modes.Boards.Effects;

/// <summary>Animates a use of the magnet: the tiles fall, full rows clear, and the rest falls again.</summary>
sealed class MagnetFallAnimation(BoardPanel panel, ClearEffectImage tiles, Particles sparkles, Node effects)
{
    const int CellsPerSide = BoardImage.CellsPerSide;
    const float FallSeconds = .2f;

    public IEnumerator<Wait> Play(MagnetResult result)
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockDrop);
        panel.SetBoardImageEnable(false);
        tiles.SetFallEffectDuration(FallSeconds);
        tiles.SetFallEffectEase(Ease.InQuad);
        tiles.PlayMagnetFallEffect(result);
        ShowMagnetBelowBoard();
        yield return Wait.Seconds(FallSeconds);

        if (result.ClearRows.Count > 0)
        {
            foreach (var row in result.ClearRows)
                PlayChips(row);
            tiles.SetFallEffectEase(Ease.Linear);
            tiles.PlayFallEffect(result);
            panel.Shake(new(6, 6), .15f, times: 4);
            yield return Wait.Seconds(FallSeconds);
        }
        // The effect blocks must be gone before the board image shows again, or tiles would be
        // drawn twice.
        tiles.StopAllAnimations();
        panel.SetBoardImageEnable(true);
        BoardEffectManager.Instance.PlayEffect(CoolEffectType.Amazing);
        AudioPlayer.PlayAudio(GameAudioType.AudioMagnetic);
    }

    /// <summary>
    /// Column -.5 is the left edge of the first cell, so the chips start along the whole width of
    /// the row.
    /// </summary>
    public void PlayChips(int row) =>
        sparkles.Burst(CellsPerSide, new Rect(BoardPanel.CellPosition(row, -.5f), new(panel.Size.X, 0)));

    void ShowMagnetBelowBoard()
    {
        const float CenterColumn = (CellsPerSide - 1) / 2f;
        var magnet = new Image(Sprites.Magnet)
        {
            Size = Sprites.Magnet.Size * 2,
            Rotation = -16,
            BlocksPointer = false,
            Position = BoardPanel.CellPosition(CellsPerSide + 1, CenterColumn),
        };
        effects.Add(magnet);
        magnet.MoveTo(BoardPanel.CellPosition(CellsPerSide, CenterColumn), FallSeconds, Ease.OutBack);
        // The fade waits .4 seconds and lasts .2, so the magnet is destroyed after about .6
        // seconds.
        magnet.FadeTo(0, FallSeconds, Ease.InQuad).After(2 * FallSeconds).Then(magnet.Destroy);
    }
}
