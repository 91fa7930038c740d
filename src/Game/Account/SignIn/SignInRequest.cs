namespace Cellora.Account;

sealed record SignInRequest
{
    /// <summary>What the game wants to read about the player.</summary>
    public IReadOnlyList<string> Permissions { get; init; } = [];

    /// <summary>For players who don't want to be tracked.</summary>
    public bool IsLimited { get; init; }

    /// <summary>An earlier sign-in will do; the player needn't be asked again.</summary>
    public bool MayReuse { get; init; }
}
