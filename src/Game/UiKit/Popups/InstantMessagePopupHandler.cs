namespace Cellora;

/// <summary>Tells the player one thing. Its parameter is the text.</summary>
[Guarded]
sealed partial class InstantMessagePopupHandler : PopupHandler
{
    public override void OnWillEnter(object? param) => description.Text = (string?)param ?? "";

    public override void OnEscape() => Close();

    void OnClickOk() => Close();
}
