using System.Text;

namespace Cellora.Net;

/// <summary>All that a server has answered.</summary>
sealed class NetAnswer(int status, byte[] data, IEnumerable<KeyValuePair<string, string>>? headers = null)
{
    public int Status => status;

    public byte[] Data => data;

    /// <summary>Found in any letter case.</summary>
    public Dictionary<string, string> Headers { get; } = new(headers ?? [], StringComparer.OrdinalIgnoreCase);

    public string Text => field ??= Encoding.UTF8.GetString(data).TrimStart('\uFEFF');
}
