namespace Cellora.Services;

/// <summary>Marks a scene that takes things from bundles. The work is the <see cref="AssetBundleHelper"/>'s.</summary>
sealed class AssetBundleManager : Component;
