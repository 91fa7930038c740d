namespace Cellora;

/// <summary>How much a <see cref="LocalizationText"/> does by itself.</summary>
interface IGlobalSetting
{
    /// <summary>Keys that the layout left empty are taken from the label.</summary>
    bool AutoInitializeComponent { get; }

    bool EnableChangeFontByComponent { get; }

    bool EnableChangeMaterialByComponent { get; }
}
