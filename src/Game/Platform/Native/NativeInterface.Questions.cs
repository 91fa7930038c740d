using SkiaSharp;

namespace Cellora;

// Questions to the player. Each callback is called exactly once, on the main thread, whatever happens to the question.
partial class NativeInterface
{
    public static void SystemAlert(
        string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback)
    {
        Missing.Check(title, nameof(NativeInterface));
        Missing.Check(positiveButton, nameof(NativeInterface));
        Ask("alert", () => Impl.SystemAlert(title, message, positiveButton, negativeButton), callback);
    }

    public static void ShowAlert(string title, string message, string positiveButton, Action<bool>? callback) =>
        ShowAlert(title, message, positiveButton, null, callback);

    /// <summary>Answers true for the positive button.</summary>
    public static void ShowAlert(
        string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback)
    {
        Missing.Check(title, nameof(NativeInterface));
        Missing.Check(message, nameof(NativeInterface));
        Ask("showalert", () => Impl.ShowAlert(title, message, positiveButton, negativeButton), callback);
    }

    /// <summary>
    /// Words of the message open web pages. Answers false when the player leaves the alert without its button. It works before
    /// the platform has started.
    /// </summary>
    public static void ShowAlertWithLinks(
        string title, string message, string positiveButton, string[] linkTexts, string[] urls, Action<bool>? callback)
    {
        Missing.Check(title, nameof(NativeInterface));
        Missing.Check(positiveButton, nameof(NativeInterface));
        Ask("alert", () => Impl.ShowAlertWithLinks(title, message, positiveButton, linkTexts, urls), callback);
    }

    /// <summary>Answers none where there is no such question.</summary>
    public static void ShowAlertWithNumberInput(string title, string message, string positiveButton, Action<int?>? callback)
    {
        Missing.Check(title, nameof(NativeInterface));
        Missing.Check(message, nameof(NativeInterface));
        Missing.Check(positiveButton, nameof(NativeInterface));
        Ask("showalertwithnumberinput", () => Impl.ShowAlertWithNumberInput(title, message, positiveButton), callback);
    }

    /// <summary>Answers none where there is no such question.</summary>
    public static void ShowDateOfBirthPicker(string title, string message, string positiveButton, Action<DateOnly?>? callback)
    {
        Missing.Check(title, nameof(NativeInterface));
        Missing.Check(message, nameof(NativeInterface));
        Missing.Check(positiveButton, nameof(NativeInterface));
        Ask("showdateofbirthpicker", () => Impl.ShowDateOfBirthPicker(title, message, positiveButton), callback);
    }

    /// <summary>Answers true when the player thought better of it.</summary>
    public static void ShowShare(string title, string message, SKBitmap? texture = null, Action<bool>? callback = null)
    {
        Missing.Check(title, nameof(NativeInterface));
        Missing.Check(message, nameof(NativeInterface));
        Ask("showshare", () => Impl.ShowShare(title, message, texture), callback, failure: true);
    }

    /// <summary>Answers with the file of a picture, or none.</summary>
    public static void SelectAlbum(int width, int height, string fileName, Action<string?>? callback)
    {
        Missing.Check(fileName, nameof(NativeInterface));
        Ask("selectalbum", () => Impl.SelectAlbum(width, height, fileName), callback);
    }

    /// <summary>Answers with a picture, or none.</summary>
    public static void ChoosePhotoAlbum(Action<SKBitmap?>? callback) => Ask("photoalbum", Impl.ChoosePhotoAlbum, callback);

    /// <summary>Answers 2 when it is granted.</summary>
    public static void GrantPermission(string permission, Action<int>? callback)
    {
        Missing.Check(permission, nameof(NativeInterface));
        Ask(null, () => Impl.GrantPermission(permission), callback);
    }

    /// <summary>2 when it is granted, 1 when the player may be asked for it.</summary>
    public static int HasPermission(string permission)
    {
        Missing.Check(permission, nameof(NativeInterface));
        return Impl.HasPermission(permission);
    }

    /// <summary>
    /// The recover point ends with the question: one that was answered inside the game's window would hide the player's next
    /// return. Only an answer from outside, such as that of a phone's share sheet, has the return still before it.
    /// </summary>
    static async void Ask<T>(string? recoverPoint, Func<Task<T>> question, Action<T>? callback, T failure = default!)
    {
        var answer = failure;
        var context = recoverPoint == null ? null : PlatformContext.Instance;
        try
        {
            context?.RecoverPoint = recoverPoint;
            answer = await question();
        }
        catch (Exception exception)
        {
            R7NLogger.LogError(exception);
        }
        if (!App.IsPaused)
            context?.RecoverPoint = null;
        Platform.SafeCallback(callback, answer);
    }
}
