/*
 * Connects the gift wallet after assemblies load, and runs InitIsRich before the first scene.
 */
using Cellora.Net;

namespace Cellora.Store;

sealed class StoreSetup : FolderSetup
{
    public override void AssembliesLoaded() => IGiftWallet.Link.Connect(new GiftWallet());

    public override void BeforeFirstScene() => IAPHelper.InitIsRich();
}
