/*
 * Turns the reason of an ad report into the word that Email puts into the subject, as in "[AD
 * Report-BUG]"; a value outside the enum throws.
 */
namespace Cellora.Services;

static class AdReportReasonExtensions
{
    /// <summary>Support sorts its mails by these words.</summary>
    public static string Description(this AdReportReason reason) => reason switch
    {
        AdReportReason.Bug => "BUG",
        AdReportReason.Reward => "NO Reward",
        AdReportReason.Inappropriate => "Inappropriate",
        AdReportReason.Report => "Report",
        _ => throw new ArgumentOutOfRangeException(nameof(reason), reason, null),
    };
}
