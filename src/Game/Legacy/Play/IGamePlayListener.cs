using Game.BrickBoard.Generation;
using Game.Legacy.Grid;

namespace Game.Legacy.Play;

/// <summary>What a screen hears from a <see cref="GamePlay"/>.</summary>
public interface IGamePlayListener
{
    void OnStartFill() { }
    void OnFillFail() { }
    void OnFillToHolder() { }
    void OnFillToBoard(FillData fillData) { }

    /// <param name="result">The set that was dealt for the next round.</param>
    void OnRoundEnd(BlockGenerateResult result) { }

    /// <summary>No flow calls it.</summary>
    void OnGameFail() { }

    /// <summary>No flow calls it.</summary>
    void OnGameSuccess() { }
}
