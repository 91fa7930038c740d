namespace Cellora.Analytics;

/// <summary>One shown ad and what it brought in. The members have the names that are sent.</summary>
sealed class AdEventSchema
{
    /// <summary>A revenue of this precision is a guess, and is not believed beyond the cap of its ad format.</summary>
    public const int CappedPrecision = 2;

    public int precisionType;
    public string? adType;
    public string? monetizationNetwork;
    public int mediationNetwork;
    public double eventRevenue;
    public string? revenueCurrency;
    public string? ad_status;
    public string? ad_unit_network_name;
    public string? ad_unit_name;
    public string? ad_unit_format;
    public string? ad_unit_id;
    public string? ad_unit_precision;
    public string? ad_imp_id;
    public string? creative_id;
    public string? placement;
    public string? mediation;
    public string? network_placement;
    public string? imp_level_revenue;
    public string? af_revenue;
    public string? af_currency;

    public override string ToString() =>
        $"ad_unit_precision : {ad_unit_precision}ad_imp_id : {ad_imp_id}ad_unit_name : {ad_unit_name}ad_unit_id : {ad_unit_id}" +
        $"creative_id : {creative_id}placement : {placement}network_placement : {network_placement}ad_status : {ad_status}" +
        $"ad_unit_network_name : {ad_unit_network_name}mediation : {mediation}ad_unit_format : {ad_unit_format}" +
        $"imp_level_revenue : {imp_level_revenue}af_revenue : {af_revenue}af_currency : {af_currency}";
}
