using Cellora.Shop;

namespace Cellora.Flow;

// Puts the player's options into effect: at the boot, and whenever he changes one.
partial class Director
{
    const string THEME_NAME_KEY = "THEME_NAME";
    const string Theme = "classic";

    /// <summary>The music of the menus.</summary>
    public static string GetBGMName => IsSummerEvent && Seasons.IsToggleOn ? "Ocene_BGM_Underthesea" : "bg_title_classic";

    static Data.Options.Record Options => DataContainer.Data.options.record;

    public static void ThemeSetting()
    {
        JxThemeHelper.ThemeName = Theme;
        Saved.Set(THEME_NAME_KEY, Theme);
    }

    /// <param name="setAdVolume">Ads fall silent with the music, and sound with it.</param>
    public static void BGMSetting(bool setAdVolume = false)
    {
        if (Options.bgm)
            CustomJxSoundHelper.PlayBGM(GetBGMName);
        else
            JxSoundHelper.StopBGM(fadeTime: 0.5f);
        if (setAdVolume)
            AdsVolume.SetAdsMuted(!Options.bgm);
    }

    public static void SFXSetting() => JxSoundHelper.EnableSFX = Options.sfx;

    /// <summary>A weak device keeps its low frame rate either way.</summary>
    public static void ConserveBatterySetting()
    {
        if (!QualitySettingHandler.DidLowSetting)
            Window.FrameRate = Options.conserveBattery ? QualitySettingHandler.LowFrameRate : QualitySettingHandler.FullFrameRate;
    }
}
