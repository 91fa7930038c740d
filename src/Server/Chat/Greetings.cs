namespace Cellora.Server;

/// <summary>
/// The lines of a log in which leaders say that somebody has joined. They stand under the leader's id, and several players may
/// have the same name. So each is known by its place: the next with that name after an "accepted", which has the new member's id.
/// </summary>
sealed class Greetings
{
    readonly HashSet<string> lineIds = [];

    /// <summary>The names of those who were accepted and not greeted yet, by their ids.</summary>
    readonly Dictionary<string, string> waiting = [];

    public Greetings(IEnumerable<ChatLine> log)
    {
        foreach (var line in log)
            if (line.SubType == "accept")
                waiting[line.UserId] = line.UserName;
            else if (line.SubType == "join" && WhoWaitsFor(line.Text) is { } userId && waiting.Remove(userId))
                lineIds.Add(line.Id);
    }

    public bool Contain(ChatLine line) => lineIds.Contains(line.Id);

    public bool AreDue(string text) => WhoWaitsFor(text) != null;

    string? WhoWaitsFor(string text) => waiting.FirstOrDefault(each => ChatLine.IsNewsOf(each.Value, "join", text)).Key;
}
