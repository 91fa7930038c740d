namespace Cellora;

/// <summary>A developer's key for a static method anywhere in the game. It counts on every screen.</summary>
class GlobalHotKeyAttribute(string comment, Key keyCode, params Key[] subKeyCodes) : KeyAttribute(comment, keyCode, subKeyCodes)
{
    [Obsolete("The comment comes first.")]
    public GlobalHotKeyAttribute(Key keyCode, string comment, params Key[] subKeyCodes) : this(comment, keyCode, subKeyCodes) { }
}
