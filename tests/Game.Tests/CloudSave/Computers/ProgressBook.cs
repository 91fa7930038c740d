namespace Cellora.Game.Tests;

/// <summary>
/// The player's own book: what each place holds, and what they have chosen to give up there. Places are their computers, and the
/// accounts on the server.
/// </summary>
sealed class ProgressBook
{
    readonly SortedDictionary<string, Copy> places = new(StringComparer.Ordinal);
    readonly Dictionary<string, (Copy GivenUp, Copy Instead)> choices = [];
    readonly HashSet<string> doomed = [];

    public Copy this[string place] => places.GetValueOrDefault(place, Copy.Empty);

    /// <exception cref="LostProgress">Something is gone that the player has not given up.</exception>
    public void See(string place, Copy copy)
    {
        var lost = this[place].MissingIn(copy);
        if (lost.Count > 0 && !doomed.Remove(place))
        {
            if (!choices.Remove(place, out var choice))
                throw new LostProgress($"{place} has lost {string.Join(", ", lost)}, and nobody was asked.");
            if (this[place].MissingIn(choice.GivenUp) is [_, ..] unseen)
                throw new LostProgress($"{place} has lost {string.Join(", ", unseen)}, which the choice did not show.");
            if (choice.Instead.MissingIn(copy) is [_, ..] missing)
                throw new LostProgress($"{place} should have got {choice.Instead}, but lacks {string.Join(", ", missing)}.");
        }
        if (!copy.IsLike(this[place])) // or it would seem to be another one
            places[place] = copy;
    }

    /// <summary>The player was shown both copies, and has confirmed the other one.</summary>
    public void Choose(string place, Copy instead) => choices[place] = (this[place], instead);

    /// <summary>They are asked again.</summary>
    public void ForgetChoice(string place) => choices.Remove(place);

    /// <summary>They have said that all may go there, whatever it is by then.</summary>
    public void GiveUp(string place) => doomed.Add(place);

    /// <summary>It has changed without the game, as when a disk breaks.</summary>
    public void Rewrite(string place, Copy copy)
    {
        if (this[place].Figures != copy.Figures) // or an upload on its way still does what they have chosen
            choices.Remove(place);
        places[place] = copy;
    }

    public override string ToString() => string.Join("; ", places.Select(static place => $"{place.Key}: {place.Value}"));
}
