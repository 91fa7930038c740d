namespace Cellora.Teams;

/// <summary>What has changed for the player when the team's popup closes. Its close button gives nothing.</summary>
enum JOIN_TYPE
{
    /// <summary>They have left the team.</summary>
    NONE,

    /// <summary>They have asked a closed team.</summary>
    PENDING,

    JOIN,

    /// <summary>They could do nothing: the team has ended. Also comes if the popup did not even open.</summary>
    ENDED,
}
