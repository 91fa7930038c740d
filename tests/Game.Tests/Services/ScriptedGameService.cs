/*
 * Stands in for the store's game service and keeps what the game reports to it as short strings in
 * Calls, which a test compares with what it expects. Use installs a new instance as the current
 * service and sets the Google store along with it. Accepts decides every answer given to a
 * callback, and IsBroken makes the noted calls throw instead.
 */
using Cellora.Services;

namespace Cellora.Game.Tests;

/// <summary>A store's game service that writes down what it gets.</summary>
sealed class ScriptedGameService : IGameServiceSdk
{
    public bool IsAuthenticated { get; set; } = true;

    public bool Accepts { get; set; } = true;

    public bool IsBroken { get; set; }

    /// <summary>Achievements as "id 100", each batch of statistics as "use_item=1,use_item=1", and "screen".</summary>
    public List<string> Calls { get; } = [];

    /// <summary>Makes the game one of the Google store, with this service.</summary>
    public static ScriptedGameService Use()
    {
        var service = new ScriptedGameService();
        (PlatformContext.ConfigurationTable.storeType, IGameServiceSdk.Current) = (StoreType.GoogleStore, service);
        return service;
    }

    public void Authenticate(Action<IGameServiceSdk.SignInStatus> callback)
    {
        // Signing in overwrites IsAuthenticated, so a test that sets Accepts to false ends up
        // signed out after this call.
        IsAuthenticated = Accepts;
        callback(Accepts ? IGameServiceSdk.SignInStatus.Success : IGameServiceSdk.SignInStatus.Canceled);
    }

    public void ManuallyAuthenticate(Action<IGameServiceSdk.SignInStatus> callback) => Authenticate(callback);

    public void ReportProgress(string achievementId, double progress, Action<bool> callback)
    {
        Note($"{achievementId} {progress}");
        callback(Accepts);
    }

    public void ShowAchievementsUI(Action<IGameServiceSdk.UIStatus> closed) => Note("screen");

    public void RecordEvents(IReadOnlyList<GameStatsEvent> events) =>
        Note(string.Join(',', events.SelectMany(recorded => recorded.Properties).Select(pair => $"{pair.Key}={pair.Value}")));

    public void RequestEventsUpload() { }

    /// <summary>
    /// The argument is evaluated before Add runs, so a broken service throws and leaves no entry in
    /// Calls.
    /// </summary>
    void Note(string call) => Calls.Add(IsBroken ? throw new IOException("The service is gone.") : call);
}
