namespace Cellora;

/// <summary>Lets a solution outline blink for as long as it is shown.</summary>
[Guarded]
sealed class HintAnimation : Component
{
    public List<BoxWidgetHandler> handlers = [];

    protected override void OnEnabled() => handlers.ForEach(static handler => handler.ActiveBlink = true);

    protected override void OnDisabled() => handlers.ForEach(static handler => handler.ActiveBlink = false);
}
