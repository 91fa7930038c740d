namespace Cellora;

/// <summary>Where the level tools report: the editor shows its window's alerts, the console command prints.</summary>
public interface IToolLog
{
    void Log(string text);
    void Error(string text);

    /// <summary>Tells the developer, who has to press "OK".</summary>
    void Alert(string title, string message);
}
