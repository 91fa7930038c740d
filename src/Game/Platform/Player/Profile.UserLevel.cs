using System.Globalization;

namespace Cellora;

// The user level: a set of switches that the server holds for each player.
partial class Profile
{
    public const int SUPERUSER = 0x40000000;
    public const int LOG_LOCAL = 0x20000000;
    public const int LOG_REMOTE = 0x10000000;
    public const int ENABLE_CHEAT = 0x08000000;
    public const int AD_TEST = 0x04000000;
    public const int DUMMY_AD = 0x01000000;
    public const int ECHO_INPUT = 0x00800000;
    public const int BIG_MOUTH = 0x00400000;
    public const int IAP_WHALE = 0x00004000;

    /// <summary>Four bits that hold one of the frequencies below, in quarters.</summary>
    public const int AD_FREQ = 0x00000F00;
    public const int F_QUARTER = 1;
    public const int F_HALF = 2;
    public const int F_ONE = 4;
    public const int F_TWO = 8;
    public const int F_THREE = 12;

    /// <summary>No switch is on, and ads come as often as usual.</summary>
    public const int DEFAULT_USER_LV = F_ONE << 8;

    public static event Action? OnCompleteSetUserLv;

    /// <summary>The stored one, from the first moment on.</summary>
    public static int UserLv => Preferences.GetInt("Profile.userLv", DEFAULT_USER_LV);

    public static bool IsSuperUser => Has(SUPERUSER);
    public static bool IsLogLocal => Has(LOG_LOCAL);
    public static bool IsLogRemote => Has(LOG_REMOTE);
    public static bool IsAdTest => Has(AD_TEST);
    public static bool IsDummyAD => Has(DUMMY_AD);
    public static bool IsEchoInput => Has(ECHO_INPUT);
    public static bool IsBigMouth => Has(BIG_MOUTH);
    public static bool IsIapWhale => Has(IAP_WHALE);

    /// <summary>No server can switch the testers' cheats on in a game that ships: only whoever starts it.</summary>
    public static bool IsEnableCheat { get; set; }

    /// <summary>How often ads come; 1 is usual.</summary>
    public static float AdFrequency => GetFloat4Bit((UserLv & AD_FREQ) >> 8);

    public static void SetUserLv(int lv)
    {
        if (lv < 1)
        {
            R7NLogger.LogWarning($"Profile.SetUserLv out of range set to default : {lv}");
            lv = DEFAULT_USER_LV;
        }
        Preferences.Set("Profile.userLv", lv);
        Debugger.EnableLocalLog = R7NLogger.EnableLocalLog = IsLogLocal;
        R7NLogger.Log($"Profile.SetUserLv: {lv}  {ToString()}");
        OnCompleteSetUserLv.Raise();
    }

    public static float GetFloat4Bit(int iv) => iv * 0.25f;

    /// <summary>The user level in short words.</summary>
    public static new string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"SU({IsSuperUser}) LL({IsLogLocal}) LR({IsLogRemote}) EC({IsEnableCheat}) AT({IsAdTest}) "
        + $"DA({IsDummyAD}) EI({IsEchoInput}) IW({IsIapWhale}) FQ({AdFrequency})");

    static bool Has(int flag) => (UserLv & flag) != 0;
}
