/*
 * Fades a form in and out below a button that stays in view. Layout registers the states by name
 * and puts the animator, this component, the button and the form into one column. Open and Close
 * then play those states, whether called by a click or by the component being enabled or disabled.
 */
namespace Cellora.Tools;

/// <summary>A developer's form that lies over a screen and folds away, all but its button.</summary>
[Guarded]
sealed class CheatFormAnimator : Component
{
    const float Seconds = 0.15f;

    readonly Animator animator = new();
    bool isOpened;

    /// <param name="form">What is shown while it is open.</param>
    public Column Layout(Element form)
    {
        animator
            .With("Open", () =>
            {
                form.Active = true;
                return form.OpacityTo(1, Seconds);
            })
            .With("Close", () => form.OpacityTo(0, Seconds), then: "Closed")
            .With("Closed", () =>
            {
                // Follows "Close", so the form stays active while it fades.
                form.Active = false;
                return null;
            });
        return new()
        {
            Spacing = 16,
            With = { animator, this, new SmallButton(ButtonLook.Petrol, "Show / hide") { Clicked = OnClickShowHide }, form },
        };
    }

    protected override void OnEnabled() => Open();

    protected override void OnDisabled() => Close();

    public void Open()
    {
        isOpened = true;
        animator.Play("Open");
    }

    public void Close()
    {
        isOpened = false;
        animator.Play("Close");
    }

    void OnClickShowHide()
    {
        // The flag changes as a fade starts, so a click during it asks for the opposite state.
        if (isOpened)
            Close();
        else
            Open();
    }
}
