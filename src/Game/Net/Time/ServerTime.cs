namespace Cellora.Net;

/// <summary>
/// The time that offers and teams trust. It is fetched whenever its source becomes reachable and goes on by real time from there,
/// so setting the device's clock doesn't move it. Until then it goes on from what the device said at the start.
/// </summary>
sealed partial class ServerTime : Singleton<ServerTime>
{
    const int Retries = 3;
    const float RetryDelay = 1;

    DateTime serverDate = Clock.UtcNow;
    double realtimeSecWhenServerTimeFetched = Clock.RealTime;

    static ServerTime() => App.Resetting += () => onServerTimeStateChangedHandler = null;

    public ServerTime() => SwitchToCorvane();

    public delegate void ServerTimeChanged(ServerTimeState state);

    /// <summary>Raised whenever the state is set, also to what it was.</summary>
    public static event ServerTimeChanged? onServerTimeStateChangedHandler;

    public ServerTimeState State
    {
        get;
        set
        {
            field = value;
            onServerTimeStateChangedHandler.Each(handler => handler(value));
        }
    }

    public bool IsValidServerTime => State is ServerTimeState.Valid or ServerTimeState.Updating;

    /// <summary>The shift that the source has sent for testers.</summary>
    public double JumpSec { get; set; }

    /// <summary>Only for a tester do shifts count.</summary>
    public bool IsCheater { get; set; } = Profile.IsEnableCheat;

    /// <summary>In UTC, and in every state.</summary>
    public DateTime GetServerTime(bool withoutJump = false)
    {
        var jump = IsCheater && IsValidServerTime && !withoutJump ? JumpSec : 0;
        return serverDate.AddSeconds(Clock.RealTime - realtimeSecWhenServerTimeFetched + jump);
    }

    /// <summary>The time is given in any case; the answer says whether it can be trusted.</summary>
    public bool TryGetServerTime(out DateTime time)
    {
        time = GetServerTime();
        return IsValidServerTime;
    }

    public static DateTime GetClientTime() => ClientTime.GetClientTime(false);

    /// <summary>Asks the source once, out of turn. A failure changes nothing.</summary>
    public async Task Refresh()
    {
        if (State is ServerTimeState.Receiving or ServerTimeState.Updating)
            return; // asking would cancel the fetch that is under way, and its retries with it
        var source = timeGetter;
        if (await Ask(source) is not (true, var time, var jumpSec) || source.IsDisposed)
            return;
        Take(time, jumpSec);
        State = ServerTimeState.Valid;
    }

    void OnNetworkStateChanged(bool isReachable)
    {
        if (isReachable)
            Fetch(timeGetter).Forget();
        else
            State = ServerTimeState.Invalid;
    }

    async Task Fetch(BaseTimeGetter source)
    {
        for (var retry = 0; !source.IsDisposed; retry++)
        {
            State = IsValidServerTime ? ServerTimeState.Updating : ServerTimeState.Receiving;
            Corvane.Debugger.Log("Get ServerTime!");
            var (isSuccess, time, jumpSec) = await Ask(source);
            Corvane.Debugger.Log(FormattableString.Invariant($"Received ServerTime >> {time}"));
            Corvane.Debugger.Log(FormattableString.Invariant($"{(isSuccess ? "Success" : "Fail")}! >> {retry}"));
            if (source.IsDisposed)
                return;
            if (isSuccess)
                Take(time, jumpSec);
            if (isSuccess || retry == Retries)
            {
                State = isSuccess ? ServerTimeState.Valid : ServerTimeState.Invalid;
                return;
            }
            await Frames.Delay(RetryDelay);
        }
    }

    /// <summary>A time from the calendar's last year is no answer: nobody could count on from there.</summary>
    static async Task<(bool isSuccess, DateTime time, float jumpSec)> Ask(BaseTimeGetter source)
    {
        var (isSuccess, time, jumpSec) = await source.GetTime();
        return (isSuccess && time.Year < DateTime.MaxValue.Year, time, jumpSec);
    }

    void Take(DateTime time, float jumpSec)
    {
        serverDate = DateTime.SpecifyKind(time, DateTimeKind.Utc);
        (realtimeSecWhenServerTimeFetched, JumpSec) = (Clock.RealTime, jumpSec);
    }
}
