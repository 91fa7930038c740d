namespace Cellora.Consent;

// How the check was once set up. None of it has any effect now.
partial class Controllers
{
    public const string UseCheckAgeAsync = "Await Controllers.CheckAgeAsync, which needs no initialisation and no parameters.";

    [Obsolete(UseCheckAgeAsync)]
    public static int Init() => R7NConstants.Fail;

    [Obsolete(UseCheckAgeAsync)]
    public static void CheckAge(int threshold1, int? threshold2 = null, int? threshold3 = null) { }

    [Obsolete(UseCheckAgeAsync)]
    public static void SetListener(IAgeSignalsListener listener) { }

    [Obsolete(UseCheckAgeAsync)]
    public static void SetTargetLocales(string[] countries) { }
}
