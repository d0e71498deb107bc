using Game.Board.Generation;
using Game.BrickBoard.Generation;
using Game.BrickBoard.Rules;

namespace Game.Legacy.Generation;

/// <summary>The state of one set while it is drawn.</summary>
public class GenInfo
{
    /// <summary>The number of pieces drawn so far; the fallback piece does not count.</summary>
    public int Step;

    /// <summary>The number of cells in the pieces drawn so far.</summary>
    public int TotalBlock;
    public bool IsHappyMode;
    public bool IsAhaMode;
    public bool IsDie;
    public bool IsBlank;

    /// <summary>The rate level of the sizes, for each step.</summary>
    public required int[] TypeRateLevel;

    /// <summary>The rate level of the pieces, for each step.</summary>
    public required int[] BlockRateLevel;

    public int GetTypeRateLevel() => TypeRateLevel[Step];

    public int GetBlockRateLevel() => BlockRateLevel[Step];

    /// <summary>The third piece must bring the set's cell total into the allowed range.</summary>
    public bool AllowsSize(int value) => Step < 2 || GenerationRules.IsCellTotalInRange(TotalBlock + value);

    /// <summary>Sets the four mode flags. One roll serves all their chances.</summary>
    public void RollModes(ScoreRulesConfig rule, IBlockStateHandler fits, float empty, float happyRate, float blankRate)
    {
        var roll = App.Current.Random.NextSingle();
        IsHappyMode = empty <= happyRate;
        IsDie = roll <= rule.die_mode_rate && fits.HasAny(PieceFilters.FitsNowhere);
        IsAhaMode = roll <= rule.aha_rate && fits.HasAny(PieceFilters.ClearsThree);
        IsBlank = 1 - empty <= blankRate && roll <= rule.blank_mode_rate;
    }
}
