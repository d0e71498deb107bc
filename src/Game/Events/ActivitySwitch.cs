using Game.Events.Manifest;
using Game.Events.Packs;

namespace Game.Events;

public enum EActivityType
{
    /// <summary>A path of levels with rewards.</summary>
    Climbing = 0,

    /// <summary>A garden with crops.</summary>
    Plating = 1,
}

/// <summary>One event as the manifest describes it. Times are milliseconds since the epoch.</summary>
public sealed class ActivitySwitch
{
    public int Id;
    public string Name = "";
    public EActivityType Type;
    public long StartTime;
    public long EndTime;

    /// <summary>The address of the pack's archive.</summary>
    public string ZipPath = "";

    /// <summary>Whether the pack in use is built into the app.</summary>
    public bool LocalRes;
    public int ResourceVersion;
    public EUpdatePolicy UpdatePolicy;

    /// <summary>The event that this one replaces; 0 for none.</summary>
    public int OverrideId;
    public EOverrideType OverrideType;
    public EImportType OverrideProgressImportType;
    public EImportType OverrideMedalImportType;

    /// <summary>The earlier event whose data this one takes over; 0 for none.</summary>
    public int UpgradeId;
    public EImportType UpgradeProgressImportType;
    public EImportType UpgradeMedalImportType;

    /// <summary>What the path of each of the pack's resources begins with.</summary>
    public string ResRoot =>
        LocalRes ? ActivityResPath.GetStreamingResRoot(Id) : ActivityResPath.GetPersistentBundleRoot(Id);

    /// <summary>The folder in which the pack's bundles are looked for; null for a built-in pack.</summary>
    public string? Variant => LocalRes ? null : ActivityResPath.PersistentActivityRoot;

    /// <summary>A picture of the pack, such as "Texture/Scenery/pine".</summary>
    public Sprite? LoadSprite(string path) => ActivityHelper.LoadSprite(ResRoot + path, Variant);

    /// <summary>Instantiates a template of the pack, such as "Prefabs/LevelPage".</summary>
    public Node? Create(string path, Node parent) => ActivityHelper.CreateGameObject(ResRoot + path, Variant, parent);
}
