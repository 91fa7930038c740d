using System.Diagnostics;

namespace Cellora.Gallery;

/// <summary>A program beside a test, which ends with it at the latest. Nobody waits for it for ever, whatever it does.</summary>
sealed class StartedProgram : IDisposable
{
    readonly Process process;
    readonly Task<string> errors;

    /// <param name="start">Its errors go to our console, unless they are redirected.</param>
    public StartedProgram(ProcessStartInfo start)
    {
        start.RedirectStandardOutput = true;
        process = Process.Start(start)!;
        errors = start.RedirectStandardError ? process.StandardError.ReadToEndAsync() : Task.FromResult("");
    }

    public int Id => process.Id;

    public Stream Input => process.StandardInput.BaseStream;

    /// <summary>Nothing when it has ended instead.</summary>
    public string? ReadLine() => Await("say something", Task.Run(process.StandardOutput.ReadLine));

    /// <returns>The rest of its output, its redirected errors, and its exit code.</returns>
    public (string Output, string Errors, int Code) WaitForEnd() => Await("end", Task.Run(async () =>
    {
        var output = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        return (output, await errors, process.ExitCode);
    }));

    /// <summary>Without any warning.</summary>
    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        Kill();
        process.Dispose();
    }

    T Await<T>(string what, Task<T> task)
    {
        try
        {
            var command = $"{process.StartInfo.FileName} {string.Join(' ', process.StartInfo.ArgumentList)}";
            RealWait.Until($"'{command}' to {what}", () => task.IsCompleted);
        }
        catch (TimeoutException)
        {
            Kill();
            throw;
        }
        return task.GetAwaiter().GetResult();
    }
}
