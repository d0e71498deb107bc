using Game.Board.Generation;
using Game.Board.Solving;
using Game.Records;

namespace Game.Modes;

/// <summary>What a mode brings to its game: who deals from which tables, and where the game is kept.</summary>
sealed record ScoreGameSetup(
    BaseGameSessionInfo Session,
    BaseGameDataManager Save,
    BlockGenerateDataManager Tables,
    IReadOnlyList<BlockConfig> Pieces,
    Func<int, BlockStateHandler, BaseBlockGenerator> Dealer
);
