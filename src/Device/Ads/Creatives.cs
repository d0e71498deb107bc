/*
 * Supplies the made-up ads in a fixed rotation, joining a picture from the placeholder bundle with
 * a title and text from the terms. Each picture is read when its turn first comes and then kept.
 */
namespace Device.Ads;

/// <summary>What an ad shows. The picture is null if it could not be read.</summary>
sealed record Creative(Sprite? Picture, string Title, string Text);

/// <summary>Hands out the placeholder ads in turn.</summary>
sealed class Creatives
{
    const string BundlePath = "gameresources/placeholders.ab";

    static readonly IReadOnlyList<string> names = ["boat-trip", "lantern-fair", "tea-house"];

    readonly Dictionary<string, Sprite?> pictures = [];
    /// <summary>
    /// Counts the ads handed out; its remainder by the number of names picks the next.
    /// </summary>
    int shown;

    public Creative Next()
    {
        var name = names[shown++ % names.Count];
        // A failed read is remembered as null too, so it is logged once and not tried again. The
        // sprite is reused in later turns and must outlive the ad that shows it.
        if (!pictures.TryGetValue(name, out var picture))
            pictures[name] = picture = ReadPicture($"ad-{name}.png");
        // The name boat-trip leads to the terms device_ad_boat_trip and device_ad_boat_trip_desc.
        var term = "device_ad_" + name.Replace('-', '_');
        return new(picture, App.Current.Terms[term], App.Current.Terms[term + "_desc"]);
    }

    static Sprite? ReadPicture(string file)
    {
        try
        {
            using var bundle = new BundleFile(Path.Combine(App.Current.Setup.ContentFolder, BundlePath));
            // A picture that cannot be decoded is turned into an exception, so that it ends in the
            // same warning as an unreadable file.
            return Sprite.FromPng(bundle.ReadPicture(file)) ?? throw new InvalidDataException("No picture");
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            App.Current.Log.Warn($"[Ads] {file} could not be read: {e.Message}");
            return null;
        }
    }
}
