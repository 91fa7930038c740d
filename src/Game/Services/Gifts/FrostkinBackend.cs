using Cellora.Account;

namespace Cellora.Services;

/// <summary>The calls of the gift inbox. Each gives nothing where no answer came that could be read.</summary>
[Guarded(GuardFamily.Platform)]
static class FrostkinBackend
{
    public static Task<LoadItemsResult?> LoadItems(string? accessToken) =>
        CallRestApi<LoadItemsResult>(nameof(LoadItems), accessToken, null);

    public static Task<R7QXResponse?> ReceiveItems(string? accessToken, ReceiveItemsParam param) =>
        CallRestApi<R7QXResponse>(nameof(ReceiveItems), accessToken, param);

    public static Task<R7QXResponse?> ReceiveMultipleItems(string? accessToken, ReceiveMultipleItemsParam param) =>
        CallRestApi<R7QXResponse>(nameof(ReceiveMultipleItems), accessToken, param);

    /// <summary>Unlike the other services, this one may leave its result out when all is well.</summary>
    public static bool IsAccepted(R7QXResponse? answer) => answer is { result: not "failure" };

    static async Task<T?> CallRestApi<T>(string call, string? accessToken, object? param) where T : R7QXResponse
    {
        if (FrostkinConfig.Url is not { Length: > 0 } root)
            return null;
        R7NLogger.Log($"Frostkin :: Backend :: {call}");
        Assertion.Check(!string.IsNullOrEmpty(accessToken), $"Backend.{call} accessToken instance is null or empty");
        var backend = new R7QXBackend("Frostkin", FrostkinConfig.TimeOutSec);
        return (await backend.CallRestApi<T>($"{root}/{call}", param, accessToken)).Data;
    }

    public sealed class ReceiveItemsParam
    {
        public string? itemId;
    }

    public sealed class ReceiveMultipleItemsParam
    {
        public string?[]? itemIds;
    }

    public sealed class LoadItemsResult : R7QXResponse
    {
        public ItemInfo[]? items;
    }
}
