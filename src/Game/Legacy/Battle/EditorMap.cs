using Game.BrickBoard.Rules;

namespace Game.Legacy.Battle;

/// <summary>The file of a battle's map.</summary>
public sealed class EditorMap
{
    public string id = "";
    public LevelMapCfg? map;
}
