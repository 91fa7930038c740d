namespace Cellora.Ads;

/// <summary>The form in which players in some states of the US refuse the sale of their data.</summary>
interface IUmpPrivacyOptions
{
    bool IsUsPrivacyOptionsRequired { get; }

    Task<UmpResult?> ShowPrivacyOptionsAsync();
}
