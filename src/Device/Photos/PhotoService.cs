/*
 * Lets the game pick a picture and replies with JSON sent to its receiver. Choose opens the
 * dialog, the choice is posted to Answer, and Answer builds the reply, going through Copy when
 * there is a path. The game has to call init before it chooses, as Copy writes to the folder given
 * there.
 */
using System.Security.Cryptography;
using System.Text.Json;
using Device.Kit;
using Engine.Platform;

namespace Device.Photos;

/// <summary>
/// The photo picker. It copies the chosen picture into the game's cache folder, under a name that tells nothing of the
/// original. Refusing, it has no file dialog.
/// </summary>
public sealed class PhotoService : DeviceService<PhotoService>
{
    const int MaxMegabytes = 8;
    const long MaxPixels = 50_000_000;

    string cacheFolder = "";
    bool choosing;
    PlainBanner? notice;

    sealed record Reply(bool Success, string? Error, string? FilePath);

    protected override void OnWake() =>
        App.Phone.Add(
            new("com.harvolt.engine.feedback.PhotoHelper")
            {
                ["init"] = void (bool debug, string folder) => cacheFolder = folder,
                ["chooseSysGallery"] = Choose,
            }
        );

    void Choose()
    {
        if (choosing)
            return;
        // Further requests are dropped without a reply until Answer clears this.
        choosing = true;
        if (Responder.Refuses)
            Answer(FileChoice.NoDialog);
        else
            App.Phone.ChoosePicture(choice => App.Post(() => Answer(choice)));
    }

    void Answer(FileChoice choice)
    {
        choosing = false;
        // The order of the cases counts: a dialog that never opened has no path either, and would
        // otherwise pass for a cancelled one.
        var reply = choice switch
        {
            { DialogOpened: false } => Fail("no file dialog", App.Terms["device_photo_no_dialog"]),
            { Path: not { Length: > 0 } } => new(false, "cancelled", null),
            _ => Copy(choice.Path) is { } copy
                ? new(true, null, copy)
                : Fail("unusable file", string.Format(App.Terms["device_photo_unusable"], MaxMegabytes)),
        };
        Responder.Send("PhotoProvideGo", "OnPhotoSelected", JsonSerializer.Serialize(reply));
    }

    Reply Fail(string error, string message)
    {
        // Takes down the previous notice, so that repeated failures do not pile up.
        notice?.Destroy();
        notice = App.SystemLayer.Add(new PlainBanner(message));
        return new(false, error, null);
    }

    string? Copy(string original)
    {
        try
        {
            using var file = File.OpenRead(original);
            // CanSeek comes first because Length throws on a stream that cannot seek. The limit is
            // 8 << 20 = 8,388,608 bytes, and a file of exactly that size passes.
            if (!file.CanSeek || file.Length is 0 or > MaxMegabytes << 20)
                return null;
            var bytes = new byte[file.Length];
            file.ReadExactly(bytes);
            // The content decides the extension, so a text file named .png is turned down.
            if (ExtensionOf(bytes) is not { } extension)
                return null;
            var copy = Path.Combine(cacheFolder, RandomNumberGenerator.GetHexString(32, lowercase: true) + extension);
            Directory.CreateDirectory(cacheFolder);
            File.WriteAllBytes(copy, bytes);
            return copy;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Log.Warn($"[Photos] The picture could not be copied: {e.Message}");
            return null;
        }
    }

    /// <summary>Returns null unless the bytes are a PNG or a JPEG that fits into memory.</summary>
    static string? ExtensionOf(byte[] bytes)
    {
        using var encoded = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(encoded);
        // The cast avoids int overflow: 50,000 x 50,000 is 2.5 billion. The size is known from the
        // header, before any pixels are decoded.
        if (codec == null || (long)codec.Info.Width * codec.Info.Height > MaxPixels)
            return null;
        return codec.EncodedFormat switch
        {
            SKEncodedImageFormat.Png => ".png",
            SKEncodedImageFormat.Jpeg => ".jpg",
            _ => null,
        };
    }
}
