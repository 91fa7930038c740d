namespace Cellora.Account;

/// <summary>Where the service is that keeps a record of paying players.</summary>
sealed class PembaConfig() : ServiceConfig<PembaConfig>(ConfigKey.Pemba);
