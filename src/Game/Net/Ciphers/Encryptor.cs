using System.Security.Cryptography;
using System.Text;

namespace Cellora.Net;

/// <summary>
/// The form in which our small services expect a query and give their answer. It pads characters, not bytes, and fills up with
/// zeros. The key ships with the game and is its own IV, so this keeps no secret: https does. Nothing is answered after a
/// failure.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class Encryptor
{
    const int Block = 16;

    [NonTryCatchable]
    static byte[] Key => Encoding.UTF8.GetBytes(PlatformContext.ConfigurationTable.request_key) is { Length: Block } key
        ? key
        : throw new InvalidOperationException("The setting request_key needs 16 characters.");

    public static string? Encrypt(string text) => Encrypt(text, Key, Key);

    public static string? Decrypt(string base64) => Decrypt(base64, Key, Key);

    public static string? Encrypt(string text, byte[] key, byte[] iv) =>
        PKCS7_Pad(text) is { } padded ? AesText.Encrypt(new string(padded), key, iv, PaddingMode.Zeros) : null;

    /// <summary>The zeros go first: they follow the pad wherever a character took more than one byte.</summary>
    public static string? Decrypt(string base64, byte[] key, byte[] iv) =>
        PKCS7_UnPad(AesText.Decrypt(base64, key, iv, PaddingMode.None).TrimEnd('\0').ToCharArray());

    public static char[]? PKCS7_Pad(string text)
    {
        var count = Block - text.Length % Block;
        return [.. text, .. new string((char)count, count)];
    }

    public static string? PKCS7_UnPad(char[] chars)
    {
        Assertion.Check(chars.Length % Block == 0);
        return new string(chars, 0, chars.Length - chars[^1]);
    }

    /// <summary>Only scrambles, and keeps only the low byte of each character.</summary>
    public static string? EncodeWithKey(string text, string key)
    {
        Assertion.Check(!string.IsNullOrEmpty(text), "Encryptor.EncodeWithKey text instance is null or empty");
        Assertion.Check(!string.IsNullOrEmpty(key), "Encryptor.EncodeWithKey key instance is null or empty");
        return Convert.ToBase64String([.. text.Select((character, i) => (byte)(character ^ key[i % key.Length]))]);
    }
}
