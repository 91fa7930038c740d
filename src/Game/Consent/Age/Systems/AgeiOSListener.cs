/*
 * Turns the JSON that iOS sends into calls on PlatformSignal.Model and SignificantChangeConsent.
 * An age answer is read as an error, an invalid reason or a range, in that order, and updates the
 * model unless a retry has been scheduled instead. A parent's answer takes its own path and leaves
 * the age model alone. CreateInstance has to run before iOS can find the object.
 */
using System.Globalization;

namespace Cellora.Consent;

/// <summary>Takes the answers of iOS, which finds this object and its two methods by their names and hands them JSON.</summary>
sealed class AgeiOSListener : Component
{
    /// <summary>The question came before there was a view to show it in.</summary>
    public const string RetriableViewControllerError = "ViewController is not available";

    static AgeiOSListener? listener;

    static AgeiOSListener() => App.Resetting += () => listener = null;

    public static void CreateInstance()
    {
        // The object takes the class's name because iOS looks it up by that name; renaming the
        // class breaks the link.
        if (!IsAlive(listener))
            Scenes.Keep(new SceneObject(nameof(AgeiOSListener)) { (listener = new AgeiOSListener()) });
    }

    public void ResponseAgeRange(string? message)
    {
        R7NLogger.Log($"ResponseAgeRange received: {message}");
        if (string.IsNullOrEmpty(message))
            R7NLogger.LogError("Received empty message from iOS");
        else if (Attempt.Run(() => Take(Json.Read<AgeSignalResponseDTO>(message)!)))
            return;
        // Reached when the message is empty or reading it threw, for instance on the JSON text
        // null. The model still gets an answer, so CheckAge need not wait for its timeout.
        PlatformSignal.Model.Unknown(AgeSignalUnknownReason.Other);
    }

    public void ResponseSignificantChange(string? message)
    {
        if (string.IsNullOrEmpty(message))
            R7NLogger.LogWarning("Received empty ResponseSignificantChange from iOS");
        else
            Attempt.Run(() => Take(Json.Read<SignificantChangeResponseDTO>(message)!));
    }

    static void Take(SignificantChangeResponseDTO answer)
    {
        // Only the exact text "approval" approves; anything else without an error, even a missing
        // status, is reported as denied.
        if (string.IsNullOrEmpty(answer.error))
            SignificantChangeConsent.Report(answer.status == "approval");
        else
            R7NLogger.LogWarning($"SignificantChange error: {answer.error}");
    }

    static void Take(AgeSignalResponseDTO answer)
    {
        if (!string.IsNullOrEmpty(answer.error))
            TakeError(answer.error);
        else if (!string.IsNullOrEmpty(answer.invalid))
            TakeInvalid(answer.invalid);
        else
            TakeRange(AgeOf(answer.lowerBound), AgeOf(answer.upperBound), answer.ageRangeDeclaration);
    }

    static void TakeError(string error)
    {
        R7NLogger.Log($"ResponseAgeRange error: {error}");
        // The order matters: TryRetry uses up a try, so it is asked only for the retriable error.
        // While it returns true the model stays undecided; after three retries the next such error
        // is committed.
        if (error != RetriableViewControllerError || !PlatformSignalChecker.TryRetry())
            PlatformSignal.Model.Error(error);
    }

    static void TakeInvalid(string reason)
    {
        R7NLogger.Log($"AgeSignals invalid: {reason}");
        PlatformSignal.Model.Unknown(reason switch
        {
            "NotEligible" => AgeSignalUnknownReason.NotEligible,
            "DeclinedSharing" => AgeSignalUnknownReason.DeclinedSharing,
            _ => AgeSignalUnknownReason.Unknown,
        });
    }

    static void TakeRange(int lower, int upper, string? declaration)
    {
        R7NLogger.Log($"ResponseAgeRange parsed. lower={lower}, upper={upper}, declaration={declaration}, "
            + $"locale={RegionHelper.CurrentLocale()}, isTarget={PlatformSignalChecker.IsTarget()}");
        // An adult has a lower bound of at least 18 and no upper one. So 18 with no end is
        // verified, while 13 to 17, 18 to 20 and a range without bounds go on as supervised.
        if (upper != PlatformSignal.Model.NoAge || lower < PlatformSignalChecker.DefaultIosThreshold)
        {
            PlatformSignalChecker.TakeSupervised(lower, upper, SignificantChangeStatus.Ok);
            return;
        }
        R7NLogger.Log("Verified");
        PlatformSignal.Model.Verified();
    }

    /// <summary>
    /// A missing or unreadable bound becomes -1, which is below the threshold when it is the lower
    /// one.
    /// </summary>
    static int AgeOf(string? bound) =>
        int.TryParse(bound, CultureInfo.InvariantCulture, out var age) ? age : PlatformSignal.Model.NoAge;
}
