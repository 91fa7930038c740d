namespace Cellora.Game.Tests;

/// <summary>The player misses something that they have not given up.</summary>
sealed class LostProgress(string what) : Exception(what);
