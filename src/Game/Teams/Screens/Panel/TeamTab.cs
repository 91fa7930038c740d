using System.Collections;
using Cellora.Account;
using Cellora.Net;

namespace Cellora.Teams;

/// <summary>Chooses what the team panel shows: the lock, no connection, the three tabs, or the own team.</summary>
[Guarded]
sealed partial class TeamTab : Component, ITeamTopNodeListener
{
    /// <summary>A chat that connects again sooner, as after the computer's sleep, takes nobody's caret away.</summary>
    const float ShortestLoss = 1;

    /// <summary>Seconds between two looks whether the server has left a question unanswered.</summary>
    public const float RetryTime = 5;

    (int Level, int Crown)? score;
    int reloadsUnderWay;
    bool isCutOff;

    public TabIndex CurrentTabIndex { get; private set; }

    /// <summary>The first connection is still being made, so its lack is no news.</summary>
    public bool IsStarting
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    static TeamDBController Teams => TeamDBController.Instance;

    public void Init(Band band)
    {
        TimerManager.Instance.Initialize(new TimerDatasource());
        Teams.Initialize(band);
        ConnectChat();
        ShowState();
        ReadForRanking().Forget();
    }

    public void Refresh()
    {
        isCutOff = false;
        Reload().Forget();
    }

    /// <param name="level">What the team knows as a member's level: in this game, the stars.</param>
    /// <param name="crown">Below 0 they stay as they are.</param>
    public void UpdateScore(int level, int crown)
    {
        score = (level, crown);
        Teams.UpdateMyScoreAsync(level, crown).Forget();
    }

    /// <summary>For a maintenance. It holds until the next refresh, or until the connection comes anew.</summary>
    public void SetDisconnected()
    {
        isCutOff = true;
        ShowState();
    }

    public void OnClickTab(TabIndex tabIndex)
    {
        topNodeHandler.SetCurrentTab(tabIndex);
        if (tabIndex == CurrentTabIndex)
        {
            GetTeamUI(tabIndex).Redraw();
            return;
        }
        GetTeamUI(CurrentTabIndex).Deactivate();
        CurrentTabIndex = tabIndex;
        GetTeamUI(tabIndex).Activate();
    }

    protected override void OnEnabled()
    {
        TeamDBController.OnConnectionChanged.AddListener(OnChangeDBConnection);
        TeamDBController.OnMyDataValueChanged.AddListener(OnChangeMyData);
        TeamDBController.OnSocketConnectedAction += OnReconnected;
        TeamDBController.OnSocketDisconnectedAction += OnDisconnected;
        TaloranHelper.OnCompleteInit += OnLoginEnded;
        Run(CatchUp());
    }

    protected override void OnDisabled()
    {
        TeamDBController.OnConnectionChanged.RemoveListener(OnChangeDBConnection);
        TeamDBController.OnMyDataValueChanged.RemoveListener(OnChangeMyData);
        TeamDBController.OnSocketConnectedAction -= OnReconnected;
        TeamDBController.OnSocketDisconnectedAction -= OnDisconnected;
        TaloranHelper.OnCompleteInit -= OnLoginEnded;
    }

    void OnChangeDBConnection(bool connected)
    {
        Debugger.Verbose($"team db debug TeamSceneHandler::OnChangeDBConnection {connected}");
        if (connected)
            OnReconnected();
        else
            ShowState();
    }

    void OnDisconnected() => Later(ShortestLoss, ShowState);

    void OnLoginEnded(LoginResult result, LoginBridge.TYPE type) => ConnectAfterLogin().Forget();

    /// <summary>The player was faster than the login. If it has worked, the team comes with the chat.</summary>
    async Task ConnectAfterLogin()
    {
        if (Teams.Initialized)
            await Teams.ManuallyConnectSocketAsync();
        ShowState();
    }

    /// <summary>The player may have been accepted or kicked out meanwhile.</summary>
    void OnReconnected()
    {
        isCutOff &= TaloranHelper.IsServiceUnavailable;
        Reload().Forget();
    }

    void OnChangeMyData(User data, Team team)
    {
        ConnectChat();
        ShowState();
        if (Teams.IsOpen)
            (Teams.HasTeam() ? myTeamUI : GetTeamUI(CurrentTabIndex)).Refresh();
    }

    async Task Reload()
    {
        reloadsUnderWay++;
        ShowState();
        await ReadTeam();
        reloadsUnderWay--;
        ShowState();
    }

    /// <summary>
    /// Repeats a login that has failed, and puts a question again that got no answer. Without the chat that is left to its next
    /// connection.
    /// </summary>
    IEnumerator CatchUp()
    {
        while (true)
        {
            TaloranHelper.TryAgain().Forget();
            yield return Wait.Seconds(RetryTime);
            if (Teams is { IsBehind: true, IsSocketConnected: true } && !TaloranHelper.IsServiceUnavailable)
                ReadTeam().Forget();
        }
    }

    async Task ReadTeam()
    {
        if (!await Teams.UpdateMyInfoAsync())
            return;

        if (Teams.IsSocketConnected && !Teams.HasTeam())
            Teams.ConnectChatRoom(); // an applicant hears the answer only in the team's room

        // The refresh has put the server's score in the place of ours, which may be newer.
        if (score is var (level, crown) && level != Teams.MyData.Level
            && (await Teams.UpdateMyScoreAsync(level, crown)).IsSuccess)
            await Teams.UpdateMyInfoAsync();
    }

    /// <summary>The ranking on the same page must know the player's team, also if this panel has never been open.</summary>
    async Task ReadForRanking()
    {
        await Frames.Until(static () => Teams.IsTeamDBValid);
        if (!IsActive)
            await Teams.UpdateMyInfoAsync();
    }

    static void ConnectChat()
    {
        if (Teams is { IsOpen: true, IsSocketConnected: false })
            Teams.ManuallyConnectSocketAsync().Forget();
    }

    void ShowState()
    {
        var (isOpen, hasTeam) = (Teams.IsOpen, Teams.HasTeam());
        var isOnline = Teams is { IsConnected: true, IsSocketConnected: true } && !isCutOff;
        var isKnown = isOpen && isOnline && Teams.IsLoaded;
        (soloGO.Active, groupGO.Active) = (isKnown && !hasTeam, isKnown && hasTeam);
        ShowHeading(groupGO.Active);

        if (!isOpen)
            stateView.Show("icon_lock", "Teams are locked", Teams.GetUnlockText().Replace("=yellow>", $"={UnlockColor}>"));
        else if (soloGO.Active || groupGO.Active || IsStarting)
            stateView.Active = false;
        else if ((isOnline && reloadsUnderWay > 0) || !TaloranHelper.IsInitFinished)
            stateView.ShowLoading();
        else
            ServiceUnavailableUiHelper.ApplyNoConnectionText(stateView, triesByItself: true);
    }

    void ShowHeading(bool isOwnTeam)
    {
        frame.Title = isOwnTeam ? "My team" : "Teams";
        frame.Caption = Addresses.IsServerBuiltIn ? "On this computer only" : soloGO.Active ? "Find your team" : "";
    }

    TeamUIBase GetTeamUI(TabIndex tabIndex) => soloViews[(int)tabIndex];
}
