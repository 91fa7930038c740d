namespace Cellora.Quests;

// The player's switch for the theme, and the season's sounds.
partial class SeasonEventManager
{
    const string ThemeOffKey = "SHOULD_IGNORE_EVENT";

    /// <summary>Holds the season in which the theme was switched off.</summary>
    const string ThemeOffSeasonKey = "SHOULD_IGNORE_EVENT_TARGET";

    SoundClip[] originAudioList = [];

    /// <summary>Starts the music of that name anew.</summary>
    public static Action<string>? OnRefreshAudio { get; set; }

    public bool IsToggleOn => Preferences.GetInt(ThemeOffKey) == 0;

    /// <summary>The running season, unless the player has switched its theme off.</summary>
    public SeasonEventData? ThemedEvent => IsToggleOn ? CurrentEvent : null;

    /// <param name="isOn">Off lasts until another season comes.</param>
    /// <param name="shouldRefresh">Whether the music starts anew.</param>
    public void ToggleEvent(bool isOn, bool shouldRefresh)
    {
        StoreToggle(isOn);
        RevertEvent(shouldResetEvent: false);
        ApplyEvent();
        if (shouldRefresh)
            OnRefreshAudio?.Invoke(CommonBGMName);
    }

    public void ResetThemeToggleIfEventChanged()
    {
        if (CurrentEvent is { } season && !IsToggleOn && Preferences.GetText(ThemeOffSeasonKey) != season.Name)
            StoreToggle(isOn: true);
    }

    public void ImportAudio() => originAudioList = [.. JxSound.Instance.AudioClips];

    public void ExportAudio() => JxSound.Instance.AudioClips = [.. originAudioList];

    public EventSoundSetting? FindSettingWithOriginName(string name) =>
        ThemedEvent?.Sounds.Find(sound => sound.OriginSoundName == name);

    void StoreToggle(bool isOn)
    {
        Preferences.Set(ThemeOffKey, isOn ? 0 : 1);
        if (isOn)
            Preferences.Delete(ThemeOffSeasonKey);
        else if (CurrentEvent is { } season)
            Preferences.Set(ThemeOffSeasonKey, season.Name);
        Preferences.Save();
    }

    static void ResolveSounds(SeasonEventData season)
    {
        foreach (var sound in season.Sounds)
        {
            var (origin, replacement) = (SoundClip.Find(sound.OriginSound), SoundClip.Find(sound.NewSound));
            if (origin is not null && replacement is not null)
                (sound.OriginSoundName, sound.NewSoundName) = (sound.OriginSound, sound.NewSound);
            else
                Log.Error($"[SeasonEventManager] The Sounds of event '{season.Name}' hold a null reference, "
                    + $"the entry is skipped. (OriginSound: {origin is not null}, NewSound: {replacement is not null})");
        }
    }
}
