namespace Cellora.CloudSave;

enum UploadFailReason
{
    /// <summary>Another device has taken the copy over.</summary>
    SessionExpired,
    ServerUpdateFail,
    NeedUpdateClient,
    NeedHelpContact,
    Unknown,
}
