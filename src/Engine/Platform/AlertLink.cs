namespace Cellora.Engine;

/// <summary>Words in the text of an alert, and the web page that they open.</summary>
public sealed record AlertLink(string Text, string Address);
