using Cellora.Account;

namespace Cellora.CloudSave;

/// <summary>Where the cloud save's service is.</summary>
sealed class ImprintaConfig() : ServiceConfig<ImprintaConfig>(ConfigKey.Imprinta)
{
    /// <summary>Accounts without a social login get a copy too.</summary>
    public bool useAnonymousSync;

    public static bool UseAnonymousSync => Section.Config?.useAnonymousSync ?? false;
}
