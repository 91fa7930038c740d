/*
 * Starts the staggered entrance of the parts that Layout built, and closes on the button or on
 * escape.
 */
namespace Cellora.Play;

/// <summary>Praises the end of the tutorial.</summary>
[Guarded]
sealed partial class TutorialClearPopupHandler : PraisePopupHandler
{
    public override void OnWillEnter(object? param) => praise.Enter("se_clearpopup", title, textClear, btnRoot);

    public override void OnEscape()
    {
        // Escape presses no button, so the click is played here.
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        OnClickNext();
    }

    void OnClickNext() => Close();
}
