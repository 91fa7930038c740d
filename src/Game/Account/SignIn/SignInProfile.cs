/*
 * Holds what a sign-in tells about the player; only the id is required.
 */
namespace Cellora.Account;

sealed record SignInProfile(string Id)
{
    public string? Name { get; init; }

    public string? Email { get; init; }

    public bool IsEmailVerified { get; init; }

    public string? Picture { get; init; }

    public string? Locale { get; init; }
}
