namespace Cellora.Engine;

/// <summary>Children below each other, the first one on top.</summary>
public class Column(string name = "") : Line(name, 1);
