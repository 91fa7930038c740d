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
        var letters = TakeApart(name).Where(static letter => letter is < '\u0300' or > '\u036F'); // those between are the accents
        return string.Concat(letters).ToUpperInvariant()
            .Replace('ı', 'I').Replace("ß", "SS").Replace("ẞ", "SS") // the Turkish and the German letter don't come apart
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
