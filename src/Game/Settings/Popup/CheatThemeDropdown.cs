/*
 * A button with the current season's name shows or hides a panel that has one button for each
 * season and one for none. Choosing one changes the theme, stops the ads if they run, closes the
 * popups and loads EmptyScene.
 */
using Cellora.Ads;
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Settings;

/// <summary>Lets a tester begin any season on any day. The game starts anew with it.</summary>
sealed class CheatThemeDropdown : Column
{
    const float Wide = 480;

    public CheatThemeDropdown()
    {
        (Anchor, Pivot, Y, Width, FitsHeight, Spacing, Align) = (Anchor.Top, new(0.5f, 1), -8, Wide, true, 8, Align.Top);
        var seasons = SeasonEventManager.Instance;
        var options = new Panel { Width = Wide, Padding = 16, Spacing = 8, Active = false };
        // The null in front becomes the option "None", which passes null on as the chosen season.
        foreach (var season in seasons.Events.Prepend(null))
            options.Add(Option(ButtonLook.Quiet, season, () => OnCheatThemeDropdownChanged(season)));
        Add(Option(ButtonLook.Petrol, seasons.CurrentEvent, () => options.Active = !options.Active));
        Add(options);
    }

    /// <summary>
    /// One of the three is enough: a deployed build outside the editor offers it only to a profile
    /// with cheats enabled.
    /// </summary>
    public static bool IsOffered => Profile.IsEnableCheat || DefineHelper.IsEditor || !DefineHelper.IsDeploy;

    [Guarded]
    static void OnCheatThemeDropdownChanged(SeasonEventData? season)
    {
        CustomCheatCtrl.ChangeThemeInCheatMode(season);
        if (AdManager.Instance is { Running: true } ads)
            ads.Stop();
        PopupManager.CloseAllImmediate(); // popups outlive scenes
        Scenes.Load(nameof(EmptyScene));
    }

    /// <summary>
    /// A season with an empty event name shows its Name alone, another one both, as in "Spring
    /// (s1)".
    /// </summary>
    static SmallButton Option(ButtonLook look, SeasonEventData? season, Action clicked) => new(look, season switch
    {
        null => "None",
        { Info.EventName: "" } => season.Name,
        _ => $"{season.Info.EventName} ({season.Name})",
    })
    {
        // The panel's width less its padding of 16 on both sides: 480 - 32 = 448.
        Width = Wide - 32, Clicked = clicked,
    };
}
