namespace Cellora.Ads;

/// <summary>Which of the mediated networks has delivered an ad.</summary>
sealed record AdResponseInfo(string? ResponseId, string? MediationAdapterClassName, AdResponseInfo.Adapter? LoadedAdapter = null)
{
    public sealed record Adapter(
        string AdSourceId, string AdSourceName, string ClassName, string InstanceId, string InstanceName, long LatencyMillis);
}
