namespace Cellora;

/// <summary>Moves a thing in the world down by a fixed part of the screen, or up by what covers the lower edge.</summary>
[Guarded]
sealed class SafeAreaControl : Component
{
    public const float TOP_INSET_RATIO = 0.095f;

    public AlignOption uiAlign;

    float applied;

    protected override void OnCreated()
    {
        Apply();
        Subscribe(Screen.Resized, _ => Apply());
    }

    void Apply()
    {
        if ((Owner.FindCameraForObject() ?? Camera.Main) is not { } camera)
            return;
        var pixels = uiAlign == AlignOption.TOP ? -TOP_INSET_RATIO * Screen.Height : ScreenEdges.Bottom;
        var shift = pixels * 2 * camera.Size / Screen.Height;
        Owner.Y += shift - applied;
        applied = shift;
    }
}
