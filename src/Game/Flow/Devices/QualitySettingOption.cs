namespace Cellora.Flow;

/// <summary>How much is asked of the graphics.</summary>
enum QualitySettingOption
{
    Medium,
    Low,
}
