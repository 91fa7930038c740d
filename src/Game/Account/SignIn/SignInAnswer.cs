namespace Cellora.Account;

/// <summary>An error, or whichever of the rest belongs to the question. No record: its text would show the token.</summary>
sealed class SignInAnswer
{
    public string? Error { get; init; }

    public string? Token { get; init; }

    public SignInProfile? Profile { get; init; }

    /// <summary>JSON, with what was asked for under "data".</summary>
    public string? Text { get; init; }
}
