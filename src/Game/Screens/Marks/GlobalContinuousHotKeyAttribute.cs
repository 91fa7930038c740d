namespace Cellora;

sealed class GlobalContinuousHotKeyAttribute(string comment, Key keyCode, params Key[] subKeyCodes)
    : GlobalHotKeyAttribute(comment, keyCode, subKeyCodes)
{
    public override bool IsContinuous => true;
}
