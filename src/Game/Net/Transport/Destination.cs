namespace Cellora.Net;

/// <summary>Where a request goes next. At first that is its own address, and then wherever the answers send it.</summary>
/// <param name="Address">Passes the check of all addresses.</param>
/// <param name="Method">A redirected post comes back as a plain question, unless the answer asks for all of it again.</param>
/// <param name="IsOwn">Only the server that was chosen gets the request's headers and body: they tell who plays.</param>
sealed record Destination(Uri Address, HttpMethod Method, bool IsOwn = true)
{
    /// <summary>Nothing when the answer is the last word, or leads where the request may not go.</summary>
    public Destination? After(HttpResponseMessage answer)
    {
        var asksAgain = (int)answer.StatusCode is 307 or 308;
        if (!asksAgain && (int)answer.StatusCode is not (301 or 302 or 303) || answer.Headers.Location is not { } location)
            return null;

        var next = new Uri(Address, location);
        var isSameServer = next.GetLeftPart(UriPartial.Authority) == Address.GetLeftPart(UriPartial.Authority);
        var isQuestion = Method == HttpMethod.Get || Method == HttpMethod.Head;
        if (!isSameServer && (!IsSafe(next) || (asksAgain && !isQuestion)))
            return null;
        return new(next, isQuestion || asksAgain ? Method : HttpMethod.Get, IsOwn && isSameServer);
    }

    /// <summary>Nobody is led from an encrypted address to a plain one, not even on this computer.</summary>
    bool IsSafe(Uri next) => next.Scheme == Uri.UriSchemeHttps
        || (Address.Scheme == Uri.UriSchemeHttp && Addresses.IsSafe(next, mayBePlain: !Address.IsLoopback));
}
