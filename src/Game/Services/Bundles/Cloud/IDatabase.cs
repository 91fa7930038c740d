namespace Cellora.Services;

/// <summary>Keeps the catalogues of newer bundles, as JSON under a key.</summary>
interface IDatabase
{
    Task<T?> GetValueAsync<T>(string key, CancellationToken cancellationToken);

    /// <summary>For the tool that publishes bundles.</summary>
    Task<bool> SetValueAsyncEditorOnly(string key, object data);
}
