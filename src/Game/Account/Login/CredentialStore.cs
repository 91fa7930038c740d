using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Cellora.Net;

namespace Cellora.Account;

/// <summary>
/// Passwords and sign-in tokens, in a file that only its owner can read. Each server has a file of its own: it is never sent the
/// password for another, and coming back to it finds the account again.
/// </summary>
static class CredentialStore
{
    /// <summary>Below the player's folder, for all servers but the built-in one.</summary>
    public const string Folder = "credentials";

    const string KeptMark = ".kept-";
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    public static bool IsForBuiltInServer =>
        Addresses.IsServerBuiltIn && TaloranConfig.LoginUrl.StartsWith(Addresses.Server, StringComparison.Ordinal);

    /// <summary>
    /// Below the player's folder. The built-in server's port changes with every start, so its file is named by place.
    /// </summary>
    public static string FileName
    {
        get
        {
            if (IsForBuiltInServer)
                return Path.Combine(Addresses.BuiltInFolder, "credentials.json");
            var name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(TaloranConfig.LoginUrl)), 0, 12);
            return Path.Combine(Folder, $"{name}.json");
        }
    }

    static string FullPath => Path.Combine(Device.DataFolder, FileName);

    /// <summary>Nothing when there is no such entry. One that is still in the preferences moves here.</summary>
    /// <exception cref="IOException">There may be an entry, but it can't be read.</exception>
    public static T? Get<T>(string key) where T : class
    {
        try
        {
            return (Read().GetValueOrDefault(key) ?? TakeFromPreferences(key)) is { } text ? Json.Read<T>(text) : null;
        }
        catch (Exception exception) when (exception is JsonException or UnauthorizedAccessException)
        {
            throw new IOException($"{FullPath} is damaged or locked.", exception);
        }
    }

    /// <summary>Of a failure of <see cref="Get"/>: what is only locked may be read later.</summary>
    public static bool IsDamage(IOException failure) => failure.InnerException is JsonException;

    public static void Set(string key, object value) => Put(key, Json.Write(value));

    /// <summary>Makes room for another account. The file is kept, for a server that finds its old data again.</summary>
    public static void PutAside()
    {
        if (File.Exists(FullPath))
            File.Move(FullPath, FullPath + KeptMark + Clock.UtcNow.ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture));
    }

    /// <returns>Whether there was such an entry.</returns>
    public static bool Delete(string key)
    {
        var wasInPreferences = Preferences.Has(key);
        DeleteFromPreferences(key);
        var entries = Read();
        if (!entries.Remove(key))
            return wasInPreferences;
        Write(entries);
        return true;
    }

    /// <summary>Everything that is kept for one server: its file, those put aside, and one that was half written.</summary>
    public static string[] FilesOf(string fileName)
    {
        var file = new FileInfo(Path.Combine(Device.DataFolder, fileName));
        return file.Directory!.Exists
            ? [file.FullName, .. Directory.GetFiles(file.DirectoryName!, file.Name + ".*")]
            : [];
    }

    static string? TakeFromPreferences(string key)
    {
        if (Preferences.GetText(key) is not { Length: > 0 } text)
            return null;
        Put(key, text);
        DeleteFromPreferences(key);
        return text;
    }

    static void DeleteFromPreferences(string key)
    {
        Preferences.Delete(key);
        Preferences.Save();
    }

    static void Put(string key, string text) => Write(new(Read()) { [key] = text });

    static Dictionary<string, string> Read()
    {
        try
        {
            return Json.Read<Dictionary<string, string>>(File.ReadAllText(FullPath)) ?? [];
        }
        catch (IOException exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            return [];
        }
    }

    /// <summary>Whole or not at all, and on the disk before anybody relies on it: a lost password is a lost account.</summary>
    static void Write(Dictionary<string, string> entries)
    {
        var path = FullPath;
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) // there the user's folder is closed to others as a whole
            options.UnixCreateMode = OwnerOnly;

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var file = new FileStream(path + ".new", options))
        {
            file.Write(Encoding.UTF8.GetBytes(Json.Write(entries)));
            file.Flush(flushToDisk: true);
        }
        File.Move(path + ".new", path, overwrite: true);
    }
}
