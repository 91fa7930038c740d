namespace Cellora;

/// <summary>A written line, as the developer log stream gets it.</summary>
/// <param name="Type">The name of the line's level.</param>
/// <param name="StackTrace">Empty unless the line came with one.</param>
/// <param name="AssemblyName">The module that logged.</param>
readonly record struct LogData(string Type, string Message, string StackTrace, string AssemblyName);
