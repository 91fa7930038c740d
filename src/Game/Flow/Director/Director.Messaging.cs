using System.Collections;
using Cellora.Analytics;

namespace Cellora.Flow;

// Waits for the service behind push messages and mobile analytics, which comes up in its own time.
partial class Director
{
    const string FirstTokenKey = "first_token_received";
    const int MostFirebaseRetries = 9;

    /// <summary>Waits for as long as its check takes, however that ends.</summary>
    public static IEnumerator CoCheckFirebaseInit(Action? onDone)
    {
        do
            yield return Wait.Seconds(1);
        while (!FirebaseInitializer.FinishedCheckFirebase);
        onDone?.Invoke();
    }

    /// <summary>Gives it ten seconds, and goes on only if it can be used.</summary>
    public static IEnumerator CoWaitFireBaseInit(Action func)
    {
        yield return Wait.Seconds(1);
        for (var retries = 0; retries < MostFirebaseRetries && !FirebaseInitializer.FinishedCheckFirebase; retries++)
        {
            LogInDevelop("Trying to check Firebasere...");
            yield return Wait.Seconds(1);
        }
        if (FirebaseInitializer.CheckAndFixedFirebase)
            func();
        else
            LogInDevelop("Can not use Firebasere at CoLogEventToFirebase...");
    }

    static void OnTokenReceived(object? sender, string token)
    {
        if (Preferences.Has(FirstTokenKey))
            return;
        LogInDevelop("AEO_EventS.AGREED_PUSH");
        ActionEventManager.SetCoinInventoryId("coin");
        Preferences.Set(FirstTokenKey, "1");
    }
}
