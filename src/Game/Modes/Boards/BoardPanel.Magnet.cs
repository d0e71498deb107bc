/*
 * Plays the magnet's fall as a routine in which clearEffectImage draws the tiles in place of the
 * hidden board image. The first step drops them; a second, only if rows were filled, clears those
 * rows and drops the tiles above. The board image must hold the final grid when it returns, after
 * .2 or .4 seconds.
 */
using Game.Board.Grid;
using Game.Props.Effects;

namespace Game.Modes.Boards;

public sealed partial class BoardPanel
{
    const float FallSeconds = .2f;

    /// <summary>The board may show the end of it at once: it is not seen until all has fallen.</summary>
    public void PlayFallEffect(MagnetResult result) => Run(FallEffect(result));

    IEnumerator<Wait> FallEffect(MagnetResult result)
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockDrop);
        SetBoardImageEnable(false);
        clearEffectImage.PlayMagnetFallEffect(result);
        ShowMagnet();
        yield return Wait.Seconds(FallSeconds);

        if (result.ClearRows.Count > 0)
        {
            // Column -.5 is the row's left edge, so the flat rectangle spans the board.
            foreach (var row in result.ClearRows)
                sparkles.Burst(CellsPerSide, new Rect(PlaceOf(row, -.5f), new(Size.X, 0)));
            clearEffectImage.PlayFallEffect(result);
            this.Shake(new(6, 6), .15f, times: 4);
            yield return Wait.Seconds(FallSeconds);
        }
        clearEffectImage.StopAllAnimations();
        SetBoardImageEnable(true);
        BoardEffectManager.Instance.PlayEffect(CoolEffectType.Amazing);
        AudioPlayer.PlayAudio(GameAudioType.AudioMagnetic);
    }

    /// <summary>It comes up below the board and pulls.</summary>
    void ShowMagnet()
    {
        var magnet = effects.Add(
            new Image(Sprites.Magnet)
            {
                Size = Sprites.Magnet.Size * 2,
                Rotation = -16,
                BlocksPointer = false,
                Position = PlaceOf(CellsPerSide + 1, (CellsPerSide - 1) / 2f),
            }
        );
        magnet.MoveTo(PlaceOf(CellsPerSide, (CellsPerSide - 1) / 2f), FallSeconds, Ease.OutBack);
        // Waits .4 seconds, enough for both falls, so the magnet goes at .6, after the routine has
        // ended.
        magnet.FadeTo(0, FallSeconds, Ease.InQuad).After(2 * FallSeconds).Then(magnet.Destroy);
    }
}
