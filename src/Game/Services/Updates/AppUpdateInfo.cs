namespace Cellora.Services;

/// <param name="Error">The store's name for what failed; nothing after a success.</param>
sealed record AppUpdateInfo(int AvailableVersionCode, string? Error = null);
