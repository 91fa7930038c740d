namespace Cellora.Teams;

// What comes back. Without a result it is the empty answer, which stands for a call that has failed on its way.
partial class R7NTeamServerConnector
{
    public class Response
    {
        public string? result;
        public string? reason;

        public sealed override string ToString() => $"{GetType().Name}[result:{result}, reason:{reason}{Details()}]";

        protected virtual string Details() => "";
    }

    public sealed class TeamCreateResponse : Response
    {
        public string? teamId;

        protected override string Details() => $", teamID:{teamId}";
    }

    public sealed class TeamListResponse : Response
    {
        /// <summary>How many members a team may have.</summary>
        public int capacity;
        public List<TeamData?>? teams;
    }

    public sealed class TeamReadInfoResponse : Response
    {
        public int capacity;
        public TeamData? team;
        public List<TeamMemberData?>? members;
    }

    public sealed class TeamResponse : Response
    {
        public int capacity;
        public TeamData? team;
    }

    public sealed class TeamMemberReadInfoResponse : Response
    {
        public TeamMemberData? member;
    }

    public sealed class TeamMemberDeleteResponse : Response
    {
        /// <summary>Who leads now, if it was the leader who left.</summary>
        public string? newLeaderName;

        protected override string Details() => $", newLeaderName:{newLeaderName}";
    }
}
