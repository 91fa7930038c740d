namespace Cellora.Net;

sealed class NetSetup : FolderSetup;
