using System.Diagnostics;
using System.Reflection;

namespace Cellora;

/// <summary>Who is logging. The loggers hide their own frames, so the first one shown is their caller's.</summary>
[StackTraceHidden]
static class CallStack
{
    public static string Text => new StackTrace(fNeedFileInfo: true).ToString();

    /// <summary>The module whose code called the logger.</summary>
    public static string AssemblyName
    {
        get
        {
            try
            {
                return new StackTrace().GetFrames()
                    .Select(frame => frame.GetMethod()?.DeclaringType)
                    .FirstOrDefault(type => type?.IsDefined(typeof(StackTraceHiddenAttribute)) == false)
                    ?.Assembly.GetName().Name ?? "Unknown Assembly";
            }
            catch (Exception)
            {
                return "Error retrieving assembly"; // the line itself matters more
            }
        }
    }

    /// <summary>Who called the method that asks, the nearest first: a line for each, up to nine.</summary>
    public static string Callers => string.Concat(new StackTrace().GetFrames()
        .Select(frame => frame.GetMethod())
        .Where(method => method?.DeclaringType != typeof(CallStack))
        .Skip(1).Take(9)
        .Select(method => $" >> {method?.DeclaringType?.Name ?? "Anonymous"}.{method?.Name}\n"));
}
