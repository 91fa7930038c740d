using System.Globalization;
using static System.FormattableString;

namespace Cellora.Tools;

/// <summary>
/// The solver without anybody at the desk: plays the levels of the command line in a tiny window, sends each result to the solver
/// log, keeps a file of its times, and quits. The exit code is 0 when every attempt was won.
/// </summary>
class VaneSolverEnvironmentArgumentHandler(IBaseSheetData? sheetHeader, ISolverHandler solverHandler, float timeScale)
    : IEnvironmentArgumentHandler, ISolverLogHandler
{
    /// <summary>Seconds for which the end waits for its last request, which gives up after as many.</summary>
    const float LastAnswerSeconds = 3;

    const int WindowWidth = 90;
    const int WindowHeight = 160;

    static readonly string[] words = ["RunGroup", "Levels", "PlayCount", "MoveMultiplier", "ExtraParameter"];
    static readonly string[] wordsOfOthers = ["LevelEditor", "MLAgent"];

    IReadOnlyDictionary<string, string> parameters = new Dictionary<string, string>();
    string tempFileName = "";
    double runStart;
    double attemptStart;
    bool hasLost;

    public virtual string ExtraParameter => parameters.GetValueOrDefault("ExtraParameter", "");

    public virtual bool IsValidArgument(IReadOnlyDictionary<string, string> arguments) =>
        arguments.ContainsKey("RunGroup") && arguments.ContainsKey("Levels");

    /// <summary>
    /// Nobody is there to notice that a misspelt word has changed nothing, or that the run has not begun. A command line without
    /// any word of a run is a player's, and may hold what it likes.
    /// </summary>
    public static string? FindFault(IReadOnlyDictionary<string, string> arguments)
    {
        if (!words.Any(word => arguments.GetValueOrDefault(word) is { Length: > 0 }))
            return null;
        var stray = arguments.FirstOrDefault(static argument => argument.Value.Length > 0 && argument.Key.All(char.IsAsciiLetter)
            && !words.Concat(wordsOfOthers).Contains(argument.Key, StringComparer.OrdinalIgnoreCase));
        return stray.Key is { } key ? $"{key}={stray.Value} is none of {string.Join(", ", words)}."
            : !words[..2].All(arguments.ContainsKey) ? "A run needs both RunGroup and Levels."
            : null;
    }

    public virtual void Activate(IReadOnlyDictionary<string, string> environmentArguments)
    {
        parameters = environmentArguments;
        InitializeAutoStartSolver();
        StartSolver();
    }

    public virtual void OnEndGame(IBaseSheetData result)
    {
        var time = Since(attemptStart);
        if (result.EndResult != nameof(Match3GameEndReason.WIN))
        {
            hasLost = true;
            var moves = Invariant($"{result.UsedMoveCount} of {result.InitialMoveCount} moves");
            Engine.Log.Warning(Invariant($"Level {result.LevelIndex} was not won: {result.EndResult} after {moves}."));
        }
        SolverWebRequest.SendLog(new DefaultSolverWebRequestParameter
        {
            RunGroup = GetRunGroup(),
            LevelIndex = result.LevelIndex,
            ExecutionTime = time,
            EndResult = result.EndResult,
            InitialMoveCount = result.InitialMoveCount,
            UsedMoveCount = result.UsedMoveCount,
            Values = result.GetValue(),
        });
        Log(Invariant($"OnEndGame: {time.TotalSeconds}"));
        attemptStart = Clock.RealTime;
    }

    public void OnStopSolver()
    {
        var (time, isAnswered) = (Since(runStart), SolverWebRequest.Address.Length == 0);
        SolverWebRequest.SendLog(
            new DefaultSolverWebRequestParameter { RunGroup = GetRunGroup(), ExecutionTime = time, EndResult = "TOTAL" },
            _ => isAnswered = true);
        Log(Invariant($"OnEndSolver: {time.TotalSeconds}"));
        QuitApplication(() => isAnswered).Forget();
    }

    protected virtual void InitializeAutoStartSolver()
    {
        runStart = Clock.RealTime;
        tempFileName = Path.Combine(Directory.CreateDirectory(GetRunGroup()).FullName, $"{Guid.NewGuid()}.txt");
        Log($"StartApplication: {Clock.Now}");
        foreach (var (key, value) in parameters)
            Log($"Parameter: {key}: {value}");
        Window.MinSize = new(WindowWidth, WindowHeight);
        Window.Resize(WindowWidth, WindowHeight);
    }

    protected virtual void StartSolver()
    {
        attemptStart = Clock.RealTime;
        var setting = new SolverSetting(GetRunGroup(), GetLevels(), false, 0, false, GetPlayCount(), GetMoveMultiplier());
        var solver = SolverManager.Instance;
        (Clock.Scale, solver.SheetHeader) = (timeScale, sheetHeader);
        solver.SetSolverHandler(new VaneSolverHandler(this, solverHandler));
        solver.SetSolverLogHandler(this);
        App.QuitRequested.Add(static _ =>
        {
            if (SolverManager.Instance.IsActive)
                App.Quit(1); // a run whose window is closed has not won what was left
        });
        solver.StartSolver(setting);
    }

    /// <summary>It names a folder, so it must not lead anywhere else.</summary>
    protected string GetRunGroup()
    {
        var name = parameters.GetValueOrDefault("RunGroup", "RunGroup");
        return name.Trim('.', ' ').Length > 0 && name.IndexOfAny([.. Path.GetInvalidFileNameChars(), '\\', ':']) < 0
            ? name
            : throw new FormatException($"RunGroup={name} is not the plain name of a folder.");
    }

    protected string GetLevels() => parameters.GetValueOrDefault("Levels", "1");

    protected int GetPlayCount() => Read("PlayCount", 1, NumberStyles.Integer);

    protected float GetMoveMultiplier() => Read("MoveMultiplier", 3f, NumberStyles.Float);

    /// <summary>A file that can't be written costs the run its lines, and nothing more.</summary>
    protected void Log(string s)
    {
        try
        {
            File.AppendAllText(tempFileName, s + "\n");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Engine.Log.Warning($"The log of the run was not written: {failure.Message}");
        }
    }

    async Task QuitApplication(Func<bool> isAnswered)
    {
        var end = Clock.UnscaledTime + LastAnswerSeconds;
        await Frames.Until(() => isAnswered() || Clock.UnscaledTime > end);
        if (!SolverManager.Instance.HasLevel) // a night without a level has won nothing
            ToolStart.Refuse(Invariant($"Levels={GetLevels()} names no level from 1 to {solverHandler.GetLastLevelIndex()}."));
        else
            App.Quit(hasLost ? 1 : 0);
    }

    T Read<T>(string key, T fallback, NumberStyles style) where T : System.Numerics.INumber<T> =>
        !parameters.TryGetValue(key, out var text) ? fallback
        : T.TryParse(text, style, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number) ? number
        : throw new FormatException($"{key}={text} is not a number such as {fallback}.");

    static TimeSpan Since(double start) => TimeSpan.FromSeconds(Clock.RealTime - start);
}
