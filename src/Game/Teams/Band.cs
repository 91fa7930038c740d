using Cellora.Account;

namespace Cellora.Teams;

/// <summary>
/// The player's standing in their team, and all that the team feature has to ask the game: prices, texts, what a life is worth.
/// The game overrides what it needs and hands one of these to the controller.
/// </summary>
class Band
{
    public const string UserNameKey = "R7NBand_UserName_Key";

    // The controller keeps these six as the server last told them. They are not stored.
    public int Level { get; set; }

    public int Crown { get; set; }

    public int HelpCount { get; set; }

    public string MyTeamId { get; set; } = "";

    public string MyTeamName { get; set; } = "";

    public MemberRank Rank { get; set; }

    public string TeamServerURL => BandConfig.BandUrl;

    public string ChatServerURL => BandConfig.ChatUrl;

    public bool IsReady => TaloranHelper.IsReady;

    public string? AccessToken => TaloranHelper.AccessToken;

    public string? MyUserId => TaloranHelper.UserId;

    public string MyUserName
    {
        get => Preferences.GetText(UserNameKey, "");
        set => Preferences.Set(UserNameKey, value);
    }

    /// <summary>The country whose teams are listed, and in which a new one is founded.</summary>
    public virtual string CurrentLocale => NativeInterface.GetCurrentLocaleID();

    /// <summary>Whether the player has come far enough for teams.</summary>
    public virtual bool IsOpen => false;

    public virtual bool EnableHeartSystem => true;

    public virtual TimeSpan TeamListCachingTimeSpan => TimeSpan.FromSeconds(5);

    public virtual TimeSpan TeamInfoCachingTimeSpan => TimeSpan.FromSeconds(1);

    /// <summary>Whether the player would see a message now.</summary>
    public virtual bool IsPlayerLooking => true;

    [Guarded]
    public User GetUserData() => new()
    {
        Name = MyUserName,
        UId = MyUserId,
        TeamId = MyTeamId,
        Rank = Rank,
        Level = Level,
        Crown = Crown,
        HelpCount = HelpCount,
        Locale = CurrentLocale,
    };

    public virtual bool BeforeRequestHeart(out string failMessage) => Allow(out failMessage);

    public virtual void AfterRequestHeart() { }

    /// <summary>
    /// Whether the player can pay for a team. The screen asks this before it founds one, and shows the message if the answer is no;
    /// the controller asks before it takes the price.
    /// </summary>
    public virtual bool BeforeCreateMyTeam(out string failMessage) => Allow(out failMessage);

    /// <summary>The team exists: now its price is due.</summary>
    public virtual void AfterCreateMyTeam(Team team) { }

    /// <summary>The price could only be taken now, long after the player has seen their team: they should hear why.</summary>
    public virtual void AfterPayingLate() { }

    /// <summary>The player was kicked out, or has left in another game. Comes once, and while they are looking.</summary>
    public virtual void AfterLosingTeam() { }

    public virtual void AfterReceiveHeart(string? senderName) { }

    public virtual void AfterReceiveHeart(Heart heart) { }

    public virtual void AfterSendHeart() { }

    public virtual string GetTeamCreatePriceText() => "Create <sprite=0>50";

    public virtual string GetUnlockText() => "Pass <color=yellow>Level 23</color> to unlock";

    public virtual string GetTeamBadgeSpriteKey(int badgeIndex) =>
        FormattableString.Invariant($"img_teamBadge_{badgeIndex + 1:00}");

    public virtual string GetMemberJoinedSystemMessage(string? userName) => $"{userName} joined the team!";

    public virtual string GetMemberLeftSystemMessage(string? userName) => $"{userName} has left the team!";

    public virtual string GetTeamLeaderLeftSystemMessage() => "Team leader left the team!";

    public virtual string GetUserBecomeNewLeaderSystemMessage(string? newLeaderName) => $"{newLeaderName} became a team leader!";

    public virtual string GetJoinRequestSystemMessage(string? userName) => $"{userName} wants to join the team!";

    public virtual string GetHeartRequestSystemMessage(string? userName) => $"{userName} asking for lives!";

    public virtual string GetMemberAcceptedSystemMessage(string? userName, string? allowUserName) =>
        $"{userName} was accepted to the team by {allowUserName}!";

    public virtual string GetMemberKickedOutSystemMessage(string? userName, string? kickerUserName) =>
        $"{userName} has been kicked out by {kickerUserName}!";

    public virtual Dictionary<string, string> GetTeamMemberMetaData(string helpCount) => new() { ["helpCount"] = helpCount };

    public virtual Dictionary<string, string> GetTeamMetaData(string badgeIndex) => new() { ["badgeIndex"] = badgeIndex };

    static bool Allow(out string failMessage)
    {
        failMessage = "";
        return true;
    }
}
