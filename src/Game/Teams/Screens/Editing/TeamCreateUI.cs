/*
 * Founds a team from the form that TeamEditHolder keeps. A click on the button passes the checks
 * one by one: maintenance, length of the name, price, the player's own name, forbidden words and
 * the waiting day. Only then is the team created, under TeamCalls.Locked. Success empties the form
 * and hides the view, and Redraw brings it back.
 */
namespace Cellora.Teams;

/// <summary>The Create view: the form, and all that is checked before a team is founded.</summary>
[Guarded]
sealed class TeamCreateUI : TeamUIBase
{
    /// <summary>The first badge is one of these.</summary>
    const int OfferedBadges = 45;

    readonly TeamEditHolder teamEditHolder = new();
    Label price = null!;

    /// <summary>A name that was cut at its longest may end with a blank.</summary>
    Team Entered => teamEditHolder.teamData with { Name = teamEditHolder.teamData.Name?.Trim() };

    public override Element Layout() => new Column
    {
        Align = Align.Top, Padding = new(0, 14, 0, 0),
        With =
        {
            this,
            new ScrollColumn
            {
                Body =
                {
                    Padding = new(0, 12, 0, 0),
                    With = { new Panel { Padding = new(24, 16, 24, 16), With = { teamEditHolder.Layout() } } },
                },
            },
            new HexButton(ButtonLook.Amber, "")
            {
                Name = "found", Size = new(400, 84), Sound = TeamLook.ClickSound, IsSerious = true, ClickedAsync = OnClickCreate,
                Face = { (price = new Label("", Fonts.Title) { Markup = true, Icons = ["coin_rimmed"], Color = Palette.Slate }) },
            },
        },
    };

    public override void Redraw()
    {
        Activate(); // it has hidden itself if it has founded a team before
        // Without a team as argument, Setup shows the form's own teamData again, so what was
        // entered before is kept.
        teamEditHolder.Setup(listener: null);
        price.Text = Teams.GetTeamCreatePriceText();
    }

    protected override void OnCreated()
    {
        // The badge is drawn from 0 to 44, and before Redraw, which puts its picture into the
        // form.
        teamEditHolder.teamData.BadgeIndex = Chance.Source.Next(OfferedBadges);
        Redraw();
    }

    async Task OnClickCreate()
    {
        if (TeamCalls.StopsForMaintenance())
            return;
        // The name is checked without blanks at its ends, so "ab " is judged as "ab". Entered is
        // read again after the wait for the player's name, so the team is founded with what the
        // form holds by then.
        if (TeamChecks.IsTooShort(Entered.Name))
            MessageBoxAnim.Show("Team name should be at least three characters!");
        else if (CanPay() && await InputNamePopup.EnsureName())
            await CreateTeam(Entered);
    }

    static bool CanPay()
    {
        var canPay = Teams.GetBand().BeforeCreateMyTeam(out var failMessage);
        // A refusal without a message still stops the founding, only without a word to the player.
        if (!canPay && !string.IsNullOrWhiteSpace(failMessage))
            MessageBoxAnim.Show(failMessage);
        return canPay;
    }

    async Task CreateTeam(Team team)
    {
        if (TeamChecks.StopsForBadWords(team) || TeamChecks.StopsForWaitingDay())
            return;

        var result = await TeamCalls.Locked(
            Teams.CreateMyTeamAsync(team.Name, team.Description, team.BadgeIndex, team.MinLevel, team.IsClosed));
        if (result.IsSuccess)
        {
            // Only success empties the form. After a failure the entries stay, so the player can
            // correct them and try again.
            teamEditHolder.UpdateInfoToDefault();
            Deactivate();
        }
        else if (result.error == DBErrorCode.AlreadyHasJoinedTeam)
            MessageBoxAnim.Show("You are in a team already.");
        else
            TeamCalls.Tell(result.error);
    }
}
