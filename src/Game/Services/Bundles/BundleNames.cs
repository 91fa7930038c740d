namespace Cellora.Services;

/// <summary>A bundle's name may have slashes, as in "ui/icons".</summary>
static class BundleNames
{
    /// <summary>The name as one key of the cloud, where a slash would begin another.</summary>
    public static string ChangeForbiddenChar(this string text) => text.Replace('/', '|');

    /// <summary>The name's file below a folder.</summary>
    /// <exception cref="ArgumentException">The name would lead somewhere else.</exception>
    public static string PathIn(string folder, string name)
    {
        var parts = name.Split('/');
        if (Array.Exists(parts, part => part.Trim('.', ' ') == "" || part.AsSpan().ContainsAny('\\', ':')))
            throw new ArgumentException($"'{name}' names nothing inside of {folder}.", nameof(name));
        return Path.Combine([folder, .. parts]);
    }
}
