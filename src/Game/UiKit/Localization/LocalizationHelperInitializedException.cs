namespace Cellora;

/// <summary>For managers that can't be initialised twice.</summary>
sealed class LocalizationHelperInitializedException(string message) : Exception(message);
