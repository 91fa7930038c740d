using Cellora.Account;

namespace Cellora.CloudSave;

/// <summary>Where the key-value service is.</summary>
sealed class CommonDBConfig() : ServiceConfig<CommonDBConfig>(ConfigKey.CommonDB);
