/*
 * Gets the ids of the player's friends and reads the service's JSON for both the friends and the
 * login. The question depends on the kind of sign-in: a limited one reads the current profile, a
 * full one sends a query. Both answers go through FriendsIn, so the callback gets an empty list,
 * not null, when nobody is signed in, the answer is an error or its data is no list.
 */
using System.Text.Json;

namespace Cellora.Account;

// The friends, and how the service's answers are read.
partial class FacebookLoginBridge
{
    const string FriendsPath = "/me/friends?fields=id,name";

    public override void GetFriends(Action<List<string>>? callback)
    {
        if (!SignIn.IsSignedIn)
            callback.Raise([]);
        else if (IsLimited)
            SignIn.CurrentProfile(answer => callback.Raise(FriendsIn(answer, "FB.CurrentProfile")));
        else
            SignIn.Query(FriendsPath, answer => callback.Raise(FriendsIn(answer, $"FB.API :: {FriendsPath}")));
    }

    static List<string> FriendsIn(SignInAnswer answer, string question)
    {
        if (HasFailed(answer, question) || DataOf(answer) is not List<object?> friends)
            return [];
        R7NLogger.Log($"{LogName} raw result : {answer.Text}");
        // Entries without a text id are skipped and don't spoil the rest: an id "1", an entry with
        // only a name and an id "2" give "1" and "2".
        var ids = friends.OfType<Dictionary<string, object?>>().Select(static friend => friend.GetValueOrDefault("id"));
        return [.. ids.OfType<string>()];
    }

    static bool HasFailed(SignInAnswer answer, string question)
    {
        if (answer.Error != null)
            R7NLogger.LogWarning($"{LogName} {question} error : {answer.Error}");
        return answer.Error != null;
    }

    /// <summary>
    /// Gives the data member untyped, because its shape depends on the question: a list for
    /// friends, an object with a url for the picture. Each caller tests for its own shape, and null
    /// fails both tests.
    /// </summary>
    static object? DataOf(SignInAnswer answer)
    {
        try
        {
            return Json.Read<Dictionary<string, object?>>(answer.Text ?? "", Json.Plain)?.GetValueOrDefault("data");
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
