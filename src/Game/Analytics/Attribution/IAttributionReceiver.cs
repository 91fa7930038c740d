namespace Cellora.Analytics;

/// <summary>Hears what led to the installation ("conversion") and to this start. The data are JSON objects.</summary>
interface IAttributionReceiver
{
    void OnConversionDataSuccess(string conversionData);

    void OnConversionDataFail(string error);

    void OnAppOpenAttribution(string attributionData);

    void OnAppOpenAttributionFailure(string error);
}
