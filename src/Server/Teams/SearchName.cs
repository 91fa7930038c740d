using System.Text;
using System.Text.Json;

namespace Cellora.Server;

/// <summary>
/// The form in which teams' names are compared, since players type them on any keyboard: without case, accents and width.
/// </summary>
static class SearchName
{
    public static string Of(string name)
    {
        var letters = string.Concat(TakeApart(name).Where(static letter => !IsAccent(letter)));
        return (string.IsNullOrWhiteSpace(letters) ? name : letters) // nothing but accents must not be found in every name
            .ToUpperInvariant()
            .Replace('ı', 'I').Replace('Ł', 'L').Replace('Ø', 'O').Replace('Đ', 'D') // these don't come apart
            .Replace("Æ", "AE").Replace("ß", "SS").Replace("ẞ", "SS")
            .Trim();
    }

    /// <summary>Older servers stored another form, and a newer system may know more letters.</summary>
    public static void RenewAll(Database database)
    {
        var renewed = database
            .Rows("SELECT id, name, search_name FROM teams", static row =>
                (Id: row.GetString(0), Form: Of(row.GetString(1)), Stored: row.GetString(2)))
            .Where(static team => team.Form != team.Stored)
            .ToDictionary(static team => team.Id, static team => team.Form);
        const string Renew = "UPDATE teams SET search_name = value FROM json_each($1) WHERE teams.id = key";
        if (renewed.Count > 0)
            database.Execute(Renew, JsonSerializer.Serialize(renewed));
    }

    /// <summary>Or an Arabic vowel or hamza, which are as often left out.</summary>
    static bool IsAccent(char letter) => letter is (>= '\u0300' and <= '\u036F') or (>= '\u064B' and <= '\u065F');

    static string TakeApart(string name)
    {
        try
        {
            return name.Normalize(NormalizationForm.FormKD);
        }
        catch (ArgumentException) // it holds a code that is no letter; systems differ in which they refuse
        {
            return name;
        }
    }
}
