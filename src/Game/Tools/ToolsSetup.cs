namespace Cellora.Tools;

sealed class ToolsSetup : FolderSetup;
