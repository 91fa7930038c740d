using System.Security.Cryptography;
using System.Text;

namespace Cellora.Net;

/// <summary>
/// Keeps the newest downloaded version of each address among the player's files. A failure only costs a download.
/// </summary>
[Guarded(GuardFamily.Network)]
static class AssetBundleCache
{
    public static AssetBundle? Find(string url, UInt128 hash) =>
        AssetBundle.LoadFromFile(Path.Combine(FolderOf(url), NameOf(hash)));

    public static async Task Keep(string url, UInt128 hash, byte[] bytes)
    {
        var folder = FolderOf(url);
        await Task.Run(() =>
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
            WholeFile.Write(Path.Combine(folder, NameOf(hash)), bytes);
        });
    }

    static string FolderOf(string url) =>
        Path.Combine(Device.DataFolder, "BundleCache", Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(url))));

    static string NameOf(UInt128 hash) => FormattableString.Invariant($"{hash:x32}");
}
