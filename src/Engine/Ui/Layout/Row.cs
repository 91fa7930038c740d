namespace Cellora.Engine;

/// <summary>Children side by side at its middle height, the first one on the left.</summary>
public class Row : Line
{
    public Row(string name = "") : base(name, 0) => Align = Align.Left;
}
