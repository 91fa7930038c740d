using System.Security.Cryptography;
using System.Text;

namespace Cellora.Account;

/// <summary>
/// The secret that takes an account to another device: 100 random bits in letters that are hard to confuse, and four more letters
/// that check them. Without those a slip of the finger would quietly begin a new, empty cloud save.
/// </summary>
static class SyncCode
{
    public const string Hint = "XXXX-XXXX-XXXX-XXXX-XXXX-XXXX";

    const string Letters = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";
    const int RandomLength = 20;
    const int CheckLength = 4;
    const int GroupLength = 4;

    public static string Make() => WithCheck(RandomNumberGenerator.GetString(Letters, RandomLength));

    /// <summary>Forgives dashes, blanks, small letters and look-alikes. Nothing when it is no code.</summary>
    public static string? Read(string typed)
    {
        var code = string.Concat(typed.ToUpperInvariant().Where(char.IsLetterOrDigit))
            .Replace('O', '0').Replace('I', '1').Replace('L', '1');
        return code.Length == RandomLength + CheckLength && code == WithCheck(code[..RandomLength]) ? code : null;
    }

    public static string InGroups(string code) =>
        string.Join('-', code.Chunk(GroupLength).Select(static group => new string(group)));

    /// <summary>May be logged and stored: the code can't be found from it.</summary>
    public static string SocialIdOf(string code) => Convert.ToHexStringLower(Hash(code));

    static string WithCheck(string random) =>
        random + string.Concat(Hash(random).Take(CheckLength).Select(static value => Letters[value % Letters.Length]));

    static byte[] Hash(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));
}
