using System.Security.Cryptography;
using System.Text;

namespace Server.Accounts;

/// <summary>The 128 random bits by which a device is recognised. The server keeps only their digest.</summary>
static class DeviceSecret
{
    const int Digits = 32;

    public static string Digest(string secret) =>
        secret.Length == Digits && secret.All(char.IsAsciiHexDigitLower)
            ? Convert.ToHexStringLower(SHA256.HashData(Encoding.ASCII.GetBytes(secret)))
            : throw Refusal.BadBody($"An identifier has {Digits} lower-case hexadecimal digits.");
}
