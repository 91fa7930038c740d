/*
 * Checks that texts, fonts and pictures follow the chosen language, and what happens when tables
 * are incomplete, damaged or contradict each other. Most tests write their own resource files with
 * Ship, which points Resources.Folder at a temporary folder, then call
 * LocalizationHelper.Initialize and read the results. The resource folder and the UI culture are
 * shared by the process, so they are noted when a test starts and put back in Dispose. Two further
 * tests cover the older CSV table and the filling of the caches, and the last one uses the shipped
 * table.
 */
using System.Globalization;

namespace Cellora.Game.Tests;

public sealed class LocalizationTests : GameTest
{
    /// <summary>
    /// The row "Language" heads the columns, and the first column is the one other languages fall
    /// back on. The header "german" in lower case doesn't match Language.German, so that language
    /// gets the fallback and never "Los". A row may be shorter than the header, as "prize" is.
    /// </summary>
    const string Table = """
        [
          { "key": "Language", "values": ["10", "Korean", "german"] },
          { "key": "play", "values": ["Play[newline]now", "시작", "Los"] },
          { "key": "empty", "values": ["English only", ""] },
          { "key": "prize", "values": ["a", "b"] },
          { "key": "title font", "values": ["Inter-Bold", "Inter-Regular"] },
          { "key": "title finish", "values": ["Plain", "Rimmed"] }
        ]
        """;

    readonly string shipped = Resources.Folder;
    readonly CultureInfo culture = CultureInfo.CurrentUICulture;
    readonly DirectoryInfo own = Directory.CreateTempSubdirectory();

    /// <summary>
    /// The folder is switched back before the temporary one is deleted, so Resources.Folder doesn't
    /// point at a folder that is gone.
    /// </summary>
    public override void Dispose()
    {
        (Resources.Folder, CultureInfo.CurrentUICulture) = (shipped, culture);
        own.Delete(recursive: true);
        base.Dispose();
    }

    /// <summary>
    /// Covers a text that exists, an empty one, a language without a column of its own, a value
    /// outside the enum and a key without a row. The marker [newline] becomes a line break even
    /// when the key itself is returned.
    /// </summary>
    [Theory]
    [InlineData(Language.Korean, "play", "시작")]
    [InlineData(Language.Korean, "empty", "English only")]
    [InlineData(Language.German, "play", "Play\nnow")]
    [InlineData((Language)99, "play", "Play\nnow")]
    [InlineData(Language.Korean, "no[newline]key", "no\nkey")]
    internal void A_missing_text_falls_back_to_English_and_then_to_its_key(Language language, string key, string text)
    {
        AllowErrors("LocalizationString Not Found: no[newline]key");
        Ship(("Localization/a.json", Table));
        LocalizationHelper.Initialize();
        LocalizationHelper.ChangeLanguage(language);

        Assert.Equal(text, LocalizationHelper.GetString(key));
        Assert.Equal(language, new LoadOnlyLocalizationManager().GetLanguage()); // the choice is stored
    }

    /// <summary>
    /// In turn: JSON that breaks off, a table without its header row, a row wider than the header
    /// and a header without values.
    /// </summary>
    [Theory]
    [InlineData("[{ \"key\": ")]
    [InlineData("""[{ "key": "early", "values": ["no header"] }]""")]
    [InlineData("""[{ "key": "Language", "values": ["English"] }, { "key": "wide", "values": ["a", "b"] }]""")]
    [InlineData("""[{ "key": "Language" }]""")]
    public void A_damaged_table_is_named_and_the_others_load(string damaged)
    {
        AllowErrors("Exception");
        ExpectError("'Localization/broken' is damaged");
        Ship(("Localization/broken.json", damaged), ("Localization/sound.json", Table));
        LocalizationHelper.Initialize();

        Assert.Equal("English only", LocalizationHelper.GetString("empty"));
    }

    [Fact]
    public void Of_two_texts_for_a_key_the_first_stays()
    {
        // The message names language and key; the text "late" is dropped and the table goes on
        // loading.
        ExpectError("stringKey: '[English, empty]'");
        Ship(("Localization/a.json", Table),
            ("Localization/b.json",
                """[{ "key": "Language", "values": ["English"] }, { "key": "empty", "values": ["late"] }]"""));
        LocalizationHelper.Initialize();

        Assert.Equal("English only", LocalizationHelper.GetString("empty"));
    }

    [Fact]
    public void Labels_and_pictures_follow_the_language_whatever_another_listener_does()
    {
        ExpectError("a listener fails");
        const string Drawing = """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"/>""";
        // The arguments are evaluated before Ship moves the folder, so the last one still reads
        // the shipped font list and carries it over.
        Ship(("Localization/a.json", Table), ("sprites/a.svg", Drawing), ("sprites/ko/b.svg", Drawing),
            ("Localization/ko.SpriteCacheInfo.json", """{ "sprites": ["a"], "atlases": ["ko"] }"""),
            ("Localization/ko.MaterialCacheScriptable.json",
                """{ "materials": [{ "name": "Plain" }, { "name": "Rimmed", "outline": 2 }] }"""),
            ("FontAssetCacheScriptable.json", Resources.Text("FontAssetCacheScriptable")!));
        LocalizationHelper.Initialize();
        // Added ahead of the labels, so its exception falls into the same round of calls that has
        // to reach them.
        LocalizationHelper.AddListener(new Unruly());
        var label = new Label(
            "", Fonts.Body) { new LocalizationText("play") { fontKey = "title font", fontMaterialKey = "title finish" } };
        // Without a key of its own the component takes the name of its label, "play", as the key.
        var hidden = new Label("", Fonts.Body) { Name = "play", With = { new LocalizationText() } };
        var image = new Image { new LocalizationImage("prize") };
        var sprite = new Sprite { new LocalizationSpriteRenderer("prize") };
        Scenes.Add(new Canvas { label, hidden, image, sprite });
        Assert.Equal(("Play\nnow", 700, "a"), (label.Text, label.Font.Weight, image.Picture));

        hidden.Active = false;
        LocalizationHelper.ChangeLanguage(Language.Korean);
        Assert.Equal(("시작", 400, 2f), (label.Text, label.Font.Weight, label.Font.Outline));
        // Korean turns "prize" into "b", which is found in the atlas "ko" as "ko/b". The inactive
        // label keeps its old text for now.
        Assert.Equal(("ko/b", "ko/b", "Play\nnow"), (image.Picture, sprite.Image!.Name, hidden.Text));

        hidden.Active = true;
        // Waking up catches up on the missed change; with no font key the weight isn't taken from
        // the table.
        Assert.Equal(("시작", 500), (hidden.Text, hidden.Font.Weight));
    }

    [Theory]
    [InlineData("sv-SE", "SE", "Hej, du")]
    [InlineData("fi-FI", "EN", "Hello")]
    [InlineData("nb-NO", "NO", "Hallo")] // it has no row: the last one serves
    public void The_older_tables_follow_the_device(string device, string name, string text)
    {
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(device);
        // The quotes keep the comma inside the Swedish text, and a device language without a row,
        // like Finnish, gets English here.
        Ship(("StringTable.csv", "-,hello\nEN,Hello\nSE,\"Hej, du\"\nDE,Hallo\n"));
        var own = new LocaleString();
        own.Set(name, "mine");

        Assert.Equal(
            (name, text, "other", "mine"), (Locale.name, Locale.GetString("hello"), Locale.GetString("other"), (string?)own));
    }

    [Fact]
    public void Filling_the_caches_keeps_the_pictures_that_were_added_before()
    {
        ExpectError("CANNOT FIND GUISTYLE: none");
        // Looked up while the shipped folder is still in place, since Ship replaces it as a whole.
        SpriteCacheHelper.AddSpriteCacheScriptable(new() { sprites = [Sprites.Find("coin")!] });
        Ship(("SpriteCacheScriptable.json", "{}"),
            ("GUIStyleCacheScriptable.json", """{ "guiStyles": [{ "name": "log", "size": 12 }] }"""));
        var parts = new List<float>();

        Finish(ResourcesCacheHelper.InitializeAsync(new Told(parts.Add)));

        // One report for each of three parts, in order. The sprite part is an empty file, and
        // "coin" must survive it.
        Assert.Equal([0.33f, 0.66f, 1], parts);
        Assert.NotNull(SpriteCacheHelper.Get("coin"));
        Assert.Equal(12, GUIStyleCacheHelper.Get("log")!.Size);
        Assert.Null(GUIStyleCacheHelper.Get("none"));
    }

    [Fact]
    public void The_popup_for_a_missing_connection_speaks_from_the_shipped_table()
    {
        OpenSample("NoNetworkPopup");
        Assert.True(Sight.Shows("Check your connection"));
        Click("OK");
        StepUntil(() => PopupManager.CurrentPopup is null);
    }

    /// <summary>
    /// Writes the files, with any subfolders in their names, and then makes the temporary folder
    /// the only source of resources. What a test needs from the shipped folder has to be read
    /// before or passed in here.
    /// </summary>
    void Ship(params (string Name, string Text)[] files)
    {
        foreach (var (name, text) in files)
        {
            var file = new FileInfo(Path.Combine(own.FullName, name));
            file.Directory!.Create();
            File.WriteAllText(file.FullName, text);
        }
        Resources.Folder = own.FullName;
    }

    sealed class Unruly : ILocalizationListener
    {
        /// <summary>
        /// Changes the list of listeners while it is being gone through and then throws, the two
        /// ways a listener could cut off those after it.
        /// </summary>
        public void OnChangeLanguage(Language oldLanguage, Language newLanguage)
        {
            LocalizationHelper.RemoveListener(this);
            throw new InvalidOperationException("a listener fails");
        }
    }

    /// <summary>
    /// Reports at once on the calling thread. The Progress class of .NET posts its reports, so some
    /// could arrive after the assertions.
    /// </summary>
    sealed class Told(Action<float> tell) : IProgress<float>
    {
        public void Report(float value) => tell(value);
    }
}
