/*
 * Holds the names by which R7QXConfig looks up a section in an environment's block; the match is
 * exact, case included, so a constant and its key in the configuration resource must change
 * together.
 */
namespace Cellora.Account;

/// <summary>The sections of the backend configuration, one for each service.</summary>
static class ConfigKey
{
    public const string Taloran = "taloran";
    public const string Imprinta = "imprinta";
    public const string Frostkin = "frostkin";
    public const string Billboard = "billboard";
    public const string Band = "band";
    public const string TeamChest = "teamchest";
    public const string TeamBattle = "teambattle";
    public const string Brandle = "brandle";
    public const string LevelPatch = "levelpatch";
    public const string CommonDB = "commondb";
    public const string Pemba = "pemba";
    public const string RemoteConfig = "remoteconfig";
}
