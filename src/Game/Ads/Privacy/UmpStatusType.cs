namespace Cellora.Ads;

/// <summary>How asking for the consent to personalised ads has ended, or how far it has come.</summary>
enum UmpStatusType
{
    /// <summary>Nobody is there to ask, or there is no form.</summary>
    NoInstance,
    BeforeLoad,
    UpdateError,
    LoadError,
    ShowError,

    /// <summary>Also the result of a privacy form that was closed.</summary>
    NotRequired,

    /// <summary>The player has answered at an earlier start.</summary>
    Obtained,
    ReadyToShow,
    Agreed,
    Rejected,
}
