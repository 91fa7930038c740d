/*
 * Offers to promote, demote or kick one member. Show chooses the buttons by both ranks, sets the
 * ring on the row and passes the member on as the bubble's data. A click on a button goes to
 * Choose, which hides the bubble and gives that member to the callback from the constructor.
 */
using System.Numerics;

namespace Cellora.Teams;

/// <summary>The menu at a member's row. It offers only what the player's rank allows.</summary>
sealed class MemberBubble : HoverBubble
{
    readonly Field ring = new() { Surface = new(default, 16, Ring: Palette.Lagoon), Width = TeamLook.CardWidth };
    readonly SmallButton makeCoLeader;
    readonly SmallButton demoteCoLeader;
    readonly SmallButton kick;

    public MemberBubble(Func<TeamMember, Task> onPromote, Func<TeamMember, Task> onDemote, Func<TeamMember, Task> onKick)
    {
        RowHeight = Field.Tall;
        FindBelow<UIBlocker>()!.Add(ring); // so it lies below the bubble's tail, and goes as soon as that begins to
        Buttons.Add(makeCoLeader = Choice(ButtonLook.Petrol, "Make co-leader", onPromote));
        Buttons.Add(demoteCoLeader = Choice(ButtonLook.Petrol, "Demote", onDemote));
        Buttons.Add(kick = Choice(ButtonLook.Coral, "Kick", onKick));
    }

    public void Show(Vector2 position, TeamMember target, MemberRank myRank)
    {
        kick.Active = myRank.MayKick(target);
        // At most one of these two shows: a leader may promote a member or demote a co-leader. A
        // co-leader gets neither, just Kick at a plain member.
        makeCoLeader.Active = myRank == MemberRank.Leader && target.Rank == MemberRank.Member;
        demoteCoLeader.Active = myRank == MemberRank.Leader && target.Rank == MemberRank.CoLeader;
        ring.Offset = FromWorld(position);
        ShowWithData(position, target);
    }

    SmallButton Choice(ButtonLook look, string text, Func<TeamMember, Task> act)
    {
        var button = new SmallButton(look, text) { Sound = TeamLook.ClickSound, IsSerious = true, ClickedAsync = () => Choose(act) };
        button.Width = button.PreferredSize.X + 48;
        return button;
    }

    Task Choose(Func<TeamMember, Task> act)
    {
        // Data is read after Hide, so it has to outlast hiding. A target without a user id stops
        // here, and the callbacks rely on that when they use UserId.
        Hide();
        return Data is TeamMember target && !string.IsNullOrWhiteSpace(target.UserId) ? act(target) : Task.CompletedTask;
    }
}
