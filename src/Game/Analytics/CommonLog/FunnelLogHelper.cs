/*
 * Turns each step into one lower-case text and sends it as a funnel_log event. The named methods
 * only choose the step's name; the two SendLog overloads add the level and tutorial step, and Send
 * decides whether anything goes out. Initialize has to come first, because steps sent before it
 * are dropped, not kept for later.
 */
using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>
/// The steps that a new player passes, up to a level: they show where players are lost. Silent until it is initialised.
/// </summary>
[Guarded(GuardFamily.Utility)]
static class FunnelLogHelper
{
    const int DefaultLimit = 20;

    /// <summary>These are the same at whichever level the player stands.</summary>
    static readonly string[] sessionSteps =
        ["session_start", "loading_start", "loading_end", "tos_agreed", "cmp", "att", "push_permission"];

    /// <summary>
    /// After a reset nothing is sent until Initialize is called again.
    /// </summary>
    static FunnelLogHelper() => App.Resetting += () => (Initialized, LimitLevelNumber) = (false, DefaultLimit);

    public static bool Initialized { get; private set; }

    public static int LimitLevelNumber { get; private set; } = DefaultLimit;

    /// <summary>
    /// A second call replaces the limit; without an argument it goes back to 20.
    /// </summary>
    public static void Initialize(int limitLevelNumber = DefaultLimit) =>
        (Initialized, LimitLevelNumber) = (true, limitLevelNumber);

    /// <summary>
    /// For this and the other session steps the level doesn't appear in the text, but it still
    /// counts against the limit: a player beyond it sends none of them.
    /// </summary>
    public static void SendSessionStart(int playableLevel) => SendLog("session_start", playableLevel);
    public static void SendLoadingStart(int playableLevel) => SendLog("loading_start", playableLevel);
    public static void SendLoadingEnd(int playableLevel) => SendLog("loading_end", playableLevel);
    public static void SendTosAgree(int playableLevel) => SendLog("tos_agreed", playableLevel);
    public static void SendCmp(int playableLevel) => SendLog("cmp", playableLevel);
    public static void SendATT(int playableLevel) => SendLog("att", playableLevel);
    public static void SendPushPermission(int playableLevel) => SendLog("push_permission", playableLevel);

    public static void SendInterstitialStart(int levelNumber) => SendLog("interstitial_start", levelNumber);
    public static void SendInterstitialEnd(int levelNumber) => SendLog("interstitial_end", levelNumber);
    public static void SendLevelStart(int levelNumber) => SendLog("level_start", levelNumber);
    /// <summary>
    /// Level 3 and tutorial step 2 give tutorial_start_3_2.
    /// </summary>
    public static void SendLevelTutorialStart(int levelNumber, int tutorialStep) =>
        SendLog("tutorial_start", levelNumber, tutorialStep);
    public static void SendLevelTutorialEnd(int levelNumber, int tutorialStep) =>
        SendLog("tutorial_end", levelNumber, tutorialStep);
    public static void SendLevelClear(int levelNumber) => SendLog("level_clear", levelNumber);
    public static void SendLevelFail(int levelNumber) => SendLog("level_fail", levelNumber);

    public static void SendMainPageStart(int playableLevel) => SendLog("mainpage_start", playableLevel);
    public static void SendMainPageEnd(int playableLevel) => SendLog("mainpage_end", playableLevel);
    /// <summary>
    /// The popup's name becomes part of the step: Shop at level 7 is sent as shop_start_7.
    /// </summary>
    public static void SendPopupStart(string popupName, int playableLevel) => SendLog(popupName + "_start", playableLevel);
    public static void SendPopupEnd(string popupName, int playableLevel) => SendLog(popupName + "_end", playableLevel);

    /// <summary>
    /// level_start at level 7 becomes level_start_7, while session_start stays as it is. Names are
    /// compared exactly, before Send lowers their case, so a session step in other capitals would
    /// get a number. A new step without a level has to be added to sessionSteps.
    /// </summary>
    public static void SendLog(string eventName, int levelNumber) =>
        Send(sessionSteps.Contains(eventName) ? eventName : Invariant($"{eventName}_{levelNumber}"), levelNumber);

    public static void SendLog(string eventName, int levelNumber, int tutorialStep) =>
        Send(Invariant($"{eventName}_{levelNumber}_{tutorialStep}"), levelNumber);

    static void Send(string step, int levelNumber)
    {
        // The limit itself is included: with 20, level 20 is still reported and level 21 isn't.
        if (Initialized && levelNumber <= LimitLevelNumber)
            AnalyticsHelper.LogEvent("funnel_log", step.ToLowerInvariant());
    }
}
