using Cellora.Account;
using Cellora.Services;
using Result = Cellora.Services.DefaultReceiveItemsResult;

namespace Cellora.Flow;

// Takes the gifts out of the inbox. Each step leaves a record, so a stopped game loses none and gains none twice.
partial class Director
{
    const int RECEIVE_CHUNK_SIZE = 30;
    const int CONSUMED_POLL_INTERVAL_MS = 1500;
    const int CONSUMED_POLL_MAX = 10;

    static bool isReceivingItems;

    [Guarded(GuardFamily.Platform, Failure = Result.ReceiveItemFail)]
    public static async Task<Result> ShowCustomReceiveItemsPopup()
    {
        if (TaloranHelper.IsServiceUnavailable || !FrostkinHelper.HasInbox && !Preferences.Has(PendingItems.GainKey))
            return Result.LoadItemFail;
        if (isReceivingItems)
        {
            Debugger.Log("Director.ShowCustomReceiveItemsPopup : already running");
            return Result.Empty;
        }

        using var wait = ScreenLock.IfFree(enableCurtain: true);
        isReceivingItems = true;
        try
        {
            return await EmptyInbox();
        }
        finally
        {
            isReceivingItems = false;
        }
    }

    /// <summary>Tells the server that they are received. Without a clear answer, the inbox shows what it has done.</summary>
    [NonTryCatchable]
    public static async Task<(ItemInfo[] Received, ItemInfo[] Failed)> ReceiveRewardItems(ItemInfo[] items)
    {
        var failed = new List<ItemInfo>();
        foreach (var chunk in items.Chunk(RECEIVE_CHUNK_SIZE))
            if (!await FrostkinHelper.ReceiveMultipleItems(chunk))
                failed.AddRange(chunk);
        if (failed.Count > 0)
        {
            var consumed = await GetConsumedItems([.. failed]);
            Debugger.Log($"Director.ReceiveRewardItems : {failed.Count} failed, recovered {consumed?.Length}");
            failed = [.. failed.Except(consumed ?? [])];
        }
        return ([.. items.Except(failed)], [.. failed]);
    }

    /// <summary>Those that have left the inbox, once it has come to rest. Nothing when it could not be read at all.</summary>
    public static async Task<ItemInfo[]?> GetConsumedItems(ItemInfo[] requested)
    {
        ItemInfo[]? consumed = null;
        for (var poll = 0; poll < CONSUMED_POLL_MAX; poll++)
        {
            if (await FrostkinHelper.LoadItems() is { } inbox)
            {
                var before = consumed?.Length;
                var remaining = inbox.Select(static item => item._id).ToHashSet();
                consumed = Array.FindAll(requested, item => !remaining.Contains(item._id));
                if (consumed.Length == requested.Length || consumed.Length == before)
                    break;
            }
            await Frames.DelayUnscaled(CONSUMED_POLL_INTERVAL_MS / 1000f);
        }
        return consumed;
    }

    /// <summary>Finds out what became of an earlier run's request, and gains what the server has handed over.</summary>
    /// <returns>False while that stays open.</returns>
    public static async Task<bool> ResolvePendingReceive()
    {
        if (PendingItems.Get(PendingItems.ReceiveKey) is not { } pending)
            return true;
        if (await GetConsumedItems(pending) is not { } consumed)
            return false;
        Debugger.Log($"Director.ResolvePendingReceive : {consumed.Length}/{pending.Length} consumed");
        Preferences.Delete(PendingItems.ReceiveKey);
        return await GainReceivedItems(consumed, 0);
    }

    /// <summary>New gifts wait until the earlier ones are settled: their records would replace those.</summary>
    [NonTryCatchable]
    static async Task<Result> EmptyInbox()
    {
        if (!await ResumePendingGain())
            return Result.ReceiveItemFail;
        if (!await TaloranHelper.WaitReady() || !await ResolvePendingReceive())
            return Result.LoadItemFail;
        if (await FrostkinHelper.LoadItems() is not { } inbox)
            return Result.LoadItemFail;

        // What this version doesn't know stays in the inbox, for one that does.
        var notices = Array.FindAll(inbox, static item => item.IsNotice());
        var rewards = Array.FindAll(inbox, static item => !item.IsNotice() && item.CanGain());
        foreach (var notice in notices)
            if (await FrostkinHelper.Announce(FrostkinHelper.GetTitle([notice]), notice.inGameNotiMsg ?? ""))
                await FrostkinHelper.ReceiveMultipleItems([notice]);
        if (rewards.Length > 0)
            return await OfferRewards(rewards);
        return notices.Length > 0 ? Result.Success : Result.Empty;
    }

    [NonTryCatchable]
    static async Task<Result> OfferRewards(ItemInfo[] rewards)
    {
        var message = Array.Find(rewards, static item => !string.IsNullOrEmpty(item.inGameNotiMsg))?.inGameNotiMsg;
        if (!await FrostkinHelper.Announce(FrostkinHelper.GetTitle(rewards), FrostkinHelper.GetDescription(message, rewards)))
            return Result.UserCancelled;

        PendingItems.Set(PendingItems.ReceiveKey, rewards);
        if (!Preferences.SaveForGood()) // from the next call on, this list may be all that is left of them
        {
            PendingItems.Set(PendingItems.ReceiveKey, null); // or those that another computer takes now would count as received here
            return Result.ReceiveItemFail;
        }
        var (received, failed) = await ReceiveRewardItems(rewards);
        PendingItems.Set(PendingItems.ReceiveKey, failed); // saved in one write with the list of those to gain
        return await GainReceivedItems(received, 0) && failed.Length == 0 ? Result.Success : Result.ReceiveItemFail;
    }
}
