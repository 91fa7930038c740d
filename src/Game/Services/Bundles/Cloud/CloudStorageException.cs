/*
 * Carries the number with which the file store refused a request and puts it into words.
 * FirebaseStorage logs the explanation when there is one and then reports the download as failed.
 */
namespace Cellora.Services;

/// <summary>A refusal of the cloud's file store.</summary>
sealed class CloudStorageException(int code) : Exception
{
    public const int Unknown = -13000;
    /// <summary>
    /// FolderCloud throws this too when the file isn't in its folder, so a caller can treat both
    /// clouds alike.
    /// </summary>
    public const int NoObject = -13010;

    /// <summary>Nothing for a code that we don't know.</summary>
    public string? Explanation => code switch
    {
        Unknown => "An unknown error occurred.",
        NoObject => "There is no object at this reference.",
        -13011 => "No bucket is configured for the cloud storage.",
        -13012 => "No project is configured for the cloud storage.",
        -13013 => "The quota of the cloud storage bucket is exceeded.",
        -13020 => "The user is not authenticated. Authenticate and try again.",
        -13021 => "The user is not allowed to do this. Check that the rules are right.",
        -13030 => "The time limit of the operation (upload, download, delete and so on) is exceeded. Try uploading again.",
        -13031 => "The checksums of the client's file and of the file received by the server do not match. Try uploading again.",
        -13040 => "The user cancelled the operation.",
        _ => null,
    };

    /// <summary>
    /// A code outside the list still gives a text: -13099 reads "The file store answers with code
    /// -13099.", whatever the player's language.
    /// </summary>
    public override string Message => Explanation ?? FormattableString.Invariant($"The file store answers with code {code}.");
}
