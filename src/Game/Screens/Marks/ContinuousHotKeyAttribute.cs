namespace Cellora;

sealed class ContinuousHotKeyAttribute(string comment, Key keyCode, params Key[] subKeyCodes)
    : HotKeyAttribute(comment, keyCode, subKeyCodes)
{
    public override bool IsContinuous => true;
}
