namespace Game.Shell.Assets;

/// <summary>Lists each bundle's direct and indirect dependencies. Downloaded packs add their own lists.</summary>
public sealed class CustomAssetBundleManifest(Dictionary<string, string[]> shipped)
{
    readonly Dictionary<string, string[]> added = [];

    public string[] GetAllDependencies(string name) =>
        added.GetValueOrDefault(name) ?? shipped.GetValueOrDefault(name) ?? [];

    public void AddExternDependency(string name, string[] names) => added[name] = names;
}
