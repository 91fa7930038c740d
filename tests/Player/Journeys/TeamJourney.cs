/*
 * Holds the steps shared by the team journeys: founding a team, giving a name and writing in the
 * chat. Found relies on GiveName, as a founder has to be named before the team exists.
 */
using Cellora.Store;
using Cellora.Teams;

namespace Cellora.Playing;

/// <summary>What players do in every journey through the team screens.</summary>
abstract class TeamJourney : Journey
{
    protected const string Name = "Moss Marmots";

    /// <summary>From the title, as Ann.</summary>
    protected async Task Found()
    {
        Wallet.Gain(ItemIds.Coin, BandCustom.TeamCreatePrice, nameof(Team));
        // Counted after the price has been added, so the check at the end sees exactly the price
        // go.
        var coins = Wallet.GetItemCount(ItemIds.Coin);
        await Click("Team");
        await Click("Create");
        await Click("Name your team");
        await Type(Name);
        await Photograph("form");
        await Click("found");
        await GiveName("Ann");
        await WaitFor("Ann joined the guild!");
        Check(Wallet.GetItemCount(ItemIds.Coin) == coins - BandCustom.TeamCreatePrice);
    }

    protected async Task GiveName(string name)
    {
        await Click("Type a name");
        await Type(name);
        await Click("OK");
    }

    protected async Task Say(string line)
    {
        await Click("Write a message");
        // The line break sends the message.
        await Type(line + "\n");
    }
}
