namespace Cellora;

/// <summary>A developer's key for a public method of a page or popup. It counts while that screen is shown.</summary>
class HotKeyAttribute(string comment, Key keyCode, params Key[] subKeyCodes) : KeyAttribute(comment, keyCode, subKeyCodes)
{
    [Obsolete("The comment comes first.")]
    public HotKeyAttribute(Key keyCode, string comment, params Key[] subKeyCodes) : this(comment, keyCode, subKeyCodes) { }
}
