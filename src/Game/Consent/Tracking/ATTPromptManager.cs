using Cellora.Analytics;

namespace Cellora.Consent;

/// <summary>Explains the system's question about tracking before that comes.</summary>
[Guarded(GuardFamily.Platform)]
sealed partial class ATTPromptManager : Component
{
    public const string TemplateName = "ATTPrePromptViewer";

    const string LOCALIZATION_FILE_NAME = "texts/att_localization";
    const string ATT_PROMPT_KEY = "ATT_PROMPT_KEY";

    /// <summary>Each with the size of letters in which its description fits.</summary>
    static readonly (string Name, int FontSize)[] langSet =
    [
        ("English", 17), ("French", 17), ("German", 18), ("Spanish", 18), ("Portuguese", 18), ("Russian", 15),
        ("Japanese", 20), ("Korean", 25), ("Chinese", 25),
    ];

    static Action? onClose;

    int toggle;

    static ATTPromptManager() => App.Resetting += () => (Instance, onClose) = (null, null);

    public static ATTPromptManager? Instance { get => IsAlive(field) ? field : null; private set; }

    /// <summary>Setting it marks it as seen, whatever the value: that can't be undone.</summary>
    public static bool DidShownATTPrompt
    {
        get => Preferences.GetInt(ATT_PROMPT_KEY) != 0;
        set => Saved.Set(ATT_PROMPT_KEY, 1);
    }

    /// <summary>While it is on the screen, another call only replaces what happens afterwards.</summary>
    public static void Show(Action? onClose)
    {
        AnalyticsHelper.LogEvent("r7n_watch_preprompt");
        Instance ??= Scenes.Add(Templates.Make(TemplateName)!).FindComponent<ATTPromptManager>();
        ATTPromptManager.onClose = onClose;
    }

    public static string GetSupportedLanguage(Language language) =>
        language is Language.ChineseSimplified or Language.ChineseTraditional ? "Chinese"
        : Array.Find(langSet, known => known.Name == language.ToString()).Name ?? "English";

    protected override void OnCreated() => SetLocalization(GetSupportedLanguage(SystemLanguage.Current));

    /// <summary>A translator can look at all languages in turn.</summary>
    protected override void OnFrame()
    {
        if (!Input.WentUp(Key.A))
            return;
        SetLocalization(langSet[toggle].Name);
        toggle = (toggle + 1) % langSet.Length;
    }

    public void SetLocalization(string target)
    {
        txtDescription.Font = txtDescription.Font with { Size = langSet.First(known => known.Name == target).FontSize };
        var table = Json.Read<LocalizationData>(Resources.Text(LOCALIZATION_FILE_NAME)!)!;
        if (table.localizations.FindLast(entry => entry.language == target) is not var (language, title, text, button))
            return;
        Log.Info($"Language: {language}\nText: {text}\nButton: {button}\n");
        var lines = text.Split('\n');
        (frame.Title, txtSubtitle.Text, txtDescription.Text) = (title, lines[0], string.Join('\n', lines[1..]));
        continueButton.Text = button;
    }

    void OnClickContinue()
    {
        DidShownATTPrompt = true;
        onClose.Raise();
        Owner.Destroy();
    }

    sealed record LocalizationData(List<LocalizationEntry> localizations);

    /// <summary>The first line of the text is the subtitle.</summary>
    sealed record LocalizationEntry(string language, string title, string text, string button);
}
