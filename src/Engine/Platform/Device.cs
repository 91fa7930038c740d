using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>What the game may know about the computer it runs on, and the few things it may ask of it.</summary>
public static partial class Device
{
    const string FolderVariable = "CELLORA_DATA";
    const string ProductKey = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\BIOS";
    const float UsualDpi = 96;

    static string clipboard = "";
    static string? systemName;
    static bool? isOnline;
    static int? memory;
    [OutlivesReset]
    static bool? hasNetwork;
    [OutlivesReset]
    static bool isWatching;

    /// <summary>Where this player's files live. The environment variable gives a second copy of the game its own place.</summary>
    public static string DataFolder => Environment.GetEnvironmentVariable(FolderVariable) is { Length: > 0 } folder
        ? folder
        : Path.Combine(UserFolder, App.Name);

    /// <summary>Of the game, with three numbers.</summary>
    public static string Version { get; } = typeof(Device).Assembly.GetName().Version!.ToString(3);

    /// <summary>The player's language as the system names it, such as "ko-KR" or "zh-Hant-TW".</summary>
    public static string Language => CultureInfo.CurrentUICulture.Name is { Length: > 0 } name ? name : "en";

    /// <summary>Two capital letters, or nothing where the system names no country; "es-419" is for all of Latin America.</summary>
    public static string Region =>
        CultureInfo.CurrentCulture is { IsNeutralCulture: false, Name.Length: > 0 } culture
        && new RegionInfo(culture.Name).TwoLetterISORegionName is { Length: 2 } country ? country : "";

    /// <summary>With its version. Tests set it.</summary>
    public static string SystemName
    {
        get => systemName ?? RuntimeInformation.OSDescription;
        set => systemName = value;
    }

    public static string Model => FindModel();

    /// <summary>In megabytes, like <see cref="UsedMemory"/>. Tests set it.</summary>
    public static int Memory
    {
        get => memory ??= SDL_GetSystemRAM();
        set => memory = value;
    }

    /// <summary>What the game holds of it.</summary>
    public static int UsedMemory => (int)(Environment.WorkingSet >> 20);

    public static float Dpi => HasWindow ? SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()) * UsualDpi : UsualDpi;

    /// <summary>What the graphics card calls itself. Without a window, or a card, it has no name.</summary>
    public static unsafe string GraphicsName
    {
        get
        {
            const uint renderer = 0x1F01;
            if (!HasWindow || SDL_GL_GetCurrentContext() is null)
                return "";
            var answer = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
            return Marshal.PtrToStringUTF8(answer(renderer)) ?? "";
        }
    }

    /// <summary>Whether there is anybody to call; cheap enough to read in every frame. Tests set it.</summary>
    public static bool IsOnline
    {
        get => isOnline ?? (HasLocalServer || (hasNetwork ??= AskNetwork()));
        set => isOnline = value;
    }

    /// <summary>The game's server runs on this computer, and is within reach without any network.</summary>
    public static bool HasLocalServer { get; set; }

    /// <summary>Without a window it belongs to this program alone.</summary>
    public static string Clipboard
    {
        get => HasWindow ? SDL_GetClipboardText() ?? "" : clipboard;
        set
        {
            clipboard = value;
            if (HasWindow && !SDL_SetClipboardText(value))
                Log.Warning($"The clipboard takes no text: {SDL_GetError()}");
        }
    }

    /// <summary>What <see cref="OpenAddress"/> opened last; tests look here.</summary>
    public static string OpenedAddress { get; private set; } = "";

    /// <summary>For a test in a real window, which shall start no browser.</summary>
    [OutlivesReset]
    internal static bool KeepsAddresses { get; set; }

    /// <summary>The link with which the game was started, from its command line; mostly empty.</summary>
    public static string LaunchAddress { get; set; } = "";

    static bool HasWindow => SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) != 0;

    static string UserFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>
    /// Shows one of the <see cref="OwnPages"/>, or a web page in the player's browser, or begins a mail. Other addresses are refused:
    /// the system would start programs for some of them, and addresses come from servers too. Without a window none is started.
    /// </summary>
    /// <returns>False when nothing opens; the log says why.</returns>
    public static bool OpenAddress(string address)
    {
        if (OwnPages.Has(address))
        {
            OwnPages.Open(OpenedAddress = address);
            return true;
        }
        if (!CanOpenAddress(address))
        {
            Log.Warning($"Only web and mail addresses are opened, not '{address}'.");
            return false;
        }
        return OpenOwnAddress(new(address));
    }

    /// <summary>Hands any address to the system, so it is only for those that the game has put together itself.</summary>
    public static bool OpenOwnAddress(Uri address)
    {
        OpenedAddress = address.AbsoluteUri;
        if (!HasWindow || KeepsAddresses || SDL_OpenURL(OpenedAddress))
            return true;
        Log.Warning($"The system cannot open {OpenedAddress}: {SDL_GetError()}");
        return false;
    }

    /// <summary>Whether the graphics card has this GL extension. Without a window, or a card, it has none.</summary>
    public static unsafe bool HasGraphicsExtension(string name) =>
        HasWindow && SDL_GL_GetCurrentContext() is not null && SDL_GL_ExtensionSupported(name);

    /// <summary>Whether it is the address of a web page, a mail or a page of the game.</summary>
    public static bool CanOpenAddress(string? address) => OwnPages.Has(address)
        || (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto");

    internal static void Reset()
    {
        (clipboard, OpenedAddress, LaunchAddress, systemName) = ("", "", "", null);
        (isOnline, memory, HasLocalServer, PrefersLessMotion) = (null, null, false, false);
    }

    static bool AskNetwork()
    {
        if (!isWatching)
            NetworkChange.NetworkAvailabilityChanged += static (_, change) => Frames.Post(() => hasNetwork = change.IsAvailable);
        isWatching = true;
        return NetworkInterface.GetIsNetworkAvailable();
    }

    static string FindModel()
    {
        const string product = "/sys/devices/virtual/dmi/id/product_name";
        try
        {
            if (OperatingSystem.IsWindows() && Microsoft.Win32.Registry.GetValue(ProductKey, "SystemProductName", null) is string name)
                return name;
            if (File.Exists(product))
                return File.ReadAllText(product).Trim();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or System.Security.SecurityException)
        {
            Log.Info($"This computer does not say what it is: {exception.Message}");
        }
        return OperatingSystem.IsMacOS() ? "Mac" : "PC";
    }
}
