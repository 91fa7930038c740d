namespace Cellora;

/// <summary>What kind of build this is: the one that players get, for a desktop.</summary>
static class Define
{
    public const bool IS_DEPLOY = true;
    public const bool IS_DEVELOP = false;
    public const bool IS_STANDALONE = true;
    public const bool IS_STANDALONE_DEVICE = true;
    public const bool IS_EDITOR = false;
    public const bool IS_ANDROID = false;
    public const bool IS_ANDROID_DEVICE = false;
    public const bool IS_IOS = false;
    public const bool IS_IOS_DEVICE = false;
}
