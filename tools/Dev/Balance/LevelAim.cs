using Game.Board.Grid;
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules.Entities;

namespace Dev.Balance;

/// <summary>What a simulated player sees on the board of an event level. The default is a board of plain tiles.</summary>
/// <param name="Wanted">The cells whose hits bring the goal nearer.</param>
/// <param name="Lasting">The cells that stay filled when their line is cleared.</param>
readonly record struct LevelAim(UInt128 Wanted, UInt128 Lasting)
{
    /// <summary>A hit on a wanted cell is worth as much as this many cleared lines.</summary>
    const int HitPoints = 5;

    /// <summary>The rating of a wanted cell's line when it is nearly full.</summary>
    const float FullLineRating = 8;

    public static LevelAim Of(GameController game, out UInt128 filled)
    {
        filled = 0;
        var aim = new LevelAim();
        for (var x = 0; x < Bitboard.Side; x++)
        for (var y = 0; y < Bitboard.Side; y++)
        {
            if (game.BoardHandler.Board.GetBrick(x, y) is not { } brick)
                continue;
            var cell = Bitboard.Cell(y, x);
            filled |= cell;
            aim = new(aim.Wanted | (IsWanted(brick, game) ? cell : 0), aim.Lasting | (Lasts(brick) ? cell : 0));
        }
        return aim;
    }

    static bool IsWanted(Brick brick, GameController game) =>
        brick.Attach is SpreadBrickAttach
        || game.GameRecord.GameData.Collections.Exists(target =>
            target.Collected < target.NeedCount
            && (target.Id == brick.CollectId || target.Id == brick.Attach?.CollectId)
        );

    static bool Lasts(Brick brick) =>
        brick is not (NormalBrick or ShellBrick { IsLocked: false })
        || brick.Hp > 1
        || brick.Attach is { CollectId: 0 };

    public int PointsFor(UInt128 hit) => HitPoints * Bitboard.Count(hit & Wanted);

    /// <summary>Rates how full the lines through the wanted cells are.</summary>
    public float Nearness(UInt128 board)
    {
        var wanted = Wanted & board;
        if (wanted == 0)
            return 0;
        var rating = 0f;
        for (var i = 0; i < Bitboard.Side; i++)
            rating += RatingOf(Bitboard.Row(i)) + RatingOf(Bitboard.Column(i));
        return rating;

        float RatingOf(UInt128 line)
        {
            var share = (float)Bitboard.Count(board & line) / Bitboard.Side;
            return (wanted & line) == 0 ? 0 : FullLineRating * share * share;
        }
    }
}
