namespace Cellora.Teams;

/// <summary>A badge that can be chosen. The chosen one lies on linen, in a ring.</summary>
sealed class BadgeSelector : SoundButton
{
    public const float Side = 100;

    readonly Plate marker;
    readonly Icon badge;
    int index;

    public BadgeSelector(Action<int> chosen)
    {
        (Size, Sound, Clicked) = (new(Side), TeamLook.ClickSound, () => chosen(index));
        Add(new ButtonTweener());
        Add(marker = new Plate(Palette.Linen, 16) { Anchor = Anchor.Fill, Ring = Palette.Lagoon });
        Add(badge = new Icon("", 80));
    }

    public bool IsChosen => marker.Active;

    public void Show(int badgeIndex, bool isChosen) =>
        (index, badge.Picture, marker.Active) = (badgeIndex, TeamLook.Badge(badgeIndex), isChosen);
}
