namespace Cellora.Teams;

/// <summary>
/// Asks under which name the player appears in teams, and closes with it. Its parameter is a name to start with, or true where
/// there is no way around it.
/// </summary>
[Guarded]
sealed partial class InputNamePopup : BasePopupHandler
{
    public enum ValidateResult
    {
        OK,
        BadWord,
        Occupied,
        TooShort,
    }

    /// <summary>A name that was cut at its longest may end with a blank.</summary>
    string Entered => inputField.Text.Trim();

    /// <summary>Asks only a player who has no name yet.</summary>
    /// <returns>False if they would not give one.</returns>
    public static async Task<bool> EnsureName() =>
        Teams.IsMyUserExist() || await TeamPopupUtility.ShowAsync(nameof(InputNamePopup)) is string;

    [Guarded(Failure = ValidateResult.BadWord)]
    public static ValidateResult ValidateName(string value) =>
        BadWordFilter.IsContainBadWord(value) ? ValidateResult.BadWord
        : TeamChecks.IsTooShort(value) ? ValidateResult.TooShort
        : ValidateResult.OK;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        frame.CloseButton.Active = param is not true;
        inputField.Text = param as string ?? "";
        OnInputFieldChanged();
    }

    public override void OnDidEnter(object? param) => inputField.Edit();

    public override bool CanEscape() => frame.CloseButton.Active && base.CanEscape();

    protected override void OnCreated()
    {
        inputField.Changed += OnInputFieldChanged;
        inputField.Submitted += OnClickOK;
    }

    void OnInputFieldChanged()
    {
        var result = ValidateName(Entered);
        (okButton.Interactable, errorMessage.Active) = (result == ValidateResult.OK, result != ValidateResult.OK);
        errorMessage.Text = "<sprite=5> "
            + (result == ValidateResult.TooShort ? TeamChecks.TooShortText : TeamChecks.BadNameText);
    }

    void OnClickOK()
    {
        if (!okButton.Interactable)
        {
            inputField.Edit(); // the enter key has taken the caret away, and the name isn't finished
            return;
        }
        if (TeamCalls.StopsForMaintenance())
            return;
        Teams.ChangeNameAsync(Entered).Forget();
        Close(Entered);
    }
}
