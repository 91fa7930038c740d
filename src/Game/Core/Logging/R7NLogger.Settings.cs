namespace Cellora;

static partial class R7NLogger
{
    static LogSwitch state = new(LogLevel.Log);

    static R7NLogger() => App.Resetting += () =>
    {
        state = new(LogLevel.Log);
        (OnSendAllowedLog, OnSendRemoteLog, OnSendAllowedLogWithException, SendCriticalLog) = (null, null, null, null);
    };

    /// <summary>Warnings and errors, written or not, as long as the player agrees.</summary>
    public static event Action<LogLevel, string>? OnSendAllowedLog;

    /// <summary>The same for errors that came with an exception.</summary>
    public static event Action<LogLevel, string, Exception>? OnSendAllowedLogWithException;

    /// <summary>Every line that is written, for a developer who reads along.</summary>
    public static event Action<LogData>? OnSendRemoteLog;

    /// <summary>Takes the values of critical events, also those of <see cref="Debugger"/>.</summary>
    public static Action<object?[]>? SendCriticalLog { get; set; }

    /// <summary>Those whose lines <see cref="LogWithCategory"/> writes: none, until a developer wants to see some.</summary>
    public static HashSet<string> AllowedCategories => state.AllowedCategories;

    public static LogLevel CurrentLogLevel => state.CurrentLevel;

    /// <summary>For those whose line is dear to make: whether <see cref="Log"/> would write it.</summary>
    public static bool IsLogWritten => state.Writes(LogLevel.Log);

    /// <summary>Off, the engine's own lines stay away from the console as well.</summary>
    public static bool EnableLocalLog
    {
        get => state.Enabled;
        set
        {
            state.Enabled = Engine.Log.ToConsole = value;
            Engine.Log.ShowsPlain |= value;
        }
    }

    [ReceiveInterface(ReceiveInterfaceAssignType.MustExist, ReceiveInterfaceLoadType.SubsystemRegistration)]
    public static IDebuggerInitializer DebuggerInitializer
    {
        set
        {
            state.Gate = value;
            Initialize();
        }
    }

    public static int MainThreadId => state.MainThreadId;

    /// <summary>Forgets the level and the categories that somebody has set.</summary>
    public static void Initialize() => state.Initialize();

    /// <summary>Called once at the start, on the main thread.</summary>
    public static void OnRuntimeMethodLoad() => state.MainThreadId = Environment.CurrentManagedThreadId;

    /// <summary>Holds until local logging is switched again.</summary>
    public static void SetCurrentLogLevel(LogLevel level) => state.CurrentLevel = level;

    public static void SetStackTraceLogType(LogLevel level, bool shown) => state.Writer.SetStackTraceLogType(level, shown);

    static void Write(LogLevel level, string text, string stackTrace = "")
    {
        if (!state.Writes(level))
            return;
        state.Writer.Log(level, text);
        SendRemote(level, text, stackTrace);
    }

    static void SendRemote(LogLevel level, string text, string stackTrace = "")
    {
        if (OnSendRemoteLog == null)
            return;
        var line = new LogData(level.ToString(), text, stackTrace, CallStack.AssemblyName);
        LogSwitch.Raise(OnSendRemoteLog, listener => listener(line));
    }

    static void SendAllowed(LogLevel level, string text, Exception? exception = null)
    {
        if (exception == null)
            state.RaiseAllowed(OnSendAllowedLog, listener => listener(level, text));
        else
            state.RaiseAllowed(OnSendAllowedLogWithException, listener => listener(level, text, exception));
    }
}
