namespace Cellora;

static partial class Debugger
{
    static LogSwitch state = new(LogLevel.Verbose);

    static Debugger() => App.Resetting += () => (state, OnSendAllowedLog) = (new(LogLevel.Verbose), null);

    /// <summary>Warnings, errors and failed assertions, written or not, as long as the player agrees.</summary>
    public static event Action<LogLevel, string>? OnSendAllowedLog;

    /// <summary>Those whose lines <see cref="LogWithCategory"/> writes: none, until a developer wants to see some.</summary>
    public static HashSet<string> AllowedCategories => state.AllowedCategories;

    public static LogLevel CurrentLogLevel => state.CurrentLevel;

    public static bool EnableLocalLog
    {
        get => state.Enabled;
        set => state.Enabled = value;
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
    public static void Initialize()
    {
        Engine.Log.Info("[Debugger] Initializing...");
        state.Initialize();
        Engine.Log.Info($"[Debugger] Initialized with LogLevel: {CurrentLogLevel}");
    }

    /// <summary>Called once at the start, on the main thread.</summary>
    public static void OnRuntimeMethodLoad() => state.MainThreadId = Environment.CurrentManagedThreadId;

    /// <summary>Holds until local logging is switched again.</summary>
    public static void SetCurrentLogLevel(LogLevel level) => state.CurrentLevel = level;

    public static void SetStackTraceLogType(LogLevel level, bool shown) => state.Writer.SetStackTraceLogType(level, shown);

    /// <summary>Hears every line of the console, whoever writes it, on the thread that does.</summary>
    public static void RegisterLogCallback(Action<LogKind, string>? handler)
    {
        if (handler == null)
            Engine.Log.Error("Corvane.Diagnostics.Debugger.Application::RegisterLogCallback - invalid handle");
        else
            Engine.Log.Written += handler;
    }

    static void SendAllowed(LogLevel level, string text) => state.RaiseAllowed(OnSendAllowedLog, listener => listener(level, text));
}
