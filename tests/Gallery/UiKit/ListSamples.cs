/*
 * Shows lists and effects that need more than a plain element: a table of 10,000 cells, pages of
 * level buttons, a grid, split and bent text, and sprites cut or tiled. The table and the pages
 * ask for their contents through callbacks, so these are set before the refresh or rebuild that
 * uses them. Numbering is the listener that writes the numbers on the level buttons.
 */
using System.Globalization;
using System.Numerics;

namespace Cellora.Gallery;

static class ListSamples
{
    /// <summary>Wide rows of different heights, and after each ten of them a line of badges.</summary>
    [Sample]
    static PageFrame Table()
    {
        var table = new TableView { Spacing = new(24, 16), With = { new ScrollBar() } };
        table.OnGetTotalCellItemCount += static () => 10_000;
        table.OnGetCellItemSize += SizeOf;
        // Of each 15 indices the first ten are rows and the last five badges. Badge names run from
        // 01 to 95 and then begin again: index 10 gives 11, and index 100 gives 06.
        table.OnGetCellItem += static index => index % 15 >= 10
            ? new Icon(string.Create(CultureInfo.InvariantCulture, $"img_teamBadge_{index % 95 + 1:00}"), 88)
            : new Field { Size = SizeOf(index), With = { new Label($"Row {index + 1}", Fonts.Name) { Color = Palette.Slate } } };
        table.OnReleaseCellItem += static cell => cell.Destroy();
        var page = new PageFrame("Table view") { Body = { table } };
        table.RefreshAll();
        return page;

        // Sizes must match the cells made above. Five badges of 88 with four gaps of 24 are 536
        // wide, just like one row, so a line holds all five. Rows are 56, 64 or 72 high in turn.
        static Vector2 SizeOf(int index) => index % 15 >= 10 ? new(88) : new(536, 56 + index % 3 * 8);
    }

    [Sample]
    static Element LevelPages()
    {
        var numbering = new Numbering();
        var view = new ScrollView { Size = new(592, 560), Y = 140, With = { new Row(), numbering } };
        var levels = new ScrollRectLevel
        {
            EventListener = view,
            PagePrefab = static () => new Column { Size = new(592, 560), Padding = new(0, 48, 0, 0) },
            LevelPrefab = static () => new HexButton(ButtonLook.Cream, "1") { Size = new(120, 104) },
        };
        view.Add(levels);
        view.Add(new HorizontalScrollRectSnap
        {
            ItemIndicatorAlign = ITEM_INDICATOR_ALIGN.BOTTOM, ActiveIcon = "star", DeactiveIcon =
                "star_empty", IndicatorInterval = 8,
        });
        // Three pages of 4 by 4 levels; the 16 in Numbering depends on this.
        levels.Rebuild(3, 4, 4);

        var grid = new CenterGridLayoutGroup
        {
            Y = -300, Width = 592, Columns = 4, CellSize = new(96), Spacing = new(16),
            Align = Align.Top
        };
        foreach (var heap in Enumerable.Range(1, 6))
            grid.Add(new Image($"coins_{heap}"));
        return new Element { Anchor = Anchor.Fill, With = { view, grid } };
    }

    [Sample]
    static Element TextEffects()
    {
        var splitter = new TextSplitter { originalText = new Label("Letter by letter", Fonts.Headline) { Y = -60 } };
        var sheet = new Element
        {
            new Label("Package cleared", Fonts.Headline) { Y = 240, Color = Palette.Amber, With = { new ArchText() } },
            new Label("Looking for a team", Fonts.Headline) { Y = 80, With = { new WaveText { startDelay = 0.9f } } },
            splitter.originalText,
            splitter,
            new ButtonGraphics("gift")
            {
                Y = -240, Size = new(128),
                With = { new DropShadow("gift_closed", new(0, -10)), new Image("gift_closed"), new SelectableEffectShadow() },
            },
        };
        // Splits the label only once both it and the splitter are in the sheet.
        splitter.Split();
        return sheet;
    }

    [Sample]
    static void CutSprites()
    {
        Scenes.Add(new Camera { Background = Palette.NightMiddle });
        Scenes.Add(new SceneObject
        {
            Frame(7, isTiled: false),
            Frame(2.5f, isTiled: true),
            new Sprite("gift_closed") { Y = -2, ScaleXY = new(3, 1),
                With = { new SpriteExpand { marginRate = new(0.3f, 0.3f, 0.4f, 0.4f) } } },
            new Sprite("wordmark") { Y = -6, With = { new SpriteProgress { value = 6 } } },
        });

        static SlicedSprite Frame(float y, bool isTiled) => new("chest_closed")
        {
            Y = y, Dimensions = new(480, 128), BorderBottomLeft = new(0.3f), BorderTopRight = new(0.3f), IsTiled = isTiled,
        };
    }

    sealed class Numbering : Component, IScrollRectLevel
    {
        public void OnUpdatePage(int pageIndex, Element target) { }

        /// <summary>
        /// Page 1, level 0 becomes 1 * 16 + 0 + 1 = 17. The cast holds as long as LevelPrefab makes
        /// a HexButton.
        /// </summary>
        public void OnUpdateLevel(int pageIndex, int levelIndex, Element target) =>
            ((HexButton)target).Text = Digits.Group(pageIndex * 16 + levelIndex + 1);
    }
}
