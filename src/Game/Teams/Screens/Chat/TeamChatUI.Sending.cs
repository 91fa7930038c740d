/*
 * Handles what the player sends from the chat: messages, lives, and answers to requests to join.
 * Each path first passes the checks that may stop it, and then starts its call without waiting for
 * it. The checks named StopsFor return true when the caller must give up, and tell the player why,
 * though not again at every try. The flags and the toast time hold back those repeats.
 */
using Cellora.Account;
using Cellora.Analytics;
using Cellora.Consent;

namespace Cellora.Teams;

// What the player says and answers, and all that may keep them from it.
partial class TeamChatUI : IChatItemClickListener
{
    public const int MaxChatTextLength = 90;

    const float BanToastPause = 1;

    bool isShowingSupervisedAlert;
    bool isShowingServiceUnavailableAlert;
    double nextBanToast;

    public void OnClickAnswerRequestJoin(ChatMessage msg, bool isAccepted)
    {
        // The age check comes before the sound, so a stopped answer gives no click.
        if (StopsForAge())
            return;
        JxSoundHelper.Play(TeamLook.ClickSound);
        if (!TeamCalls.StopsForMaintenance())
            Answer(msg, isAccepted).Forget();
    }

    public void OnClickSendHeart(ChatMessage msg)
    {
        if (!StopsForAge())
            TeamCalls.Succeeds(Teams.SendHeartAsync(msg)).Forget();
    }

    void OnChatTyping()
    {
        // This runs at each change of the text, so the message comes when the 90th character is
        // reached, and again at a change that leaves the text that long. A banned player is not
        // told.
        if (!TaloranHelper.IsBanned && chatInputField.Text.Length >= MaxChatTextLength)
            MessageBoxAnim.Show(FormattableString.Invariant($"The maximum number of characters is {MaxChatTextLength}!"));
    }

    /// <summary>The text leaves the box whatever becomes of it. Whoever may write keeps the caret, for the next line.</summary>
    void OnChatFinished()
    {
        // The text is taken first, because the box is emptied before the checks run.
        var text = chatInputField.Text;
        chatInputField.EndEdit();
        chatInputField.Text = "";
        if (StopsForAge() || StopsForBan())
            return;
        if (TaloranHelper.IsServiceUnavailable)
        {
            ShowServiceUnavailableAlertOnce().Forget();
            return;
        }
        // Only a player who has passed the checks gets here. A blank text is not sent, but the
        // caret still returns.
        chatInputField.Edit();
        if (!text.IsBlank())
            Send(text).Forget();
    }

    static async Task Send(string text)
    {
        if (BadWordFilter.IsContainBadWord(text))
            MessageBoxAnim.Show("Your message is inappropriate!");
        else
            TeamCalls.Tell((await Teams.SendNormalChatMessageAsync(text)).error);
    }

    /// <summary>Only the log after a broken connection shows it, so the player may come back to the chat later.</summary>
    static async Task TellOfLostLine()
    {
        // The lost line is taken only once the player is looking, so that its message is not spent
        // unseen.
        await Frames.Until(static () => Teams.GetBand().IsPlayerLooking);
        if (Teams.TakeLostLine())
            TeamCalls.Tell(DBErrorCode.TransactionFail);
    }

    async Task Answer(ChatMessage request, bool isAccepted)
    {
        var call = isAccepted ? Teams.AcceptJoinRequestAsync(request) : Teams.DeclineJoinRequestAsync(request);
        var code = (await TeamCalls.Locked(call)).error;
        // The list is rebuilt whether the call succeeded or not, and before the player is told of
        // the result.
        UpdateChat();
        // Only accepting has its own words for a full team or a user who has joined another. A
        // decline with the same codes passes null.
        TeamCalls.Tell(code, code switch
        {
            DBErrorCode.TeamIsFull when isAccepted => TeamCalls.FullText,
            DBErrorCode.AlreadyHasJoinedTeam when isAccepted => "This user already joined another team.",
            _ => null,
        });
    }

    [NonTryCatchable]
    bool StopsForAge()
    {
        if (!Controllers.IsRestricted(Restrictions.Chat))
            return false;
        // While the alert is open, further tries are stopped without a second one.
        if (!isShowingSupervisedAlert)
            ShowSupervisedChatAlert();
        return true;
    }

    [NonTryCatchable]
    bool StopsForBan()
    {
        if (TaloranHelper.FindBan(BanRestriction.TeamChat) is not { } ban)
            return false;
        // After a toast at time 10 the next can come at 11. A try at 10.4 is stopped all the same,
        // but silently.
        if (Clock.Time >= nextBanToast)
        {
            nextBanToast = Clock.Time + BanToastPause;
            MessageBoxAnim.Show("Team chat is restricted until " + ban.GetExpiredAtLocalString());
        }
        return true;
    }

    /// <summary>In Portuguese, because it is Brazil's law that closes the chat.</summary>
    void ShowSupervisedChatAlert()
    {
        // The flag is set before the alert opens, because the alert's callback is what clears it.
        isShowingSupervisedAlert = true;
        NativeInterface.ShowAlert(
            "Aviso: Lei nº 15.211/2025",
            "Em conformidade com a Lei nº 15.211/2025, o chat foi desativado para menores de 18 anos no Brasil.\n"
            + "Priorizamos sua proteção e o seu melhor interesse.",
            "Entendi",
            _ => isShowingSupervisedAlert = false);
        AnalyticsHelper.LogEvent("chatban");
    }

    async Task ShowServiceUnavailableAlertOnce()
    {
        if (isShowingServiceUnavailableAlert)
            return;
        isShowingServiceUnavailableAlert = true;
        // The flag is cleared even if the alert throws. Otherwise the alert could not be shown
        // again by this chat.
        try { await TaloranHelper.ShowServiceUnavailableAlert(); }
        finally { isShowingServiceUnavailableAlert = false; }
    }
}
