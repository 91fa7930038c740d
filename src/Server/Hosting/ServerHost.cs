using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Cellora.Server;

/// <summary>A running server: the web server at a door, the database, and the services between them.</summary>
sealed class ServerHost : IAsyncDisposable
{
    /// <summary>What is under way gets this long when the server stops. A player waits for it when closing the game.</summary>
    static readonly TimeSpan farewell = TimeSpan.FromMilliseconds(500);

    readonly WebApplication web;

    ServerHost(WebApplication web, Database database) => (this.web, Database) = (web, database);

    public Database Database { get; }

    public static async Task<ServerHost> Start(Door door, ServerOptions options)
    {
        var services = ServiceList.Create();
        var host = new ServerHost(BuildWeb(door), new(options.Folder, services.Select(static service => service.Tables)));
        try
        {
            host.web.UseWebSockets();
            host.web.Run(new Routes(services, host.Database, options, host.web.Lifetime.ApplicationStopping).Serve);
            await host.web.StartAsync();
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
        await web.StopAsync();
        await web.DisposeAsync();
        await Database.DisposeAsync();
    }

    static WebApplication BuildWeb(Door door)
    {
        var builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        builder.Services.Configure<HostOptions>(static host => host.ShutdownTimeout = farewell);
        builder.WebHost.UseKestrelCore().UseSockets(sockets => sockets.CreateBoundListenSocket = _ => door.Socket);
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(door.EndPoint);
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = Limits.Body;
        });
        return builder.Build();
    }

    /// <summary>The usual lifetime would swallow the signal that ends the program.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
