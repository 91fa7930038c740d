namespace Cellora.Ads;

sealed class AdsSetup : FolderSetup;
