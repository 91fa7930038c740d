using Cellora.Account;
using Cellora.Net;

namespace Cellora.CloudSave;

/// <summary>Where the cloud save's service is.</summary>
sealed class ImprintaConfig() : ServiceConfig<ImprintaConfig>(ConfigKey.Imprinta)
{
    /// <summary>Accounts without a social login get a copy too.</summary>
    public bool useAnonymousSync;

    /// <summary>There is a cloud save, and it survives this computer.</summary>
    public static bool IsBackup => Url != "" && !Addresses.IsServerBuiltIn;

    public static bool UseAnonymousSync => Section.Config?.useAnonymousSync ?? false;
}
