namespace Cellora.Engine;

/// <summary>Keeps one of several toggles on: another one turns it off, and nothing else does.</summary>
public sealed class ToggleGroup
{
    Toggle? current;

    public Toggle? Current => IsAlive(current) ? current : null;

    internal void Choose(Toggle toggle)
    {
        var before = Current;
        current = toggle;
        if (before is not null && before != toggle)
            before.Turn(false);
    }
}
