using System.Diagnostics;
using Cellora.Levels;

namespace Cellora.Peers;

/// <summary>A script of this folder, running in Node. Its errors go to our console.</summary>
sealed class NodeScript(string name, string input) : IDisposable
{
    readonly Process process = Start(name, input);

    public string ReadLine()
    {
        var line = Task.Run(process.StandardOutput.ReadLine).WaitAsync(RealWait.Longest).GetAwaiter().GetResult();
        return line ?? throw new InvalidDataException($"{name} has ended. Has \"npm ci\" run in tests/Peers?");
    }

    public void Expect(string line)
    {
        if (ReadLine() is var said && said != line)
            throw new InvalidDataException($"{name} has said '{said}', not '{line}'.");
    }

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

    static Process Start(string name, string input) => Process.Start(
        new ProcessStartInfo("node", [Path.Combine(Repository.Find("tests"), "Peers", name)])
        {
            RedirectStandardOutput = true,
            Environment = { ["PEER_INPUT"] = input },
        })!;
}
