/*
 * Turns a row of the entity table into a template that builds the right view for it. For reads the
 * row once and keeps the template by its id. Build is handed to the template as its factory and
 * makes a new controller and figure each time it runs, so a view name that it does not know throws
 * there and not in the lookup.
 */
using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>The view of each row of the entity table: which controller plays which figure.</summary>
public static class ElementTemplates
{
    public const string PlainName = "QuestBlock";

    static readonly PerRun<Dictionary<int, Template>> templates = new(() => []);

    /// <summary>The node that the template makes is its own <see cref="ICubeAniController"/>.</summary>
    public static Template For(int cfgId)
    {
        // Kept by id and not by name, since rows that share a view name may differ in size and hit
        // points.
        if (templates.Value.TryGetValue(cfgId, out var template))
            return template;
        var cfg = Block.GetConfig(cfgId);
        // A row without a view name gets the plain cube.
        var name = string.IsNullOrEmpty(cfg.res_prefab) ? PlainName : cfg.res_prefab;
        return templates.Value[cfgId] = new(name, () => Build(name, cfg));
    }

    static BaseAniController Build(string name, BlockEntityCfg cfg)
    {
        // "QuestVine" becomes "vine", so the names of its clips start with "vine_".
        FigureView View(Figure figure) => new(BlocksAniTool.GetElementAniName(name), figure, cfg.hp);

        // The item passes its own name, "Item", and so keeps the capital letter that View would
        // have lowered.
        return name switch
        {
            PlainName => new BlockAniController(),
            "QuestItem" => new ItemAniController(new("Item", Things.Item(), cfg.hp)),
            "QuestIce" => new BlockCoverAniController(View(Things.Ice())),
            "QuestChickEgg" => new EliminateAniController(View(Things.Slab(cfg.sizeX, cfg.sizeY))),
            "QuestMagicHat" => new EliminateAniController(View(Creatures.Rabbit())),
            "QuestQuindle" => new EliminateAniController(View(Creatures.Ladybird())),
            "QuestSnails" => new EliminateAniController(View(Creatures.Koi())),
            "QuestHairball" => new EliminateAniController(View(Creatures.Frog())),
            "QuestShell" => new EliminateAniController(View(Creatures.Turtle())),
            "QuestLamp" => new EliminateAniController(View(Fixtures.Lantern())),
            "QuestGophers_Girl" => new GophersAniController(View(Creatures.Otter())),
            "QuestVine" => new SpreadAniController(View(Things.Moss())),
            "QuestBigJelly" => new ComboAniController(View(Creatures.Jelly(cfg.sizeX, cfg.sizeY))),
            "QuestBush" or "QuestBloom" => new StaticBlockAniController(View(Fixtures.Lotus()), BlockCollectNode.Lotus),
            "QuestHive" => new StaticBlockAniController(View(Fixtures.Hive()), BlockCollectNode.Honey),
            "QuestPearl" => new EternalShellController(View(Fixtures.Clam())),
            "QuestBoat" => new NeutralResController(View(Fixtures.Boat())),
            _ => throw new InvalidDataException($"Entity {cfg.id} names the view '{name}', which does not exist."),
        };
    }
}
