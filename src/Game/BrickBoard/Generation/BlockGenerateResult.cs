using Game.Board.Generation;

namespace Game.BrickBoard.Generation;

/// <param name="Type">One of the kinds in <see cref="BlockGenerateDefine"/>.</param>
/// <param name="FillRate">The filled share of the board.</param>
public readonly record struct BlockGenerateResult(int Type, int[] Result, float FillRate);
