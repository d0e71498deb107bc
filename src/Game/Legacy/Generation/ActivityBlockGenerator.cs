using Game.BrickBoard.Generation;

namespace Game.Legacy.Generation;

/// <summary>The generator of event levels: its caller chooses the rate levels, and no set is deadly or blank.</summary>
public sealed class ActivityBlockGenerator(int capacity) : BaseBlockGenerator(capacity)
{
    /// <summary>The one piece that is never dealt while it is held.</summary>
    const int UnrepeatedPiece = 119;
    const int RuledOut = 10000;

    public override BlockGenerateResult Gen(BlockGenerateParam param)
    {
        var roll = App.Current.Random.NextSingle();
        var info = AtLevels(param.TypeRateLevel, param.BlockRateLevel);
        info.IsHappyMode = param.EmptyShare <= HappyRate;
        info.IsAhaMode = roll <= param.AhaRate && StateHandler.HasAny(PieceFilters.ClearsThree);
        return Deal(info, param);
    }

    protected override int GetRepeatWight(int id)
    {
        var penalty = base.GetRepeatWight(id);
        return id == UnrepeatedPiece && HeldPiece == id && penalty != 0 ? RuledOut : penalty;
    }
}
