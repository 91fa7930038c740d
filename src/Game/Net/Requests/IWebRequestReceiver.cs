/*
 * Lets one object take both the progress and the outcome of a callback-style Get or Post; res is
 * null without an answer.
 */
namespace Cellora.Net;

interface IWebRequestReceiver : IProgressReceiver
{
    void ReceiveWebResponse(WebRequestError error, string? res);
}
