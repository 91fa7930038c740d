namespace Cellora.Analytics;

/// <summary>Writes the attribution service's answers to the log, and does nothing else with them.</summary>
class CustomAppsFlyerObjectScript : Component, IAttributionReceiver
{
    public virtual void OnConversionDataSuccess(string conversionData) => Note("didReceiveConversionData", conversionData);

    public void OnConversionDataFail(string error) => Note("didReceiveConversionDataWithError", error);

    public void OnAppOpenAttribution(string attributionData) => Note("onAppOpenAttribution", attributionData);

    public void OnAppOpenAttributionFailure(string error) => Note("onAppOpenAttributionFailure", error);

    static void Note(string tag, string text) => R7NLogger.Log($"{tag} : {text}");
}
