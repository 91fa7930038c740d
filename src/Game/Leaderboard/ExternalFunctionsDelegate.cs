using System.Globalization;
using Cellora.Teams;

namespace Cellora.Leaderboard;

/// <summary>Answers the leaderboard's questions from the player's team data.</summary>
[Guarded]
[SendInterface(typeof(IExternalFunctionsDelegate))]
sealed class ExternalFunctionsDelegate : IExternalFunctionsDelegate
{
    public const string ClickSound = "Billboard_button_click";

    const string TempNameKey = "BILLBOARD_TEMPLATE_TEMP_NAME";

    string? beforeMyName = "BEFORE_NAME_CANNOT_EXIST";
    string? beforeTeamId = "BEFORE_TEAMID_CANNOT_EXIST";
    (int MemberCount, int Badge) beforeTeamLook;

    public bool IsReadyTeamAPI => false;

    public string MyTeamId => Me.TeamId is { Length: > 0 } id ? id : "team_id_cannot_exist";

    /// <summary>The stored one: scores are sent long before the social page has started the teams.</summary>
    public string MyName => TeamDBController.Instance.GetBand().MyUserName is { Length: > 0 } name ? name : TempMyName();

    public string MyCountry => Me.Locale is { Length: > 0 } country ? country : NativeInterface.GetCurrentLocaleID();

    static User Me => TeamDBController.Instance.MyData;

    public static void Init()
    {
        var hooks = new ExternalFunctionsDelegate();
        BillboardHelper.SetExternalFunctionsDelegate(hooks);
        TeamDBController.OnMyDataValueChanged.AddListener(hooks.OnChangeMyTeamData);
    }

    /// <summary>None for a number that no badge has.</summary>
    public static SpriteImage? GetTeamBadgeSprite(int badgeIndex) =>
        SpriteCacheHelper.Get(string.Create(CultureInfo.InvariantCulture, $"img_teamBadge_{badgeIndex + 1:00}"));

    public static void PlayButtonClickSound() => CustomJxSoundHelper.Play(ClickSound);

    public static void ShowTeamInfoPopup(string? teamId) =>
        TeamInfoPopup.OpenPopup(teamId, TeamInfoPopup.ByLeaderboard, result =>
        {
            if (result is JOIN_TYPE.PENDING)
                MessageBoxAnim.Show(TeamListView.PendingText);
            if (result is JOIN_TYPE.ENDED)
                BillboardHelper.ReserveUpdateAllCaches();
            // The popup reads the player's own team anew, and may edit it. Neither raises an event.
            TeamDBController.Instance.OnMyDataChanged();
        });

    /// <summary>The lists show the player's name and team, so they are out of date when either changes.</summary>
    public void OnChangeMyTeamData(User data, Team team)
    {
        var teamLook = (team.CurrentMemberCount, team.BadgeIndex);
        if ((beforeTeamId, beforeTeamLook, beforeMyName) != (team.UId, teamLook, data.Name))
            BillboardHelper.ReserveUpdateAllCaches();
        if (beforeMyName != data.Name)
            LeaderboardDataHelper.UploadOfflinePlayData().Forget();
        (beforeTeamId, beforeTeamLook, beforeMyName) = (team.UId, teamLook, data.Name);
    }

    /// <summary>For a player who has chosen none. It is drawn once, and kept.</summary>
    static string TempMyName()
    {
        if (!Preferences.Has(TempNameKey))
        {
            Preferences.Set(TempNameKey, string.Create(CultureInfo.InvariantCulture, $"User{Chance.Source.Next(1_000_000):D6}"));
            Preferences.Save();
        }
        return Preferences.GetText(TempNameKey)!;
    }
}
