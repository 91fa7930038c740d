namespace Cellora.Account;

/// <summary>Which set of backend services a build talks to.</summary>
enum R7QXEnvironment { Staging, Production, Development }
