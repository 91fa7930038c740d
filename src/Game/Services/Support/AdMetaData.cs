/*
 * Holds the facts about an ad as texts, which Email reads from the preferences and puts into the
 * body of an ad report.
 */
namespace Cellora.Services;

/// <summary>Where the ad that the player saw last came from.</summary>
readonly record struct AdMetaData(
    string AdType,
    string ResponseId,
    string NetworkAdapterName,
    string AdSourceId,
    string AdSourceName,
    string AdAdapterClassName,
    string AdSourceInstanceId,
    string AdSourceInstanceName,
    string AdLatency)
{
    /// <summary>
    /// Begins and ends with a line break, which parts the block from the sentence before it and the
    /// rule after it in Email.
    /// </summary>
    public override string ToString() =>
        $"\nadType: {AdType}" +
        $"\nresponse: {ResponseId}" +
        $"\nnetworkAdapter: {NetworkAdapterName}" +
        $"\nadSource: {AdSourceName}-{AdSourceId}" +
        $"\nadAdapterClass: {AdAdapterClassName}" +
        $"\nadSourceInstance: {AdSourceInstanceId}" +
        $"\nadSourceInstance: {AdSourceInstanceName}" +
        $"\nadLatency: {AdLatency}\n";
}
