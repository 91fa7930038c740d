using SkiaSharp;

namespace Cellora;

// Texts and pictures that leave the game, and pictures that come into it.
partial class AndroidExt
{
    const string PicturePermission = "android.permission.WRITE_EXTERNAL_STORAGE";
    const string PictureFile = "shot.png";
    const int Granted = 2;
    const int MayBeAsked = 1;

    readonly PendingAnswer<bool?> share = new();
    readonly PendingAnswer<string> album = new();

    /// <summary>Without the permission for pictures only the text is shared.</summary>
    public override async Task<bool> ShowShare(string title, string message, SKBitmap? picture)
    {
        Missing.Check(title, nameof(AndroidExt));
        Missing.Check(message, nameof(AndroidExt));
        if (picture != null && HasImageSharePermission(PicturePermission))
        {
            await SharePicture(title, message, picture);
            return false;
        }
        return await share.Ask(() => Show(plugin => plugin.showShare(title, message))) ?? true;
    }

    public override Task<string?> SelectAlbum(int width, int height, string fileName)
    {
        Missing.Check(fileName, nameof(AndroidExt));
        return album.Ask(() => Show(plugin => plugin.selectAlbum(width, height, fileName)));
    }

    public override Task<SKBitmap?> ChoosePhotoAlbum()
    {
        Log.Error("ChoosePhotoAlbum need Etcetera Module Installed");
        return Task.FromResult<SKBitmap?>(null);
    }

    /// <summary>Nobody tells what becomes of a picture, so the question ends when the player is back in the game.</summary>
    async Task SharePicture(string title, string message, SKBitmap picture)
    {
        var path = Path.Combine(Device.DataFolder, PictureFile);
        using (var data = picture.Encode(SKEncodedImageFormat.Png, 100))
            WholeFile.Write(path, data.AsSpan());
        phone.Activity.Share(title, message, path);
        await Frames.Until(static () => App.IsPaused);
        await Frames.Until(static () => !App.IsPaused);
    }

    /// <summary>
    /// Asks the player when he has not decided yet. Unless the phone answers by itself, that is too late for the share that asks.
    /// </summary>
    bool HasImageSharePermission(string permissionKey)
    {
        R7NLogger.Log($"AndroidExt.HasImageSharePermission : permissionKey - {permissionKey}");
        var state = HasPermission(permissionKey);
        if (state == MayBeAsked)
            Ask().Forget();
        return state == Granted;

        async Task Ask() => state = await GrantPermission(permissionKey);
    }

    void shareClosedEvent(bool isCanceled)
    {
        Log.Info("shareClosedEvent");
        share.Take(isCanceled);
    }

    void selectAlbumSucceededEvent(string url)
    {
        Log.Info($"selectAlbumSucceededEvent: {url}");
        Missing.Check(url, nameof(AndroidExt));
        album.Take(url);
    }

    void selectAlbumCanceledEvent()
    {
        Log.Info("selectAlbumCanceledEvent: ");
        album.Take(null);
    }
}
