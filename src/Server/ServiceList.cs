namespace Cellora.Server;

/// <summary>All that the server does. Each service has a folder, and one line here.</summary>
static class ServiceList
{
    public static Service[] Create()
    {
        var chat = new ChatService();
        return
        [
            new AccountService(),
            new SignInService(),
            new SaveService(),
            new TeamService(chat),
            chat,
            new BoardService(),
            new TimeService(),
        ];
    }
}
