namespace Cellora.Leaderboard;

/// <summary>What the leaderboard asks the game, of whose teams and names it knows nothing.</summary>
interface IExternalFunctionsDelegate
{
    bool IsReadyTeamAPI { get; }

    string? MyTeamId { get; }

    /// <summary>The name under which the score is sent.</summary>
    string? MyName { get; }

    /// <summary>None stands for the device's.</summary>
    string? MyCountry { get; }
}
