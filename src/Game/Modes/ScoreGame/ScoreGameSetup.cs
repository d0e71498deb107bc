using Game.Board.Generation;
using Game.Board.Solving;
using Game.Records;

namespace Game.Modes.ScoreGame;

/// <summary>The values, tables and save that set one mode's game apart from the other's.</summary>
/// <param name="ScreenName">What analytics call the mode's play page.</param>
/// <param name="CreateGenerator">Makes the piece generator from the number of slots and the solver.</param>
sealed record ScoreGameSetup(
    EGameMode Mode,
    UIType Page,
    string ScreenName,
    BaseGameSessionInfo Session,
    BaseGameDataManager Save,
    BlockGenerateDataManager Tables,
    IReadOnlyList<BlockConfig> Pieces,
    Func<int, BlockStateHandler, BaseBlockGenerator> CreateGenerator
);
