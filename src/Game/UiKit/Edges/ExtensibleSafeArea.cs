namespace Cellora;

/// <summary>
/// Anchors the panel that it sits on to the part of the screen that nothing covers, as its extensions adjust it.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed class ExtensibleSafeArea : Component
{
    const float FakeNotchRatio = 0.05f;

    List<AbstractSafeAreaExtension> extensions = [];

    /// <summary>To try a layout: pretends that the upper and the lower edge are covered.</summary>
    public bool fakeNotch { get; set; }

    protected override void OnStarted()
    {
        extensions = [.. Owner.Components.OfType<AbstractSafeAreaExtension>()];
        UpdateAnchor();
        Subscribe(Screen.Resized, _ => UpdateAnchor());
    }

    protected override void OnFrame()
    {
        if (NeedUpdate())
            UpdateAnchor();
    }

    bool NeedUpdate() => extensions.Exists(static extension => extension.NeedUpdate());

    void UpdateAnchor()
    {
        var (area, notch) = (Screen.SafeArea, fakeNotch ? FakeNotchRatio * Screen.Height : 0);
        area = area with { Y = area.Y + notch, Height = area.Height - 2 * notch };
        extensions.ForEach(extension => extension.ChangeSafeAreaInPixel(ref area));
        area = Rect.Between(area.Min / Screen.Size, area.Max / Screen.Size);
        extensions.ForEach(extension => extension.ChangeSafeAreaInRatio(ref area));
        ((Element)Owner).Anchor = new(area.Min, area.Max);
    }
}
