namespace Cellora.Settings;

/// <summary>A popup of the cloud save: the back key is its close button, with the same sound.</summary>
[Guarded]
abstract class SyncPopup : PopupHandler
{
    public override void OnEscape()
    {
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        OnClickClose();
    }

    protected virtual void OnClickClose() => Close();

    protected static Label Centred(string text) => new(text, Fonts.Body) { Wraps = true, Color = Palette.Slate };

    protected static Row SideBySide(Element left, Element right) =>
        new() { Spacing = 16, ChildWidth = ChildSize.Fill, With = { left, right } };
}
