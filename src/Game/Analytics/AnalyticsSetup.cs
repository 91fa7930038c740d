namespace Cellora.Analytics;

sealed class AnalyticsSetup : FolderSetup;
