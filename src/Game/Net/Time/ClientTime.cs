namespace Cellora.Net;

/// <summary>The server's time with a tester's own shift on top.</summary>
static class ClientTime
{
    public const string JumpSecKey = "ClientTime_JumpSec";

    public static int JumpSec
    {
        get => Preferences.GetInt(JumpSecKey);
        set => Preferences.Set(JumpSecKey, value);
    }

    public static DateTime GetClientTime(bool ignoreServerJumpSec) =>
        ServerTime.Instance.GetServerTime(ignoreServerJumpSec).AddSeconds(ServerTime.Instance.IsCheater ? JumpSec : 0);
}
