namespace Cellora.Analytics;

static class FirebaseHelper
{
    static FirebaseHelper() => App.Resetting += () => ImplementationType = nameof(FirebaseType.Mock);

    /// <summary>Whoever brings a real service says "Implemented" here, before the first scene.</summary>
    public static string ImplementationType { get; set; } = nameof(FirebaseType.Mock);
}
