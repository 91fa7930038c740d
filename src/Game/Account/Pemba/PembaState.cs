namespace Cellora.Account;

/// <summary>Whether <see cref="PembaHelper"/> may talk to its service yet.</summary>
enum PembaState { TryInitialize, Ready, FailInitialize }
