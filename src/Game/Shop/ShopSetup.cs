namespace Cellora.Shop;

sealed class ShopSetup : FolderSetup;
