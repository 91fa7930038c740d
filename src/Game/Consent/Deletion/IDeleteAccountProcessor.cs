namespace Cellora.Consent;

/// <summary>The steps of a deletion, for a host that wants to hand them over. The settings popup takes its own.</summary>
interface IDeleteAccountProcessor
{
    Task<ErrorReason> DeleteUser();

    Task<ErrorReason> DeleteRemoteData();

    Task<ErrorReason> DeleteLocalData();

    ErrorReason LogEventDeleteAccount();

    void OnFail(ErrorReason error);
}
