namespace Game.Shell.Assets;

/// <summary>
/// Registers the functions that build templates in code, by path. Such a template loads like any other asset.
/// </summary>
public static class Templates
{
    static readonly PerRun<Dictionary<(string Bundle, string Name), Func<Node>>> builders = new(() => []);

    public static void Register(string path, Func<Node> build) => builders.Value[KeyOf(path)] = build;

    internal static bool AnyIn(string bundle) => builders.Value.Keys.Any(key => key.Bundle == bundle);

    internal static Func<Node>? Find(string bundle, string name) => builders.Value.GetValueOrDefault((bundle, name));

    internal static Func<Node>? Find(string path) => builders.Value.GetValueOrDefault(KeyOf(path));

    static (string, string) KeyOf(string path)
    {
        var uri = AssetUri.Of(path, Bundle.EDITOR_PREFAB_PATH);
        return (uri.AssetPath, uri.AssetName!);
    }
}
