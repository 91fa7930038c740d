using System.Text;
using System.Web;

namespace Cellora.Net;

/// <summary>
/// The escape of forms and of our own services: "+" for a blank, small hexadecimal digits. Its set of characters is neither that
/// of <see cref="Uri.EscapeDataString(string)"/> nor that of <see cref="HttpUtility"/>.
/// </summary>
static class UrlEscape
{
    const string Digits = "0123456789abcdef";

    static ReadOnlySpan<byte> Reserved => "@&;:<>=?\"'/\\!#%+$,{}|^[]`"u8;

    public static string Escape(string? text)
    {
        var escaped = new StringBuilder();
        foreach (var unit in Encoding.UTF8.GetBytes(text ?? ""))
        {
            if (unit is < 0x20 or > 0x7E || Reserved.Contains(unit))
                escaped.Append('%').Append(Digits[unit >> 4]).Append(Digits[unit & 15]);
            else
                escaped.Append(unit == ' ' ? '+' : (char)unit);
        }
        return escaped.ToString();
    }

    public static string Unescape(string? text) => HttpUtility.UrlDecode(text) ?? "";

    /// <summary>The fields as a form sends them.</summary>
    public static string Form(IEnumerable<KeyValuePair<string, string>> fields) =>
        string.Join('&', fields.Select(field => $"{Escape(field.Key)}={Escape(field.Value)}"));
}
