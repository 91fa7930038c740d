namespace Cellora.CloudSave;

/// <summary>The four kinds of snapshot, as the server knows them.</summary>
static class SnapshotKeys
{
    public const string UserGame = "usergamedata";

    /// <summary>One for each package, by its place in the catalogue. So packages may never change places.</summary>
    public const string Package = "packageleveldata";
    public const string Quests = "questdata";
    public const string Wallet = "userwalletdata";
}
