namespace Cellora.Game.Tests;

public sealed class CrashReportTests : PlatformTest
{
    readonly PlayerFolder folder = new();
    readonly CrashFile file;

    public CrashReportTests()
    {
        AllowErrors(); // they are what is reported
        file = new(Device.DataFolder, limit: 3000);
        R7NLogger.DebuggerInitializer = new DebuggerInitializer();
        Debugger.DebuggerInitializer = new DebuggerInitializer();
        CrashlyticsInitializer.InitCrashlytics(file);
    }

    string Written => File.Exists(file.FilePath) ? File.ReadAllText(file.FilePath) : "";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failure_is_reported_with_what_led_to_it(bool isOnConsole)
    {
        R7NLogger.EnableLocalLog = Debugger.EnableLocalLog = isOnConsole;
        R7NLogger.Log("all is well");
        R7NLogger.LogWarning("low on memory");
        Assert.Equal("", Written);

        R7NLogger.LogError(new InvalidDataException("no such level"));
        Debugger.Error("second");
        for (var i = 0; i < 3; i++)
            Log.Error("a hook has failed");

        Assert.Matches("(?s)low on memory.*InvalidDataException: no such level.*second.*a hook has failed", Written);
        Assert.DoesNotContain("all is well", Written);
        foreach (var text in new[] { "no such level", "second", "a hook has failed" })
            Assert.Single(Written.Split('\n'), line => line.Contains(text));
        Assert.Single(Written.Split('\n'), line => line.StartsWith("- ", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("US")]
    [InlineData("DE")]
    public void What_failed_before_anybody_listened_is_reported_as_soon_as_it_may_be(string country)
    {
        App.Reset();
        (Fake.Country, Log.ToConsole) = (country, false);
        NativeInterface.Use(Fake);
        Log.Error("The preferences were damaged.");
        new PlatformSetup().Register();
        Assert.Equal(country == "US", Written.Contains("damaged"));

        Platform.IsTOSAgreed = true;
        Assert.Single(Written.Split('\n'), line => line.Contains("damaged"));
    }

    /// <summary>Wherever the cut falls. Half a sign is no text, but servers send what they like.</summary>
    [Theory]
    [InlineData("https://player:§§§§@example.com")]
    [InlineData("""{"token":{"a":"§§","b":["§§"]},"level":7}""")]
    [InlineData("""{\"password\":\"§§\\\"§§\"}""")]
    public void A_long_answer_is_cut_and_leaves_no_part_of_a_secret(string secret)
    {
        for (var cut = 0; cut <= secret.Length; cut++)
        {
            R7NLogger.LogError(new string('\ud83d', 1990 - cut) + secret + new string(':', 100_000));
            Assert.DoesNotContain('§', Written);
            Assert.Contains(nameof(A_long_answer_is_cut_and_leaves_no_part_of_a_secret), Written); // the stack trace
            Assert.InRange(new FileInfo(file.FilePath).Length, 2000, 20_000);
        }
    }

    [Fact]
    public void What_fails_in_every_frame_is_reported_once()
    {
        for (var i = 0; i < 3; i++)
        {
            Step();
            R7NLogger.LogError("no such level");
            R7NLogger.LogError(new InvalidDataException("no such block"));
        }
        Assert.Equal(2, Directory.GetFiles(Device.DataFolder).Sum(path => File.ReadLines(path).Count(line => line.StartsWith("====", StringComparison.Ordinal))));
    }

    [Theory]
    [InlineData(null, false, false)]
    [InlineData("louder", false, false)]
    [InlineData("12", false, false)]
    [InlineData("Silent", false, false)]
    [InlineData("CRITICAL", true, false)]
    [InlineData("Assert", true, false)]
    [InlineData("error", true, false)]
    [InlineData("warning", true, false)]
    [InlineData("Info", true, true)]
    [InlineData("debug", true, true)]
    [InlineData("log", true, true)]
    [InlineData("VERBOSE", true, true)]
    public void The_console_shows_what_a_developer_asks_for(string? level, bool isSeen, bool arePlainLinesSeen)
    {
        Environment.SetEnvironmentVariable("CELLORA_LOG", level);
        try { DeveloperConsole.Open(); }
        finally { Environment.SetEnvironmentVariable("CELLORA_LOG", null); }
        Start();
        R7NLogger.Log("all is well");
        R7NLogger.LogError("no such level");

        Assert.Equal(isSeen, Log.ToConsole);
        Assert.Equal(isSeen, Console.Exists(line => line.Text.Contains("no such level")));
        Assert.Equal(arePlainLinesSeen, Console.Exists(line => line.Text.Contains("all is well")));
        Assert.Equal(arePlainLinesSeen, Log.ShowsPlain);
    }

    [Fact]
    public void Nothing_is_reported_and_nobody_named_without_consent()
    {
        Fake.Country = "DE";
        NativeInterface.Use(Fake);
        Start();
        R7NLogger.LogError("before");
        Assert.Equal("", Written);

        Platform.IsTOSAgreed = true;
        R7NLogger.LogError("agreed");
        Assert.Contains($"user={Profile.VID}", Written);

        Platform.IsTOSAgreed = false;
        R7NLogger.LogError("withdrawn");
        file.ReportException(new InvalidOperationException("crash"));
        Assert.DoesNotContain("before", Written);
        Assert.DoesNotContain("withdrawn", Written);
        Assert.DoesNotContain("user=", Written[Written.LastIndexOf("====", StringComparison.Ordinal)..]);
    }

    [Theory]
    [InlineData("GET https://example.com/login?token=hush&level=7 failed", "level=7")]
    [InlineData("""{"access_token":"hush","level":7}""", "\"level\":7")]
    [InlineData("""{\"password\":\"so hush\",\"level\":7}""", "level")]
    [InlineData("Authorization: Bearer hush level 7", "level 7")]
    [InlineData("Authorization: Basic hush level 7", "level 7")]
    [InlineData("level 7 Set-Cookie: theme=sea; id=hush", "level 7")]
    [InlineData("https://player:hush@example.com/level/7", "level/7")]
    [InlineData("GET /go?to=%2Flogin%3Ftoken%3Dhush&level=7", "level=7")]
    [InlineData("data=%7B%22password%22%3A%22hush%22%7D&level=7", "level=7")]
    [InlineData("""{"token":{"a":["}"],"value":"hush"},"level":7}""", "\"level\":7")]
    [InlineData("""{"password":"so\" hush","level":7}""", "\"level\":7")]
    [InlineData("""{\"password\":\"so\\\" hush\",\"level\":7}""", "level")]
    [InlineData("""level 7 {"password":"cut off hush""", "level 7")]
    [InlineData("sessionKey=hush&level=7", "level=7")]
    public void Secrets_stay_out(string line, string kept)
    {
        R7NLogger.LogError(line);
        Assert.Contains(kept, Written);
        Assert.DoesNotContain("hush", Written);
    }

    [Fact]
    public void A_full_file_replaces_the_older_one()
    {
        for (var i = 0; i < 200; i++)
            file.ReportException(new InvalidOperationException($"failure {i}."));
        Assert.Equal(2, Directory.GetFiles(Device.DataFolder).Length);
        Assert.InRange(Directory.GetFiles(Device.DataFolder).Sum(path => new FileInfo(path).Length), 3000, 7000);
        Assert.Contains("failure 199.", Written);
    }

    [Fact]
    public void A_report_that_cannot_be_written_is_no_new_failure()
    {
        Directory.CreateDirectory(file.FilePath);
        CrashlyticsInitializer.ReportCrashlyticsNonFatal(new InvalidDataException());
        Assert.Contains(Warnings, line => line.Contains("crash report was not written"));
    }

    public override void Dispose()
    {
        folder.Dispose();
        base.Dispose();
    }
}
