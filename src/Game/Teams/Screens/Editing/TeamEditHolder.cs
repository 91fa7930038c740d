namespace Cellora.Teams;

/// <summary>The form for a team's settings, both for founding and for editing one.</summary>
[Guarded]
sealed partial class TeamEditHolder : Component
{
    const int LevelStep = 50;

    /// <summary>What the form shows. What it has no field for is carried along.</summary>
    public Team teamData;

    ITeamEditListener? listener;

    public void Setup(Team team, ITeamEditListener? listener)
    {
        teamData = team;
        Setup(listener);
    }

    public void Setup(ITeamEditListener? listener)
    {
        this.listener = listener;
        (teamName.Text, teamDesc.Text) = (teamData.Name ?? "", teamData.Description ?? "");
        fixedName?.Text = teamData.Name;
        OnChangedTeamName();
        OnChangedDescription();
        ShowChoices();
    }

    /// <summary>The badge stays.</summary>
    public void UpdateInfoToDefault() => Setup(new() { BadgeIndex = teamData.BadgeIndex }, listener);

    protected override void OnCreated()
    {
        teamName.Changed += OnChangedTeamName;
        teamName.Submitted += teamName.Edit; // only the button founds a team
        teamDesc.Changed += OnChangedDescription;
    }

    protected override void OnEnabled()
    {
        SubscribeUntilDisabled(Screen.Resized, _ => FitWindow());
        FitWindow();
    }

    /// <summary>The longest description has three lines. Where the form would not be whole with them, it shows two.</summary>
    void FitWindow()
    {
        teamDesc.Height = 114;
        if (Owner.FindAbove<ScrollView>() is { } view && view.Content!.Height > view.Height)
            teamDesc.Height = 82;
    }

    void OnChangedTeamName()
    {
        (teamData.Name, nameTextLength.Text) = (teamName.Text, CounterOf(teamName));
        listener?.OnChangedTeamName(teamName.Text);
    }

    void OnChangedDescription()
    {
        (teamData.Description, descTextLength.Text) = (teamDesc.Text, CounterOf(teamDesc));
        listener?.OnChangedDescription(teamDesc.Text);
    }

    async Task OnClickBadgeBrowse()
    {
        if (await TeamPopupUtility.ShowAsync(nameof(SelectBadgePopup), teamData.BadgeIndex) is int index)
            teamData.BadgeIndex = index;
        ShowChoices();
    }

    void OnClickTeamType()
    {
        teamData.IsClosed = !teamData.IsClosed;
        ShowChoices();
    }

    /// <summary>Nobody may ask for more than they have themselves.</summary>
    void OnClickRequiredLevel(int direction)
    {
        var level = Math.Max(teamData.MinLevel + direction * LevelStep, 0);
        if (direction < 0 || TeamDBController.Instance.MyData.Level >= level)
            teamData.MinLevel = level;
        else
            MessageBoxAnim.Show($"You need {Digits.Group(level)} stars yourself\nto ask for as many.");
        ShowChoices();
    }

    static string CounterOf(TextBox box) => TeamLook.Fraction(box.Text.Length, box.MaxLength);

    void ShowChoices()
    {
        badgeFlag.Picture = TeamLook.Badge(teamData.BadgeIndex);
        teamType.Text = teamData.IsClosed ? "Closed" : "Open";
        requiredLevelText.Text = Digits.Group(teamData.MinLevel);
    }
}
