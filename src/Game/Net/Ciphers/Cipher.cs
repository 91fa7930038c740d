using System.Security.Cryptography;

namespace Cellora.Net;

/// <summary>AES with the standard pad and the caller's key. Nothing is answered after a failure.</summary>
[Guarded(GuardFamily.Platform)]
static class Cipher
{
    public static string? Encrypt(string plainText, byte[] key, byte[] iv) =>
        AesText.Encrypt(plainText, key, iv, PaddingMode.PKCS7);

    public static string? Decrypt(string cipherText, byte[] key, byte[] iv) =>
        AesText.Decrypt(cipherText, key, iv, PaddingMode.PKCS7);
}
