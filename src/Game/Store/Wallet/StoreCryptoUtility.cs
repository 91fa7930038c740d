using System.Security.Cryptography;
using System.Text;

namespace Cellora.Store;

/// <summary>Ties the stored wallet to this device: Base64 of a random vector, followed by the text in AES-256-CBC.</summary>
[Guarded(GuardFamily.Platform)]
static class StoreCryptoUtility
{
    const int KEY_SIZE = 32;
    const int IV_SIZE = 16;

    /// <summary>None on a device without an id. Neither the id nor the key may ever be logged.</summary>
    public static byte[]? GetDeviceSpecificKey() =>
        Profile.VID is { Length: > 0 } id ? SHA256.HashData(Encoding.UTF8.GetBytes(id)) : null;

    public static string? Encrypt(string? plainText)
    {
        if (string.IsNullOrEmpty(plainText))
            return plainText;
        using var cipher = CreateCipher();
        if (cipher is null)
        {
            R7NLogger.LogWarning("StoreCryptoUtility.Encrypt: invalid key, returning the plain text unchanged");
            return plainText;
        }
        var vector = RandomNumberGenerator.GetBytes(IV_SIZE);
        return Convert.ToBase64String([.. vector, .. cipher.EncryptCbc(Encoding.UTF8.GetBytes(plainText), vector)]);
    }

    /// <summary>None for a text that is damaged or comes from another device.</summary>
    public static string? Decrypt(string? cipherText)
    {
        if (string.IsNullOrEmpty(cipherText))
            return cipherText;
        using var cipher = CreateCipher();
        if (cipher is null)
        {
            R7NLogger.LogWarning("StoreCryptoUtility.Decrypt: invalid key, returning null for the caller to handle");
            return null;
        }
        var data = Convert.FromBase64String(cipherText);
        if (data.Length < IV_SIZE)
        {
            R7NLogger.LogWarning("Decrypt Error: Data length is too short to contain IV.");
            return null;
        }
        return Encoding.UTF8.GetString(cipher.DecryptCbc(data.AsSpan(IV_SIZE), data.AsSpan(0, IV_SIZE)));
    }

    static Aes? CreateCipher()
    {
        if (GetDeviceSpecificKey() is not { Length: KEY_SIZE } key)
            return null;
        var cipher = Aes.Create();
        cipher.Key = key;
        return cipher;
    }
}
