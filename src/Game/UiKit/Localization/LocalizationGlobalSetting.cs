/*
 * Holds the three switches of IGlobalSetting, all on unless changed; LocalizationHelper creates
 * one when none was given.
 */
namespace Cellora;

sealed class LocalizationGlobalSetting : IGlobalSetting
{
    public bool AutoInitializeComponent { get; set; } = true;
    public bool EnableChangeFontByComponent { get; set; } = true;
    public bool EnableChangeMaterialByComponent { get; set; } = true;

    public static LocalizationGlobalSetting CreateDefault() => new();
}
