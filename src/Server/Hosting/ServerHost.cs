using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.AspNetCore.WebSockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Cellora.Server;

/// <summary>
/// A running server: the web server at a door, the database, and the services between them. Kestrel runs without the usual host,
/// whose container, configuration and routing would only take the memory of the game that it lives in.
/// </summary>
sealed class ServerHost : IAsyncDisposable
{
    /// <summary>What is under way gets this long when the server stops. A player waits for it when closing the game.</summary>
    static readonly TimeSpan farewell = TimeSpan.FromMilliseconds(500);

    readonly CancellationTokenSource stopping = new();
    readonly KestrelServer web;

    ServerHost(KestrelServer web, Database database) => (this.web, Database) = (web, database);

    public Database Database { get; }

    public static async Task<ServerHost> Start(Door door, ServerOptions options)
    {
        var services = ServiceList.Create();
        var host = new ServerHost(BuildWeb(door, options.Patience), new(options, services.Select(static service => service.Tables)));
        try
        {
            var routes = new Routes(services, host.Database, options, host.stopping.Token);
            await host.web.StartAsync(new Application(routes.Serve), CancellationToken.None);
            return host;
        }
        catch
        {
            await host.DisposeAsync();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await stopping.CancelAsync();
        using (var patience = new CancellationTokenSource(farewell))
            await web.StopAsync(patience.Token);
        web.Dispose();
        await Database.DisposeAsync();
    }

    static KestrelServer BuildWeb(Door door, TimeSpan patience)
    {
        var kestrel = new KestrelServerOptions
        {
            AddServerHeader = false,
            Limits =
            {
                MaxRequestBodySize = Limits.Body,
                MaxConcurrentConnections = Limits.Connections,
                MaxConcurrentUpgradedConnections = Limits.Connections,
                MinResponseDataRate = new(1 << 20, patience),
            },
        };
        kestrel.Listen(door.EndPoint);
        var sockets = Options.Create(
            new SocketTransportOptions { CreateBoundListenSocket = _ => door.Socket, MaxReadBufferSize = 64 << 10 });
        var transport = new SocketTransportFactory(sockets, NullLoggerFactory.Instance);
        return new(Options.Create(kestrel), transport, NullLoggerFactory.Instance);
    }

    /// <summary>What Kestrel hands each request to. One that asks for it may become a web socket.</summary>
    sealed class Application(RequestDelegate serve) : IHttpApplication<HttpContext>
    {
        readonly WebSocketMiddleware webSockets = new(serve, Options.Create(new WebSocketOptions()), NullLoggerFactory.Instance);

        public HttpContext CreateContext(IFeatureCollection contextFeatures) => new DefaultHttpContext(contextFeatures);

        public Task ProcessRequestAsync(HttpContext context) => webSockets.Invoke(context);

        public void DisposeContext(HttpContext context, Exception? exception) { }
    }
}
