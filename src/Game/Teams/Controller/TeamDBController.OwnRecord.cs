using System.Globalization;

namespace Cellora.Teams;

// What the team knows of the player: name, scores and how often they have helped.
partial class TeamDBController
{
    /// <summary>
    /// Whether the player has chosen a name, which they need before they found or join a team. An older game took one that nobody
    /// sees.
    /// </summary>
    public bool IsMyUserExist() => !MyData.Name.IsBlank();

    /// <summary>
    /// For whoever can't ask the server now. Before it has told, only this much is certain: without a name there is no team. And
    /// whoever has asked to join one may be let in at any moment.
    /// </summary>
    public bool MayHaveTeam => IsLoaded ? HasTeam() || pendingTeamIdList.Count > 0 : Band.MyUserName != "";

    /// <summary>Without a team the scores are still kept, for joining one.</summary>
    /// <param name="score1">The level.</param>
    /// <param name="score2">The crowns; below 0 they stay as they are.</param>
    public async Task<DBResult> UpdateMyScoreAsync(int score1, int score2 = -1)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        (Band.Level, Band.Crown) = (score1, score2 < 0 ? Band.Crown : score2);
        return HasTeam()
            ? await R7NTeamServerConnector.UpdateTeamMemberScoreAsync(Band.AccessToken, new(Band, Band.Level, Band.Crown))
            : DBErrorCode.UserNotJoinTeam;
    }

    /// <summary>Without a team the name is stored all the same.</summary>
    public async Task<DBResult> ChangeNameAsync(string userName)
    {
        if (!IsTeamDBValid)
            return DBErrorCode.NoInternetConnection;

        Expect(userName);
        Band.MyUserName = userName;
        OnMyDataChanged();
        return HasTeam()
            ? await R7NTeamServerConnector.UpdateTeamMemberScoreAsync(Band.AccessToken, new(Band, userName))
            : DBErrorCode.UserNotJoinTeam;
    }

    public async Task<DBResult> UploadMyTeamMemberMetaDataAsync()
    {
        if (!IsConnected)
            return DBErrorCode.NoInternetConnection;
        if (!Initialized)
            return DBErrorCode.NotInitialized;
        if (string.IsNullOrEmpty(Band.MyTeamId))
            return DBErrorCode.UserNotJoinTeam;

        var metaData = Band.GetTeamMemberMetaData(Band.HelpCount.ToString(CultureInfo.InvariantCulture));
        return await R7NTeamServerConnector.UpdateTeamMemberMetaDataAsync(Band.AccessToken, new(Band, metaData));
    }
}
