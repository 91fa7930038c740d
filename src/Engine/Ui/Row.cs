namespace Cellora.Engine;

/// <summary>Children side by side, the first one on the left.</summary>
public class Row(string name = "") : Line(name, 0);
