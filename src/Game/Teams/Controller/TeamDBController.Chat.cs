using Cellora.Account;
using Cellora.Consent;

namespace Cellora.Teams;

// What the player says in the chat. Success means that it has gone out: the line itself comes back from the server.
partial class TeamDBController
{
    bool socketConnecting;

    /// <summary>
    /// Typed lines that the server has not repeated yet. If the connection breaks off, the next one's log shows whether they have
    /// arrived.
    /// </summary>
    List<string?> unheardLines = [];

    bool hasLostLine;

    static bool IsChatRestrictedByAge => Controllers.IsRestricted(Restrictions.Chat);

    /// <summary>As of the last login: a ban that has run out since then lasts until the next.</summary>
    [NonTryCatchable]
    public static bool IsTeamChatBanned() => TaloranHelper.FindBan(BanRestriction.TeamChat) != null;

    /// <returns>Whether the chat is connected in time. If not, it goes on trying by itself.</returns>
    public async Task<bool> ManuallyConnectSocketAsync()
    {
        if (socketConnecting || !Initialized)
        {
            Warn($"ManuallyConnectSocketAsync rejected, {(socketConnecting ? "already called" : "Initialized false")}");
            return false;
        }

        Say($"ManuallyConnectSocketAsync connecting...");
        socketConnecting = true;
        try
        {
            var isOpen = await R7NChatServerConnector.ConnectAsync();
            Say($"ManuallyConnectSocketAsync connecting result:{isOpen}");
            return isOpen;
        }
        finally { socketConnecting = false; }
    }

    /// <summary>Always declines: the chat stays open until the game ends, so that a kick is heard anywhere.</summary>
    public Task<bool> ManuallyDisconnectSocketAsync()
    {
        if (socketConnecting)
            Say($"ManuallyDisconnectSocketAsync");
        return Task.FromResult(ManuallyAbortSocket());
    }

    /// <inheritdoc cref="ManuallyDisconnectSocketAsync"/>
    public bool ManuallyAbortSocket() => false;

    /// <summary>Enters the room of the player's team, and those of the teams whose answer they wait for.</summary>
    public void ConnectChatRoom()
    {
        foreach (var teamId in pendingTeamIdList)
            R7NChatServerConnector.EnterTeamChatAsync(teamId).Forget();
        EnterOwnRoom(byForce: false).Forget();
    }

    /// <summary>Also when the log has come before.</summary>
    public void RequestAllChatLog() => EnterOwnRoom(byForce: true).Forget();

    public async Task<DBResult> SendNormalChatMessageAsync(string message)
    {
        if (RefusalForMembers() is { } refusal)
            return refusal;

        var result = await SendChatMessageAsync(Band.MyTeamId, Band.MyUserId, Band.MyUserName, ChatType.Normal, message);
        if (result.IsSuccess)
        {
            if (R7NChatServerConnector.HasChatLog) // it brings the lines sent before it, which may not be repeated
                unheardLines.Add(message);
            Report(TeamLogAction.Chat);
        }
        return result;
    }

    /// <summary>Whether the connection broke off before the server had read a typed line. Answers yes once.</summary>
    public bool TakeLostLine()
    {
        var isLost = hasLostLine;
        hasLostLine = false;
        return isLost;
    }

    /// <summary>Age and bans only stop what a player has typed.</summary>
    public async Task<DBResult> SendChatMessageAsync(
        string? teamId, string? userId, string? userName, ChatType chatType, string? message, ChatSubType chatSubType = default)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;
        if (chatType == ChatType.Normal && IsChatRestrictedByAge)
            return DBErrorCode.AgeRestricted;
        if (chatType == ChatType.Normal && IsTeamChatBanned())
            return DBErrorCode.ChatBannedUser;
        return Sent(await R7NChatServerConnector.SendChatAsync(teamId, userId, userName, chatType, message, chatSubType));
    }

    public async Task<DBResult> DeleteChatMessageAsync(string? teamId, string? chatId) =>
        IsTeamDBValid ? Sent(await R7NChatServerConnector.DeleteChatAsync(teamId, chatId)) : DBErrorCode.NoInternetConnection;

    async Task EnterOwnRoom(bool byForce)
    {
        if (Band.MyTeamId is not { Length: > 0 } teamId)
            return;

        await R7NChatServerConnector.EnterTeamChatAsync(teamId, byForce);
        if (byForce || !TestOption.hasChatRequestTrouble)
            await R7NChatServerConnector.RequestAllChatLogAsync(teamId, byForce);
    }

    /// <summary>A system line in the player's name.</summary>
    /// <param name="teamId">Without it, in the player's team.</param>
    Task<bool> Announce(ChatSubType about, string text, string? teamId = null) =>
        R7NChatServerConnector.SendChatAsync(teamId ?? Band.MyTeamId, Band.MyUserId, Band.MyUserName, ChatType.System, text, about);

    /// <param name="line">For the empty one nothing is sent.</param>
    Task DeleteLine(ChatMessage line) =>
        string.IsNullOrEmpty(line.UId) ? Task.CompletedTask : R7NChatServerConnector.DeleteChatAsync(Band.MyTeamId, line.UId);

    static DBResult Sent(bool isSent) => isSent ? DBErrorCode.None : DBErrorCode.TransactionFail;
}
