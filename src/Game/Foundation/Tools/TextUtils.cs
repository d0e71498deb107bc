using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Game.Foundation.Tools;

public static partial class TextUtils
{
    const string Alphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";

    [GeneratedRegex(@"^\S+@\S+\.\S+\z")]
    private static partial Regex MailRegex { get; }

    public static bool IsValidEmail(string text) => MailRegex.IsMatch(text);

    /// <summary>
    /// Uses the cryptographic generator, not the game's seeded one, so the result can serve as a secret.
    /// </summary>
    public static string GenerateRandomString(int length) => RandomNumberGenerator.GetString(Alphabet, length);

    public static string GenerateSHA256NonceFromRawNonce(string nonce) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(nonce)));
}
