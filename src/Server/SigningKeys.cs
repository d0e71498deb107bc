using System.Security.Cryptography;

namespace Server;

/// <summary>The server's secret keys, one for each purpose. A key is made at its first use and kept.</summary>
public sealed class SigningKeys(ServerOptions options)
{
    const int KeyBytes = 32;

    readonly Dictionary<string, byte[]> keys = [];

    public byte[] For(string purpose)
    {
        lock (keys)
            return keys.TryGetValue(purpose, out var key) ? key : keys[purpose] = ReadOrMake(purpose);
    }

    byte[] ReadOrMake(string purpose)
    {
        var path = Path.Combine(options.Folder, "keys", purpose + ".key");
        if (new FileInfo(path) is not { Exists: true, Length: KeyBytes })
            PrivateFiles.Write(path, RandomNumberGenerator.GetBytes(KeyBytes));
        return File.ReadAllBytes(path);
    }
}
