/*
 * Fills a grid with pooled buttons each time the tab is enabled, and gives them back when it is
 * disabled. OnEnabled asks CheatManager for the cheats, and the list holds the buttons that were
 * taken, so that OnDisabled returns just those.
 */
namespace Cellora.Tools;

/// <summary>One button for each cheat that was known when the tab was shown.</summary>
sealed class CheatView : Component
{
    readonly List<CheatPadButton> buttons = [];
    Grid cheatParent = null!;
    Label none = null!;

    public SceneObject Layout() => new Column
    {
        this,
        new Recycler(),
        new ScrollColumn
        {
            Body =
            {
                (none = new Label("This screen offers no cheats.", Fonts.Body) { Color = Palette.Umber }),
                (cheatParent = new Grid { Columns = 2, CellSize = new(312, 60), Spacing = new(16), FitsHeight = true }),
            },
        },
    };

    protected override void OnEnabled()
    {
        foreach (var info in CheatManager.Instance.GetCheatInfos())
        {
            if (Pool.GetItem<CheatPadButton>(nameof(CheatPadButton), cheatParent) is not { } button)
                continue;
            button.Initialize(info);
            buttons.Add(button);
        }
        none.Active = buttons.Count == 0;
    }

    protected override void OnDisabled()
    {
        // A button that was destroyed meanwhile must not go back to the pool.
        foreach (var button in buttons.Where(static button => IsAlive(button)))
            Pool.Abandon(button.Owner);
        // Otherwise the next showing would count these again and hide the empty notice.
        buttons.Clear();
    }
}
