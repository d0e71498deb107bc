namespace Game.Foundation.Config.Tables;

/// <summary>A kind of brick, or of item that sits on a brick.</summary>
[ConfigBin]
public sealed class BlockEntityCfg : TableVO
{
    /// <summary>1 for a brick, 2 for an attachment on a brick, 3 for an attachment on a cell.</summary>
    public required int block_type;

    /// <summary>Selects the class that implements its behaviour.</summary>
    public required int logic_id;

    /// <summary>The level target that collecting it counts towards; 0 for none.</summary>
    public required int target_id;
    public required int hp;
    public required int sizeX;
    public required int sizeY;

    /// <summary>At the end of a round: 1 jumps, 2 wriggles, anything else stays.</summary>
    public required int move;

    /// <summary>The template of its view. Without "Quest" and in lower case, it prefixes clips and sounds.</summary>
    public required string res_prefab;

    /// <summary>What it looks like, for level authors.</summary>
    public required string res_editor;
}

/// <summary>A board that the debug console can lay out.</summary>
[ConfigBin]
public sealed class CustomBoardConfigData : Packable
{
    public required List<bool> Gird;
    public required int S1;
    public required int S2;
    public required int S3;
    public required int Holder;
}

public static class CustomBoardConfig
{
    static readonly PerRun<List<CustomBoardConfigData>> list = new(() => []);

    public static List<CustomBoardConfigData> List => list.Value;

    public static void Create() => List.Clear();
}
