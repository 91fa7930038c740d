using Cellora.Net;
using Cellora.Services;

namespace Cellora.Account;

/// <summary>
/// The files that can name a deleted account or hold a copy of its progress. Each goes for itself, and one that another program
/// holds open is tried again at every start.
/// </summary>
static class AccountRemains
{
    const string Key = "ACCOUNT_DELETED_REMAINS";

    /// <summary>But nothing behind a link, which may lead out of the player's folder.</summary>
    static readonly EnumerationOptions everything =
        new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };

    public static bool Any => Preferences.Has(Key);

    /// <param name="credentials">Their file, below the player's folder.</param>
    public static List<string> Of(string credentials)
    {
        var crashes = new CrashFile(Device.DataFolder);
        string[] folders =
        [
            ILogHandler.Folder, Path.Combine(Device.DataFolder, TaloranHelper.CacheDirectory),

            // Whichever server the player has left, the game's own may have a copy. It has not started yet.
            Path.Combine(Device.DataFolder, Addresses.BuiltInFolder),
        ];
        return
        [
            .. CredentialStore.FilesOf(credentials), .. Preferences.OtherCopies,
            crashes.FilePath, crashes.OlderFilePath, Path.Combine(Device.DataFolder, DesktopWatchdog.FileName),
            .. folders.Where(Directory.Exists).SelectMany(static folder => Directory.EnumerateFiles(folder, "*", everything)),
        ];
    }

    public static List<string> FromLastStart() =>
        [.. Preferences.GetText(Key).Split('\n').Select(static file => Path.Combine(Device.DataFolder, file))];

    /// <summary>Comes after the preferences were emptied, because it remembers there what is left.</summary>
    public static void Remove(List<string> files)
    {
        var left = files.Where(static file => !TryDelete(file))
            .Select(static file => Path.GetRelativePath(Device.DataFolder, file)).ToList();
        if (left.Count == 0)
            Preferences.Delete(Key);
        else
            Preferences.Set(Key, string.Join('\n', left));

        // A new account would begin in a file that is to go.
        if (left.Find(static file => Path.GetDirectoryName(file) is Addresses.BuiltInFolder or CredentialStore.Folder) is not { } held)
            return;
        Addresses.UseServer(Addresses.Off);
        Alerts.Show(
            "Playing offline",
            $"The file \"{held}\" in the game's folder belongs to the account that was deleted, but can't be removed yet. Close the "
            + "program that uses it, and start the game again. Until then there are no teams, no ranking and no cloud save.").Forget();
    }

    static bool TryDelete(string file)
    {
        try
        {
            File.Delete(file);
            return true;
        }
        catch (DirectoryNotFoundException)
        {
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            R7NLogger.LogWarning($"{file} is deleted at the next start: {exception.Message}");
            return false;
        }
    }
}
