/*
 * Computes MD5 hashes as 32 lowercase hex digits; a file is hashed as a stream, not loaded whole
 * first.
 */
using System.Security.Cryptography;

namespace Game.Foundation.Tools;

public static class Md5Helper
{
    public static string GetMd5FromBytes(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    public static string GetMd5FromFile(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }
}
