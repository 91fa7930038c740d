namespace Cellora.Store;

/// <summary>The goods that the game's own code asks the wallet for.</summary>
static class ItemIds
{
    public const string Coin = "coin";
    public const string Hint = "hint";
    public const string AdFree = "adfree";
    public const string RotateMode = "rotatemode";
    public const string BigThanks = "bigthanks";
    public const string UnlockAllPackages = "unlock_all_packages";
}
