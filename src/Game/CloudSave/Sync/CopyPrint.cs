using System.Security.Cryptography;
using System.Text;

namespace Cellora.CloudSave;

/// <summary>Knows a whole copy again. It is short, as an evening without a network can leave a thousand.</summary>
static class CopyPrint
{
    public static string Of(Dictionary<string, string> copy) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(
        string.Join('\n', copy.OrderBy(static entry => entry.Key, StringComparer.Ordinal)))), 0, 8);
}
