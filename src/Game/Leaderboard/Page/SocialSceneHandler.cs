/*
 * Hosts the two halves of the social page and shows the one that the parameter names. Layout
 * builds both panels at once, over a frame that is seen while neither is shown. A panel goes in
 * one of two ways: the page is left and hides it, or its own button hides it and OnClose then
 * leads to the title page.
 */
using Cellora.Account;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Teams;

namespace Cellora.Leaderboard;

/// <summary>The page that shows either the teams or the ranking, as its parameter says.</summary>
[Guarded]
sealed class SocialSceneHandler : PageHandler
{
    public const string PageName = "SocialScene";

    readonly Dictionary<Param, SocialPanel> panels = new()
    {
        [Param.BILLBOARD] = new LeaderboardControl(),
        [Param.BAND] = new BandControl(),
    };

    /// <summary>What is seen while no panel is.</summary>
    PageFrame ground = null!;
    SocialPanel? panel;

    public enum Param
    {
        BAND,
        BILLBOARD,
    }

    public override void OnWillEnter(object? param)
    {
        var enterParam = param as Param? ?? throw new ArgumentException($"{PageName} needs a {nameof(Param)}.", nameof(param));
        // A miss also sets panel to null, so OnWillLeave then has nothing to hide.
        if (!panels.TryGetValue(enterParam, out panel))
            return;

        ground.Active = false;
        panel.Show(true, OnPanelHidden);
        if (enterParam == Param.BAND && TaloranHelper.IsServiceUnavailable)
        {
            R7NLogger.Log("SocialSceneHandler.OnWillEnter : service unavailable");
            panel.SetDisconnected();
        }
    }

    public override void OnWillLeave()
    {
        panel?.Show(false);
        panel = null;
    }

    public override void OnEscape() => SceneBridge.ChangeTo(Director.TitlePage);

    protected override SceneObject Layout()
    {
        var page = new Element { Anchor = Anchor.Fill, With = { (ground = new PageFrame { Back = OnEscape }) } };
        foreach (var host in panels.Values)
        {
            Owner.Add(host);
            page.Add(host.Layout());
            host.OnClose += OnCloseExternal;
        }
        return page;
    }

    protected override void OnBuilt() => R7NChatServerConnector.WarmUp();

    void OnCloseExternal()
    {
        // With panel still set, a later OnWillLeave would hide it a second time.
        panel = null; // it has hidden itself
        OnEscape();
    }

    void OnPanelHidden()
    {
        // Runs as the callback given to Show, so the ground returns whichever way the panel was
        // closed.
        ground.Active = true;
        QuestReporter.VisitLeaderBoardOrAchievement();
    }
}
