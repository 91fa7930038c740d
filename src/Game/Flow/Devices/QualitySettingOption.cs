namespace Cellora.Flow;

enum QualitySettingOption
{
    Medium,
    Low,
}
