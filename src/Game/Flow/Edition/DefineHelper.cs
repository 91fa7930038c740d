namespace Cellora.Flow;

/// <summary>The flags of this build.</summary>
static class DefineHelper
{
    public static bool IsDeploy => true;

    public static bool IsEditor => false;

    /// <summary>A desktop counts as one: it has a back key, and its games have a way to quit.</summary>
    public static bool IsAndroidDevice => true;

    public static bool IsIOSDevice => false;
}
