namespace Cellora.Services;

/// <param name="UpdatedKeys">All keys that the server sent, changed or not.</param>
sealed record ConfigUpdateEventArgs(IReadOnlyCollection<string> UpdatedKeys, RemoteConfigError Error = RemoteConfigError.None);
