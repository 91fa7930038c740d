using SkiaSharp;

namespace Cellora.Net;

// The things in a bundle, with their types. The ending of a name tells what it is; anything can be had as bytes.
partial class AssetBundle
{
    readonly List<IDisposable> taken = [];

    /// <summary>Nothing when the bundle has no such thing, or it is of another type.</summary>
    public T? LoadAsset<T>(string name) where T : class => Make<T>(name, Bytes(name));

    public async Task<T?> LoadAssetAsync<T>(string name) where T : class => Make<T>(name, await Task.Run(() => Bytes(name)));

    /// <param name="withAssets">Frees the pixels that were taken from it too. Otherwise they are their takers'.</param>
    public void Unload(bool withAssets)
    {
        if (withAssets)
            taken.ForEach(asset => asset.Dispose());
        Dispose();
    }

    static Type TypeOf(string name) => Path.GetExtension(name) switch
    {
        ".svg" => typeof(SpriteImage),
        ".png" or ".jpg" or ".webp" => typeof(SKBitmap),
        ".txt" or ".json" or ".csv" or ".md" => typeof(string),
        _ => typeof(byte[]),
    };

    static string TextOf(byte[] bytes) => System.Text.Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');

    T? Make<T>(string name, byte[]? bytes) where T : class
    {
        if (bytes == null || typeof(T) == typeof(byte[]) || typeof(T) != TypeOf(name))
            return bytes as T;
        if (typeof(T) == typeof(string))
            return TextOf(bytes) as T;
        if (typeof(T) == typeof(SpriteImage))
        {
            Sprites.AddSvg($"bundle/{name}", TextOf(bytes));
            return Sprites.Find($"bundle/{name}") as T;
        }

        var pixels = SKBitmap.Decode(bytes) ?? throw new InvalidDataException($"'{name}' is no picture.");
        taken.Add(pixels);
        return pixels as T;
    }
}
