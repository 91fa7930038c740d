namespace Cellora;

/// <summary>
/// A list on a page of a <see cref="HorizontalOnlyScrollRect"/>. Like every scroll view, it hands a drag that begins across its
/// own direction to the one around it.
/// </summary>
sealed class VerticalRoutingScrollRect(string name = "") : ScrollView(name);
