using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

/// <summary>
/// Leads each request to its service. A call is one transaction, and is answered only when that is on the disk.
/// </summary>
sealed class Routes
{
    readonly Dictionary<string, Dictionary<string, RequestDelegate>> paths = [];

    /// <summary>
    /// A body of a few bytes can become one of megabytes, and anybody can send hundreds. The database takes them one by one
    /// anyway, so only one is unpacked at a time.
    /// </summary>
    readonly SemaphoreSlim unpacking = new(1);

    public Routes(Service[] services, Database database, ServerOptions options, CancellationToken stopping)
    {
        (Services, Database, Options, Stopping) = (services, database, options, stopping);
        foreach (var service in services)
            service.Map(this);
    }

    public IReadOnlyList<Service> Services { get; }

    public Database Database { get; }

    public ServerOptions Options { get; }

    public Backlog Backlog { get; } = new();

    /// <summary>Ends what would otherwise stay open.</summary>
    public CancellationToken Stopping { get; }

    /// <summary>
    /// A call for players with a valid token. It answers with members to send beside "result": "success", or refuses.
    /// </summary>
    public void Post(string path, Func<Call, JsonObject> answer, int longestBody = Limits.SmallBody) =>
        Map(HttpMethods.Post, path, async context =>
        {
            var caller = new Call(Database, Options.Time, context.Request.Headers.Authorization, body: "");
            await Database.Transact(caller.Authenticate); // before the body is unpacked, which makes much out of little
            await Serve(context, longestBody, call =>
            {
                call.Authenticate();
                return answer(call);
            });
        });

    public void PostForAnybody(string path, Func<Call, JsonObject> answer) =>
        Map(HttpMethods.Post, path, context => Serve(context, Limits.StrangersBody, answer));

    /// <summary>For what is no call with a JSON answer.</summary>
    public void Map(string method, string path, RequestDelegate serve)
    {
        paths.TryAdd(path, []);
        paths[path].Add(method, serve);
    }

    /// <summary>
    /// Whatever fails, the status is never 503: games would stay away from this whole computer for twenty minutes.
    /// </summary>
    public async Task Serve(HttpContext context)
    {
        try
        {
            BrowserGuard.Check(context);
            await Find(context.Request)(context);
        }
        catch (Refusal refusal)
        {
            await Send(context, refusal);
        }
        catch (Exception failure)
        {
            if (failure is OperationCanceledException || context.RequestAborted.IsCancellationRequested
                || Stopping.IsCancellationRequested)
            {
                context.Abort();
                return;
            }
            Options.Complain($"The server has failed at {context.Request.Path}: {failure}");
            await Send(context, new Refusal("server error", StatusCodes.Status500InternalServerError));
        }
    }

    async Task Serve(HttpContext context, int longestBody, Func<Call, JsonObject> answer)
    {
        using var share = Backlog.Open(context.Abort);
        var text = await Answer(context.Request, longestBody, share, answer);
        await Send(context, StatusCodes.Status200OK, text); // by now nothing else of the call is left in memory
    }

    async Task<AnswerText> Answer(HttpRequest request, int longestBody, Backlog.Share share, Func<Call, JsonObject> answer)
    {
        using var sent = await RequestBody.Receive(request, longestBody, share);
        await unpacking.WaitAsync(request.HttpContext.RequestAborted);
        try
        {
            var body = await RequestBody.Unpack(sent, request.Headers.ContentEncoding.ToString(), longestBody);
            var call = new Call(Database, Options.Time, request.Headers.Authorization, body);
            var members = await Database.Transact(() => answer(call));
            foreach (var work in call.Afterwards)
                await work();
            members.TryAdd("result", "success");
            var text = new AnswerText(members);
            share.Add(text.Length);
            return text;
        }
        finally
        {
            unpacking.Release();
        }
    }

    RequestDelegate Find(HttpRequest request)
    {
        if (!paths.TryGetValue(request.Path.Value ?? "", out var methods))
            throw new Refusal("no such path", StatusCodes.Status404NotFound);
        return methods.GetValueOrDefault(request.Method)
            ?? throw new Refusal("wrong method", StatusCodes.Status405MethodNotAllowed);
    }

    static Task Send(HttpContext context, Refusal refusal) => context.Response.HasStarted
        ? Task.CompletedTask
        : Send(context, refusal.Status, new(new() { ["result"] = refusal.Result, ["reason"] = refusal.Message }));

    static async Task Send(HttpContext context, int status, AnswerText text)
    {
        var response = context.Response;
        (response.StatusCode, response.ContentType, response.ContentLength) = (status, "application/json", text.Length);
        await text.CopyTo(response.Body, context.RequestAborted);
    }
}
