/*
 * Holds the service's result texts and maps its failure reasons to UploadFailReason.
 */
namespace Cellora.CloudSave;

/// <summary>What the service says beside "success". Its spelling is not ours to mend.</summary>
static class ImprintaConstants
{
    public const string FirstSync = "firstSync";
    public const string Failure = "failure";
    public const string NoNeedForDataSync = "No Need for Data Sync";

    /// <summary>
    /// The match is exact, down to the trailing blank in the second text. Null and texts not listed
    /// give Unknown.
    /// </summary>
    public static UploadFailReason ReasonStrToUploadFailReason(string? reason) => reason switch
    {
        "Unauthorized device" => UploadFailReason.SessionExpired,
        "Error occured in update server data " => UploadFailReason.ServerUpdateFail,
        "Invalid input" => UploadFailReason.NeedUpdateClient,
        "Error occured in update data" => UploadFailReason.NeedHelpContact,
        _ => UploadFailReason.Unknown,
    };
}
