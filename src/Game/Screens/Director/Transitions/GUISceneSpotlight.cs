namespace Cellora;

/// <summary>
/// The cover of the older director's spotlights. Unlike that of the pages it stays closed between the two halves.
/// </summary>
static class GUISceneSpotlight
{
    const string CustomPicture = "transition/spotImg";

    static Cover? spot;

    static Cover Spot => IsAlive(spot) ? spot : spot = SInit();

    /// <summary>Closes the hole.</summary>
    /// <param name="mode">The name of the transition gives the shape; without one it stays as it was.</param>
    public static void Show(float sec, string? mode = null)
    {
        Spot.Active = true;
        Move(1, 0, sec, mode, Ease.OutQuad);
    }

    /// <summary>Opens the hole, and then takes the cover away.</summary>
    public static void Hide(float sec, string? mode = null) => Move(0, 1, sec, mode, Ease.InQuad).OnComplete(Completed);

    public static void Completed() => (Spot.Active, Spot.HoleSize) = (false, 0);

    static Cover SInit()
    {
        var cover = new Cover("spot") { Active = false };
        Scenes.Keep(new Canvas("spotlightTransition") { Order = DrawOrder.PageTransition, With = { cover } });
        return cover;
    }

    static Tween Move(float from, float to, float sec, string? mode, Ease ease)
    {
        ChooseShape(mode);
        Tweens.Kill(Spot);
        Widen(from);
        return Tween.Number(from, to, sec, Widen, ease).Key(Spot);
    }

    static void ChooseShape(string? mode)
    {
        if (mode == "Custom")
            Spot.Picture = CustomPicture;
        Spot.Hole = mode switch
        {
            "Spotlight" => Hole.Disc,
            "StarSpotlight" => Hole.Star,
            "HexagonSpotlight" => Hole.Hexagon,
            _ => Spot.Hole,
        };
    }

    static void Widen(float openness) =>
        (Spot.Alpha, Spot.HoleSize) = Device.PrefersLessMotion ? (1 - openness, 0f) : (1f, openness * Spot.OpenSize);
}
