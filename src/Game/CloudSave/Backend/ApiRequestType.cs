namespace Cellora.CloudSave;

enum ApiRequestType
{
    Json,

    /// <summary>A packed web form.</summary>
    Gzip,
}
