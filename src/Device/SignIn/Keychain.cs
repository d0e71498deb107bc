using System.Security.Cryptography;
using System.Text;

namespace Device.SignIn;

/// <summary>
/// Keeps the device's secrets encrypted, under a key that only the files' owner can read. Each server has entries of its
/// own, so none is ever sent what another has issued.
/// </summary>
public sealed class Keychain : Manager<Keychain>
{
    const string KeyFile = "device/keychain.key";
    const int KeyBytes = 32;
    const int NonceBytes = 12;
    const int TagBytes = 16;

    byte[]? key;

    byte[] Key => key ??= ReadOrMakeKey();
    string KeyPath => App.Files.PathOf(KeyFile);
    string CopyPath => KeyPath + ".bak";

    /// <summary>128 random bits as hexadecimal digits.</summary>
    public static string NewSecret() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    /// <summary>Returns null for an entry that is missing or damaged.</summary>
    public string? Get(string name)
    {
        if (App.DevicePrefs.GetText(EntryOf(name)) is not { Length: > 0 } entry)
            return null;
        if ((Open(entry, Key) ?? OpenWithCopy(entry)) is { } secret)
            return secret;
        App.Log.Warn($"[Keychain] The entry {name} cannot be read and is dropped.");
        Set(name, null);
        return null;
    }

    static string? Open(string entry, byte[] key)
    {
        try
        {
            var box = Convert.FromBase64String(entry).AsSpan();
            var plain = new byte[Math.Max(0, box.Length - NonceBytes - TagBytes)];
            using var cipher = new AesGcm(key, TagBytes);
            cipher.Decrypt(box[..NonceBytes], box[NonceBytes..^TagBytes], box[^TagBytes..], plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception e) when (e is FormatException or ArgumentException or CryptographicException)
        {
            return null;
        }
    }

    /// <summary>One wrong bit in the key closes every entry. If its copy opens this one, it takes the key's place.</summary>
    string? OpenWithCopy(string entry)
    {
        string? secret = null;
        try
        {
            var copy = App.Files.ReadWhenFree(CopyPath);
            secret = Open(entry, copy);
            if (secret != null)
                Write(KeyPath, key = copy);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Log.Warn($"[Keychain] The key cannot be repaired: {e.Message}");
        }
        return secret;
    }

    public void Set(string name, string? secret)
    {
        if (secret == null)
        {
            App.DevicePrefs.Delete(EntryOf(name));
            return;
        }
        var plain = Encoding.UTF8.GetBytes(secret);
        var box = new byte[NonceBytes + plain.Length + TagBytes].AsSpan();
        RandomNumberGenerator.Fill(box[..NonceBytes]);
        using var cipher = new AesGcm(Key, TagBytes);
        cipher.Encrypt(box[..NonceBytes], plain, box[NonceBytes..^TagBytes], box[^TagBytes..]);
        App.DevicePrefs.SetText(EntryOf(name), Convert.ToBase64String(box));
    }

    // The setting, not the network's address: the game's own server may have to change its port.
    string EntryOf(string name) => $"keychain:{name}@{App.Settings.Server.Address.TrimEnd('/')}";

    // Two files, because without the key the player is signed out and stands on the leaderboard a second time.
    byte[] ReadOrMakeKey()
    {
        string[] copies = [KeyPath, CopyPath];
        var whole = Array.FindAll(copies, static copy => new FileInfo(copy) is { Exists: true, Length: KeyBytes });
        var secret = RandomNumberGenerator.GetBytes(KeyBytes);
        try
        {
            if (whole is [var readable, ..])
                secret = App.Files.ReadWhenFree(readable);
            foreach (var copy in copies.Except(whole))
                Write(copy, secret);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Log.Warn($"[Keychain] The key cannot be kept, so secrets may last for this run only: {e.Message}");
        }
        return secret;
    }

    // The file store would make the file readable for everybody.
    static void Write(string path, byte[] secret)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(path, options);
        file.Write(secret);
        file.Flush(flushToDisk: true);
    }
}
