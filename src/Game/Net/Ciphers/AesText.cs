/*
 * Turns text into Base64 AES and back for Cipher and Encryptor, which choose key, IV and padding;
 * decryption needs the key and IV that encrypted.
 */
using System.Security.Cryptography;
using System.Text;

namespace Cellora.Net;

/// <summary>What both ciphers share: UTF-8 through AES in CBC mode, written as Base64.</summary>
static class AesText
{
    public static string Encrypt(string text, byte[] key, byte[] iv, PaddingMode padding)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), iv, padding));
    }

    public static string Decrypt(string base64, byte[] key, byte[] iv, PaddingMode padding)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        // With PaddingMode.None the trailing zeros stay in the text, for the caller to trim.
        using var reader = new StreamReader(new MemoryStream(aes.DecryptCbc(Convert.FromBase64String(base64), iv, padding)));
        return reader.ReadToEnd();
    }
}
