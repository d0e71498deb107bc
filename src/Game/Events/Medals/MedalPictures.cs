using Game.Events.Packs;
using Game.Shell.Assets;

namespace Game.Events.Medals;

/// <summary>Finds a medal's picture in the app, in its event's pack, or in the copy that outlives the pack.</summary>
static class MedalPictures
{
    const int FallbackMedal = 2;

    public static string CopyPath(int activityId) => $"{ActivityResPath.PersistentMedalPath}medal_{activityId}.ab";

    public static Sprite Load(int activityId, int medalId)
    {
        var picture =
            FromApp(medalId)
            ?? FromPack(activityId, medalId)
            ?? FromCopy(activityId, medalId)
            ?? ForTestMedal(activityId, medalId);
        if (picture != null)
            return picture;
        ActivityHelper.Error($"LoadMedalSpriteFailed:{activityId} - {medalId}");
        return FromApp(FallbackMedal)!;
    }

    static Sprite? FromApp(int medalId) =>
        ResourceManager.Instance.LoadSpriteFromBundleSync($"Atlas/Activity/Medal/Medal_{medalId}");

    static Sprite? FromPack(int activityId, int medalId)
    {
        var path = $"Texture/Medal/Medal_{medalId}";
        var builtIn = ActivityManager.Instance.HasLocalRes(activityId)
            ? ActivityHelper.LoadSprite(ActivityResPath.GetStreamingResRoot(activityId) + path, variant: null)
            : null;
        return builtIn
            ?? FromFolder(
                ActivityResPath.PersistentActivityRoot,
                ActivityResPath.GetPersistentBundleRoot(activityId) + path
            );
    }

    static Sprite? FromCopy(int activityId, int medalId) =>
        FromFolder(ActivityResPath.PersistentMedalPath, $"medal_{activityId}/medal_{medalId}");

    /// <summary>The medals of <see cref="MedalManager.DebugAddMedal"/> come with no pack, and borrow the app's.</summary>
    static Sprite? ForTestMedal(int activityId, int medalId)
    {
        const int Totems = ActivityDefines.Reward_Totem11 - ActivityDefines.Reward_Totem1 + 1;
        var isTestMedal = activityId is >= 20100001 and <= 20100004 && medalId is >= 88 and <= 103;
        return isTestMedal ? FromApp(ActivityDefines.Reward_Totem1 + medalId % Totems) : null;
    }

    // Asking for a bundle that is not there yet would be remembered as a failure.
    static Sprite? FromFolder(string folder, string path) =>
        File.Exists(folder + AssetUri.Of(path, "").AssetPath) ? ActivityHelper.LoadSprite(path, folder) : null;

    /// <summary>A kill leaves the old copy or the new one, never half of it.</summary>
    public static void Copy(int activityId, string bundle)
    {
        var copy = CopyPath(activityId);
        try
        {
            Directory.CreateDirectory(ActivityResPath.PersistentMedalPath);
            // File.Copy also copies the file's mode, and fails on a drive that has none.
            File.WriteAllBytes(copy + ".new", File.ReadAllBytes(bundle));
            File.Move(copy + ".new", copy, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Current.Log.Warn($"[Activity] The medals of {activityId} could not be copied: {e.Message}");
        }
    }
}
