/*
 * Answers a read at once with the type's default, which callers take for a missing document, and a
 * write with false.
 */
namespace Cellora.Services;

/// <summary>Knows nothing and keeps nothing.</summary>
sealed class DummyDatabase : IDatabase
{
    public Task<T?> GetValueAsync<T>(string key, CancellationToken cancellationToken) => Task.FromResult(default(T));

    public Task<bool> SetValueAsyncEditorOnly(string key, object data) => Task.FromResult(false);
}
