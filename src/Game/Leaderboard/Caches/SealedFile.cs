using System.Security.Cryptography;
using System.Text;

namespace Cellora.Leaderboard;

/// <summary>
/// One text in a file, under AES in a mode that notices every change: nonce, tag, cipher text. The name of the entry is part of
/// the seal, so one file can't be taken for another.
/// </summary>
sealed class SealedFile(string path, string entry, string password)
{
    const int NonceLength = 12;
    const int TagLength = 16;
    const int HeadLength = NonceLength + TagLength;

    public bool Exists => File.Exists(path);

    public void Write(string text)
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var file = new byte[HeadLength + plain.Length].AsSpan();
        RandomNumberGenerator.Fill(file[..NonceLength]);
        using var aes = Cipher();
        aes.Encrypt(file[..NonceLength], plain, file[HeadLength..], file[NonceLength..HeadLength], Encoding.UTF8.GetBytes(entry));
        WholeFile.Write(path, file);
    }

    /// <exception cref="CryptographicException">It is damaged, or was written under another password.</exception>
    public string Read()
    {
        var file = File.ReadAllBytes(path).AsSpan();
        if (file.Length < HeadLength)
            throw new CryptographicException("The file is cut short.");
        var plain = new byte[file.Length - HeadLength];
        using var aes = Cipher();
        aes.Decrypt(file[..NonceLength], file[HeadLength..], file[NonceLength..HeadLength], plain, Encoding.UTF8.GetBytes(entry));
        return Encoding.UTF8.GetString(plain);
    }

    public void Delete() => File.Delete(path);

    AesGcm Cipher() => new(SHA256.HashData(Encoding.UTF8.GetBytes(password)), TagLength);
}
