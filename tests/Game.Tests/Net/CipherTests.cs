/*
 * Encrypts and packs with the game's own code, then has openssl and gzip undo the work, so an
 * error made alike in both directions of our code cannot hide. OpenSslDecrypt and the gzip checks
 * go through Run, which feeds bytes to the program, requires exit code 0 and skips the test where
 * the program is not installed.
 */
using System.ComponentModel;
using System.Text;
using Cellora.Net;

namespace Cellora.Game.Tests;

/// <summary>Our ciphers and packers against the usual programs, which stand for the servers.</summary>
public sealed class CipherTests : GameTest
{
    /// <summary>
    /// Sixteen ASCII bytes fit both the key and the block size of AES-128, so the array serves as
    /// key and as initialization vector. Encryptor takes no key here, so its own must match this
    /// one for openssl to read its output.
    /// </summary>
    static readonly byte[] key = "d1b7e9a4f3c6b5d8"u8.ToArray();

    /// <summary>
    /// The padding always adds at least one byte: 0 bytes become 16, and 16 as well as 23 become
    /// 32. In Base64 that is 24 and 44 characters.
    /// </summary>
    [Theory]
    [InlineData("", 24)]
    [InlineData("sixteen letters.", 44)]
    [InlineData("protocolVer=2.1&vid=abc", 44)]
    public void A_query_decrypts_with_openssl(string text, int length)
    {
        var encrypted = Encryptor.Encrypt(text)!;
        Assert.Equal((length, text, text), (encrypted.Length, OpenSslDecrypt(encrypted), Encryptor.Decrypt(encrypted)));
    }

    [Fact]
    public void Texts_in_any_script_come_back_whole()
    {
        const string text = "선물이 왔어요 🎁 grüß";
        Assert.Equal(text, Encryptor.Decrypt(Encryptor.Encrypt(text)!));
        Assert.Equal(text, Cipher.Decrypt(Cipher.Encrypt(text, key, key)!, key, key));
        Assert.Equal(text, OpenSslDecrypt(Cipher.Encrypt(text, key, key)!));
        // Each byte is XORed with the repeated key and the result is put in Base64: a^1, b^2 and
        // c^1 give 50 50 52 in hex, which is UFBS.
        Assert.Equal("UFBS", Encryptor.EncodeWithKey("abc", "12"));
    }

    /// <summary>
    /// The row of twenty letters is valid Base64 but decodes to 15 bytes, one short of a cipher
    /// block.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("no Base64!")]
    [InlineData("AAAAAAAAAAAAAAAAAAAA")]
    public void What_is_no_cipher_text_gives_nothing(string text)
    {
        ExpectError("Exception");
        Assert.Null(Encryptor.Decrypt(text));
    }

    [Fact]
    public void A_packed_body_unpacks_with_gzip()
    {
        var (server, form) = (Listen(call => call.Answer("ok")), "data=" + new string('é', 5000));
        var headers = new Dictionary<string, string> { ["Content-Encoding"] = "gzip" };
        Finish(WebRequestHelper.PostForGzip(server.Address, form, 1, headers));

        Assert.Equal(("gzip", form), (server.Calls[0].Headers["Content-Encoding"], Run("gzip", "-d", server.Calls[0].Body)));
        Assert.Equal("", Run("gzip", "-d", Compressor.CompressFromString("")));
    }

    [Fact]
    public void A_packed_file_comes_back_unless_it_was_cut_off()
    {
        var folder = Directory.CreateDirectory(Device.DataFolder).FullName;
        var (plain, packed) = (Path.Combine(folder, "log"), Path.Combine(folder, "log.gz"));
        // WriteAllText adds no byte order mark by itself, so the text brings one along. It must be
        // gone after the round trip.
        File.WriteAllText(plain, "\uFEFFgrüß");
        Compressor.CompressFile(plain, packed);
        Compressor.DecompressFile(packed, plain);

        Assert.Equal("grüß"u8.ToArray(), File.ReadAllBytes(plain));
        // A gzip file ends with eight bytes of checksum and length, so cutting nine also takes the
        // last byte of the compressed data.
        Assert.Throws<InvalidDataException>(() => Compressor.DecompressFromBytes(File.ReadAllBytes(packed)[..^9]));
    }

    static string OpenSslDecrypt(string base64) =>
        Run("openssl", $"enc -d -aes-128-cbc -K {Convert.ToHexString(key)} -iv {Convert.ToHexString(key)}",
            Convert.FromBase64String(base64));

    static string Run(string program, string arguments, byte[] input)
    {
        try
        {
            using var started = new StartedProgram(new(program, arguments)
            {
                RedirectStandardInput = true,
                StandardOutputEncoding = Encoding.UTF8,
            });
            // Leaving this block closes the program's input. Without that end, openssl and gzip
            // would go on waiting for more and never exit.
            using (var stream = started.Input)
                stream.Write(input);
            var (output, _, code) = started.WaitForEnd();
            Assert.Equal(0, code);
            return output;
        }
        catch (Win32Exception)
        {
            // Skip leaves by an exception of its own, so the throw after it is not reached.
            Assert.Skip($"This computer has no {program}.");
            throw;
        }
    }
}
