namespace Cellora.Ads;

/// <summary>Asks for the consent to personalised ads. No result means that it failed.</summary>
interface IUmpConsent
{
    /// <summary>Shows a form only to a player who has to be asked and hasn't been.</summary>
    Task<UmpResult?> Show();

    /// <summary>Lets the player change his answer.</summary>
    Task<UmpResult?> ShowAgain();
}
