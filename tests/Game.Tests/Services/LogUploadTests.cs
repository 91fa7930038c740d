using System.Text;
using Cellora.Flow;
using Cellora.Net;
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class LogUploadTests : GameTest
{
    const string Address = "https://logs.test";

    readonly List<string> answers = [];

    public LogUploadTests() => AgreeToTerms();

    static string[] Stored => Directory.Exists(ILogHandler.Folder)
        ? [.. Directory.GetFiles(ILogHandler.Folder).Select(path => Path.GetFileName(path)).Order(StringComparer.Ordinal)]
        : [];

    [Fact]
    public void A_tester_s_log_reaches_a_real_server_as_a_form()
    {
        var server = Listen(call => call.Answer("thanks"));
        Start(server.Address, isTester: false);
        Log.Info("too early");
        Profile.SetUserLv(Profile.LOG_REMOTE);
        Pass(5.1f);
        OnOtherThread(() => { Log.Info("größe"); return 0; });
        Assert.Equal("", Upload());

        var (call, name) = (Assert.Single(server.Calls), Assert.Single(Stored));
        var file = File.ReadAllBytes(Path.Combine(ILogHandler.Folder, name));
        Assert.Equal("größe", Compressor.DecompressFromBytes(file));
        Assert.Equal(("POST", "/log/cellora/test/files/upload"), (call.Method, call.Target));
        var parts = Encoding.Latin1.GetString(call.Body).Split("--" + call.Headers["Content-Type"].Split('"')[1]);
        Assert.Contains($"name=\"file\"; filename=\"{name}\"", parts[1], StringComparison.Ordinal);
        Assert.EndsWith($"\r\n\r\n{Encoding.Latin1.GetString(file)}\r\n", parts[1], StringComparison.Ordinal);
        Assert.Contains("name=\"username\"", parts[2], StringComparison.Ordinal);

        Director.DeleteCache();
        Assert.Empty(Stored);
    }

    [Fact]
    public void The_three_newest_go_out_and_one_failure_among_them_is_the_one_answer()
    {
        Start(Address);
        Store("cellora_77_1.zip", "cellora_77_2.zip", "cellora_77_3.zip", "cellora_77_4.zip");
        Web.Answer(Address, request => ScriptedWeb.Reply("", Form(request).Contains("77_3") ? 500 : 200));
        Assert.Equal("ProtocolError", Upload());
        Assert.Equal(["_202", "77_4", "77_3"], Web.Sent.Select(request => Form(request).Split("cellora_")[1][..4]));
        Assert.Contains("\r\n\r\n77\r\n", Form(Web.Sent[1]), StringComparison.Ordinal);
        Director.DeleteCache();
        Assert.Equal(5, Stored.Length);
        ExpectError("HTTP 500");
        ExpectError("LogFileUploader.Dispatch Fail : ProtocolError");
    }

    [Fact]
    public void Logs_that_were_too_old_for_an_upload_are_not_deleted_after_it()
    {
        Start(Address);
        Store("cellora_77_1.zip", "cellora_77_2.zip", "cellora_77_3.zip", "cellora_77_4.zip");
        Web.Answer(Address, "thanks");

        Assert.Equal("", Upload());
        Director.DeleteCache();
        Assert.Equal(["cellora_77_1.zip", "cellora_77_2.zip"], Stored);
    }

    [Fact]
    public void The_settings_tell_that_the_log_has_arrived_and_delete_it()
    {
        StartSetups();
        Start(Address);
        Web.Answer(Address, "thanks");
        PopupManager.Show("SettingPopup");
        Click("Upload log");
        StepUntil(() => Sight.Shows("Upload Log Successfully"));

        Assert.Single(Web.SentTo(Address));
        Assert.Empty(Stored);
    }

    [Fact]
    public void A_silent_server_is_given_up()
    {
        Start(Address);
        Web.KeepSilent(Address);
        Director.UploadLog(answers.Add);
        Step(61);
        Step();
        Assert.Equal(["ConnectionError"], answers);
        AllowErrors();
    }

    [Theory]
    [InlineData("", true, "ConnectionError")]
    [InlineData(Address, false, LogFileUploader.NothingToSend)]
    public void Without_an_address_or_the_server_s_mark_nothing_is_kept_or_sent(string address, bool isTester, string answer)
    {
        Start(address, isTester);
        Director.UploadLog(answers.Add);
        Assert.Equal([answer], answers);
        Assert.Empty(Web.Sent);
        Assert.Empty(Stored);
    }

    [Fact]
    public void Each_capture_has_its_own_lines_and_file_and_the_oldest_files_go_first()
    {
        Profile.SetUserLv(Profile.LOG_REMOTE);
        var helper = new LogFileUploadHelper(new HostileAccount(), new UploadTestStorage(), new UploadLogWriter());
        helper.SetMaxFileCount(3);
        foreach (var (hour, line) in new[] { (1, "night"), (11, "morning"), (13, "noon"), (13, "again") })
        {
            Time.Set(new(2024, 5, 1, hour, 0, 5, TimeSpan.Zero));
            helper.StartLogging();
            Log.Info(line);
            helper.StopLogging();
        }
        Assert.Equal("cellora_----a-b_20240501110005+00.zip", Stored[0]);
        Assert.Equal(
            ["morning", "noon", "again"],
            Stored.Select(name => Compressor.DecompressFromBytes(File.ReadAllBytes(Path.Combine(ILogHandler.Folder, name)))));
    }

    static string Form(NetRequest request) => Encoding.Latin1.GetString(request.Body!);

    static void Store(params string[] names) =>
        Array.ForEach(names, name => WholeFile.Write(Path.Combine(ILogHandler.Folder, name), "log"u8));

    void Start(string address, bool isTester = true)
    {
        PlatformContext.ConfigurationTable.logupload_address = address;
        if (isTester)
            Profile.SetUserLv(Profile.LOG_REMOTE);
        Scenes.Add(new SceneObject { new LogFileUploader() });
        Step();
    }

    string Upload()
    {
        Director.UploadLog(answers.Add);
        Pass(0.2f);
        return Assert.Single(answers);
    }

    sealed class HostileAccount : IAddressData
    {
        public string GetURL => Address;

        public string GetRepoId => "cellora";

        public string GetTaloranId => "/../a_b";
    }
}
