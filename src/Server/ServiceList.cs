namespace Cellora.Server;

/// <summary>All that the server does. Each service has a folder, and one line here.</summary>
static class ServiceList
{
    public static Service[] Create() =>
    [
        new AccountService(),
        new SignInService(),
        new SaveService(),
        new TeamService(),
        new ChatService(),
        new BoardService(),
        new TimeService(),
    ];
}
