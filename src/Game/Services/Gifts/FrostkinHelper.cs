using Cellora.Account;

namespace Cellora.Services;

/// <summary>The gift inbox: what the server holds for the player until the game tells it that he has received it.</summary>
[Guarded(GuardFamily.Platform)]
static partial class FrostkinHelper
{
    public static bool HasInbox => FrostkinConfig.Url.Length > 0;

    /// <summary>Nothing when the account is not ready or the inbox can't be read.</summary>
    public static async Task<ItemInfo[]?> LoadItems()
    {
        if (!TaloranHelper.IsReady)
            return null;
        var answer = await FrostkinBackend.LoadItems(TaloranHelper.AccessToken);
        return FrostkinBackend.IsAccepted(answer) ? answer!.items : null;
    }

    public static Task<bool> ReceiveItem(ItemInfo itemInfo) => ReceiveItem(itemInfo._id);

    /// <summary>Takes the entry out of the inbox. After a false it may be gone all the same, if the answer was lost.</summary>
    public static async Task<bool> ReceiveItem(string itemId)
    {
        Assertion.Check(!string.IsNullOrEmpty(itemId), "FrostkinHelper :: ReceiveItem :: itemId is null or empty");
        return TaloranHelper.IsReady && FrostkinBackend.IsAccepted(
            await FrostkinBackend.ReceiveItems(TaloranHelper.AccessToken, new() { itemId = itemId }));
    }

    public static Task<bool> ReceiveMultipleItems(ItemInfo[] itemInfoArray) =>
        ReceiveMultipleItems(Array.ConvertAll(itemInfoArray, static item => item._id));

    /// <inheritdoc cref="ReceiveItem(string)"/>
    public static async Task<bool> ReceiveMultipleItems(string[] itemIds) => TaloranHelper.IsReady && FrostkinBackend.IsAccepted(
        await FrostkinBackend.ReceiveMultipleItems(TaloranHelper.AccessToken, new() { itemIds = itemIds }));

    public static string GetDefaultTitle() => "Received Items";

    public static string GetTitle(ItemInfo[] itemInfoArray) =>
        itemInfoArray[0].inGameNotiTitle is { Length: > 0 } title ? title : GetDefaultTitle();

    /// <summary>The first entry's message above the list of all.</summary>
    public static string GetDescription(ItemInfo[] itemInfoArray) =>
        GetDescription(itemInfoArray[0].inGameNotiMsg, itemInfoArray);

    public static string GetDescription(string? message, ItemInfo[] itemInfoArray) =>
        (string.IsNullOrEmpty(message) ? "" : message + "\n") + GetDefaultDescription(itemInfoArray);

    public static string GetDefaultDescription(ItemInfo[] itemInfoArray) => string.Concat(itemInfoArray.Select(
        static item => FormattableString.Invariant($"- [{item.type}] {item.itemName} : {item.itemCount}\n")));

    /// <summary>Shows what has arrived.</summary>
    /// <returns>False when the player waves it away.</returns>
    public static Task<bool> Announce(string title, string message)
    {
        var answer = new TaskCompletionSource<bool>();
        NativeInterface.SystemAlert(title, message, "OK", null, answer.SetResult); // a notice may be all title
        return answer.Task;
    }
}
