using System.Globalization;
using System.Numerics;
using Cellora.Ads;
using Cellora.Consent;

namespace Cellora.Game.Tests;

/// <summary>A game with the consent module alone, in a country of the test's choice.</summary>
public abstract class ConsentTest : GameTest
{
    readonly CultureInfo language = CultureInfo.CurrentUICulture;

    protected static string Answers =>
        $"{Preferences.GetText("TOS_Agreed", "-")} {Preferences.GetText("Targeting_Ads_Agreed", "-")}";

    public override void Dispose()
    {
        CultureInfo.CurrentUICulture = language;
        base.Dispose();
    }

    /// <param name="culture">Empty for a system that names neither language nor country.</param>
    protected static void LiveIn(string culture) =>
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(culture);

    protected static void StartConsent(string culture = "en-US")
    {
        LiveIn(culture);
        new ConsentSetup().AddTemplates();
        new ConsentSetup().AfterFirstScene();
    }

    /// <summary>A point on each link in view, in the order of reading.</summary>
    protected static List<Vector2> Links() =>
    [
        .. Scenes.FindAll<Label>().Where(label => label.Markup).SelectMany(label => PointsOn(label)
            .Where(point => label.LinkAt(point) is not null).DistinctBy(label.LinkAt)),
    ];

    static IEnumerable<Vector2> PointsOn(Label label)
    {
        for (var y = label.Rect.Top - 8; y > label.Rect.Bottom; y -= 16)
            for (var x = label.Rect.Left + 8; x < label.Rect.Right; x += 16)
                yield return label.ToScreen(new(x, y));
    }

    /// <summary>An ad service whose form answers what the test says.</summary>
    internal sealed class Form(Func<Task<UmpResult?>> answer) : IUmpConsent
    {
        public Form(UmpStatusType status) : this(() => Task.FromResult<UmpResult?>(new(status, "why"))) { }

        public Task<UmpResult?> Show() => answer();

        public Task<UmpResult?> ShowAgain() => answer();
    }
}
