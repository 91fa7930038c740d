namespace Cellora.Teams;

/// <summary>Who has said something, and when, in words.</summary>
static class ChatTexts
{
    const int Avatars = 8;

    /// <summary>As it was sent, or else as the team knows it.</summary>
    public static string GetSenderName(ChatMessage line) =>
        !string.IsNullOrEmpty(line.Sender) ? line.Sender.Trim()
        : TeamDBController.Instance.TeamData.Members?.GetValueOrDefault(line.SenderId ?? "").UserName?.Trim() ?? "";

    /// <summary>For an English line that may begin with a name: an Arabic one must not turn the line around it.</summary>
    public static string Rightwards(string? line) => $"\u200E{line}";

    /// <summary>The time of day for today, and otherwise how many dates lie between.</summary>
    public static string SendTime(ChatMessage line)
    {
        var sent = DateTimeWrapper.ToLocal(line.SendTime);
        var days = (DateTimeWrapper.Today - sent.Date).Days;
        return FormattableString.Invariant(days > 0 ? (FormattableString)$"{days}d ago" : $"{sent.Hour:D2}:{sent.Minute:D2}");
    }

    /// <summary>A sender has the same face for everybody.</summary>
    public static string Avatar(ChatMessage line) =>
        FormattableString.Invariant($"avatar_{1 + (line.SenderId ?? "").Sum(static letter => letter) % Avatars}");
}
