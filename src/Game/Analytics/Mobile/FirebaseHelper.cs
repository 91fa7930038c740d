namespace Cellora.Analytics;

static class FirebaseHelper
{
    static FirebaseHelper() => App.Resetting += () => ImplementationType = nameof(FirebaseType.Implemented);

    /// <summary>
    /// Read before the first scene. "Mock" is for a build without online extras: it offers no cloud save either.
    /// </summary>
    public static string ImplementationType { get; set; } = nameof(FirebaseType.Implemented);
}
