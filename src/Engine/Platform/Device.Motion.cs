using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Cellora.Engine;

partial class Device
{
    const uint GetClientAreaAnimation = 0x1042;

    /// <summary>The player told the system that motion troubles them: fade instead. Tests set it.</summary>
    public static bool PrefersLessMotion { get; set; }

    /// <summary>Asks in the background, because some systems have only a program that knows.</summary>
    internal static void AskForMotion() => Task.Run(static () => PrefersLessMotion =
        OperatingSystem.IsWindows() ? SystemParametersInfo(GetClientAreaAnimation, 0, out var isAnimated, 0) && !isAnimated
        : OperatingSystem.IsMacOS() ? Answer("defaults", "read", "com.apple.universalaccess", "reduceMotion") == "1"
        : Answer("gsettings", "get", "org.gnome.desktop.interface", "enable-animations") == "false").Forget();

    static string Answer(string program, params string[] question)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, question) { RedirectStandardOutput = true, RedirectStandardError = true })!;
            return process.StandardOutput.ReadToEnd().Trim();
        }
        catch (Win32Exception)
        {
            return ""; // not every desktop has it
        }
    }

    [LibraryImport("user32.dll", EntryPoint = "SystemParametersInfoW")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool SystemParametersInfo(uint action, uint parameter, [MarshalAs(UnmanagedType.Bool)] out bool value, uint flags);
}
