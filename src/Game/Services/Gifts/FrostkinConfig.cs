using Cellora.Account;

namespace Cellora.Services;

/// <summary>Where the gift inbox is.</summary>
sealed class FrostkinConfig() : ServiceConfig<FrostkinConfig>(ConfigKey.Frostkin);
