/*
 * Starts a Node script with its one input in PEER_INPUT, then follows its progress by the lines it
 * prints.
 */
using Cellora.Levels;

namespace Cellora.Peers;

/// <summary>A script of this folder, running in Node. Its errors go to our console.</summary>
sealed class NodeScript(string name, string input) : IDisposable
{
    readonly StartedProgram program = new(
        new("node", [Path.Combine(Repository.Find("tests"), "Peers", name)]) { Environment = { ["PEER_INPUT"] = input } });

    public string ReadLine() =>
        program.ReadLine() ?? throw new InvalidDataException($"{name} has ended. Has \"npm ci\" run in tests/Peers?");

    /// <summary>
    /// Compares just the next line, exactly, so an unexpected line in between fails instead of
    /// being skipped.
    /// </summary>
    public void Expect(string line)
    {
        if (ReadLine() is var said && said != line)
            throw new InvalidDataException($"{name} has said '{said}', not '{line}'.");
    }

    public void Kill() => program.Kill();

    public void Dispose() => program.Dispose();
}
