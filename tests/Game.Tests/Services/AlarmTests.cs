/*
 * Checks how alarms are handed to a phone and remembered in the preferences, with a scripted phone
 * that notes its calls instead of showing anything. A test that sets IPhoneNotifications.Current
 * plays a phone; one that leaves it alone plays a desktop, where only the registry is kept. The
 * list of noted calls is compared whole, so an extra or repeated call fails a test too.
 */
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class AlarmTests : GameTest
{
    readonly ScriptedPhone phone = new();

    [Fact]
    public void Alarms_of_an_earlier_run_keep_their_numbers_and_a_new_one_takes_the_first_gap()
    {
        IPhoneNotifications.Current = phone;
        // The numbers 0, 1 and 3 are taken, so the new alarm gets 2, while "a" keeps its 0, which
        // is cancelled before it is set again.
        Preferences.Set("Alarm", """[{"key":"c","index":3},{"key":"a","index":0},{"key":"b","index":1}]""");
        Preferences.Set("Jx_ALARM_a", 0);

        Alarm.Register("daily", "Gift", "It waits", 24);
        Alarm.Register("a", "Again", "Text", new DateTime(2026, 2, 3, 16, 5, 6));
        // A time that is not later than now sets nothing, hence no call for it.
        Alarm.Register("past", "Never", "Text", Clock.Now);
        Assert.Equal(["channel Cellora", "2 Gift 01/02/2026 12:00:00", "cancel 0", "0 Again 02/03/2026 16:05:06"], phone.Calls);

        phone.Calls.Clear();
        Alarm.AllUnregister();
        // Alarms known only from the stored registry are cancelled too. The calls are sorted
        // because their order does not matter.
        Assert.Equal(["cancel 0", "cancel 1", "cancel 2", "cancel 3"], phone.Calls.Order());
        Assert.Equal(("[]", false), (Preferences.GetText("Alarm"), Preferences.Has("Jx_ALARM_daily")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("[null]")]
    public void A_desktop_keeps_the_registry_too_and_replaces_a_broken_one(string stored)
    {
        AllowErrors("JsonException");
        Preferences.Set("Alarm", stored);
        Alarm.Register("daily", "Gift", "It waits", 24);
        Assert.Equal("""[{"key":"daily","index":0,"title":"Gift","msg":"It waits"}]""", Preferences.GetText("Alarm"));
        Assert.True(NotificationHelper.GetNotificationSettingsEnabled().HasError);
    }

    [Fact]
    public void The_phones_settings_answer_once_the_service_has_started()
    {
        IPhoneNotifications.Current = phone;
        Assert.True(NotificationHelper.GetNotificationSettingsEnabled().HasError);
        // The second Init succeeds without making the channel again.
        Assert.True(NotificationHelper.Init() && NotificationHelper.Init());
        Assert.Single(phone.Calls);
        Assert.Equal(new(R7NResultType.Success, "Denied", false), NotificationHelper.GetNotificationSettingsEnabled());
        // The phone's exception comes back as a failed result with its message.
        Assert.Equal(new(R7NResultType.Fail, "No screen"), NotificationHelper.OpenNotificationSettings("Cellora"));
    }

    sealed class ScriptedPhone : IPhoneNotifications
    {
        public List<string> Calls { get; } = [];

        public NotificationPermission PermissionToPost => NotificationPermission.Denied;

        public void Initialize(string channel) => Calls.Add($"channel {channel}");

        public void OpenSettings(string channelId) => throw new NotSupportedException("No screen");

        public bool Schedule(int index, string date, AlarmNotice notice) => Note($"{index} {notice.Title} {date}");

        public bool Cancel(int index) => Note($"cancel {index}");

        bool Note(string call)
        {
            Calls.Add(call);
            return true;
        }
    }
}
