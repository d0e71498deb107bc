using System.Text.Json;

namespace Game.Events.Packs;

/// <summary>What a pack says that it holds.</summary>
public sealed class ActivityResManifest : ICheckedRecord
{
    // Far more than a pack needs. Bundles are loaded one inside the other, and a long text takes minutes to lay out.
    const int MaxDependencies = 1000;
    const int MaxTextLength = 5000;

    /// <summary>The length of each file, by its path in the pack.</summary>
    public Dictionary<string, long> Files = [];

    /// <summary>The bundles that each bundle needs.</summary>
    public Dictionary<string, string[]> Deps = [];
    public List<TermData> Terms = [];

    public bool IsValid() =>
        Deps.Values.Sum(static needs => needs.Length) <= MaxDependencies
        && Terms.SelectMany(static term => term.Languages).All(static text => text.Length <= MaxTextLength);

    /// <summary>Returns null unless the folder holds a manifest that lists bundles, and all of those undamaged.</summary>
    public static ActivityResManifest? OfCompletePack(string folder)
    {
        var path = Path.Combine(folder, ActivityResPath.ResManifestFile);
        if (!File.Exists(path))
            return null;
        try
        {
            var manifest = Json.ReadSaved<ActivityResManifest>(File.ReadAllBytes(path));
            var files = manifest.Files.Keys;
            if (files.FirstOrDefault(file => !BundleFile.IsSound(SafePath.Resolve(folder, file))) is { } damaged)
            {
                App.Current.Log.Warn($"[Activity] {damaged} of {folder} is missing or damaged.");
                return null;
            }
            return files.Count > 0 ? manifest : null;
        }
        catch (JsonException e)
        {
            App.Current.Log.Warn($"[Activity] {path} could not be read: {e.Message}");
            return null;
        }
    }
}

/// <summary>A text that comes with a pack.</summary>
public sealed class TermData
{
    public string Term = "";

    /// <summary>0 for a text, the only kind in use.</summary>
    public int TermType;
    public string Description = "";

    /// <summary>The translations, in the order of the app's languages.</summary>
    public List<string> Languages = [];
    public List<int> Flags = [];
}
