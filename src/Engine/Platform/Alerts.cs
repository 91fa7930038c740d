namespace Cellora.Engine;

/// <summary>
/// Short questions in the window itself, which the player has to answer before anything else. The game's frames go on meanwhile.
/// They work before the first scene and survive scene changes; when several are asked for, they come one after the other.
/// </summary>
public static class Alerts
{
    /// <summary>The answer to an alert with links that was left with Escape: whoever leaves terms unread has not agreed to them.</summary>
    public const int Dismissed = -1;

    static readonly Queue<Alert> open = []; // the first one is on the screen

    /// <summary>For those asked for from now on.</summary>
    public static AlertStyle Style { get; set; } = new();

    public static bool IsOpen => open.Count > 0;

    /// <summary>The <see cref="Clock.RealTime"/> of the last answer.</summary>
    public static double AnsweredAt { get; private set; } = double.NegativeInfinity;

    /// <summary>
    /// Asks with up to three buttons and answers, exactly once, with the position of the one that was clicked. Escape is the last one.
    /// </summary>
    public static Task<int> Show(string title, string text, params string[] buttons) => Show(title, text, [], buttons);

    /// <summary>The same with words that open web pages meanwhile. Escape answers <see cref="Dismissed"/>.</summary>
    public static Task<int> Show(string title, string text, IReadOnlyList<AlertLink> links, params string[] buttons) =>
        Show(new Alert(title, text, links, [], buttons.Length > 0 ? buttons : ["OK"], Style));

    /// <summary>
    /// Asks for whole numbers, each with a hint such as "YYYY" that says how many places it may have. Escape answers with none at all.
    /// </summary>
    public static async Task<int[]?> AskNumbers(string title, string text, string button, params string[] hints)
    {
        var fields = Array.ConvertAll(hints, hint => new AlertField(hint, Style));
        var answer = await Show(new Alert(title, text, [], fields, [button], Style));
        return answer == Dismissed ? null : Array.ConvertAll(fields, field => field.Number);
    }

    /// <summary>Asks for a line of text. The second button and Escape answer with none.</summary>
    public static async Task<string?> AskText(string title, string text, AlertInput input, string button, string cancel)
    {
        var field = new AlertField(input, Style);
        return await Show(new Alert(title, text, [], [field], [button, cancel], Style)) == 0 ? field.Text : null;
    }

    /// <summary>The back key belongs to the alert while one is open, whatever waits for it below.</summary>
    internal static void TakeBackKey()
    {
        if (!open.TryPeek(out var alert) || !Input.WentBack)
            return;

        Input.Consume(Key.Escape);
        Close(alert, alert.BackAnswer);
    }

    internal static void Close(Alert alert, int button)
    {
        if (alert.IsDestroyed)
            return;

        open.Dequeue();
        AnsweredAt = Clock.RealTime;
        alert.Destroy();
        if (open.TryPeek(out var next))
            next.Open();
        alert.Answer.SetResult(button); // last, because whoever waits goes on inside this call and may ask again
    }

    static Task<int> Show(Alert alert)
    {
        open.Enqueue(alert);
        if (open.Count == 1)
            alert.Open();
        return alert.Answer.Task;
    }

    internal static void Reset()
    {
        open.Clear();
        (Style, AnsweredAt) = (new(), double.NegativeInfinity);
    }
}
