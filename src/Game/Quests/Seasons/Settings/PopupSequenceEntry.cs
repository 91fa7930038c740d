/*
 * Pairs a popup's name with a condition for showing it and a limit on how often.
 */
using System.Text.Json.Serialization;

namespace Cellora.Quests;

/// <summary>A popup that may follow the season's news.</summary>
sealed class PopupSequenceEntry
{
    public string PopupName = "";
    public TriggerCondition Condition;
    public ShowFrequency Frequency;

    /// <summary>
    /// Written to JSON by member name, so renaming one breaks settings that hold the old name.
    /// </summary>
    [JsonConverter(typeof(JsonStringEnumConverter))]
    public enum TriggerCondition
    {
        Always,
        UnpurchasedStepIAPExists,
        UnpurchasedNormalIAPExists,
        NotAllPurchased,
        StepAllPurchasedAndNormalIAPAvailable,
    }

    [JsonConverter(typeof(JsonStringEnumConverter))]
    public enum ShowFrequency
    {
        EveryTime,
        OnceADay,
    }
}
