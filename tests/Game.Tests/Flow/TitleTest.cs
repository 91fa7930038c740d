namespace Cellora.Game.Tests;

/// <summary>A test of the title page, which can put blank popups in the place of the real ones.</summary>
public abstract class TitleTest : GameTest
{
    protected List<(string Name, object? Param)> Opened { get; } = [];

    protected IEnumerable<string> OpenedNames => Opened.Select(static popup => popup.Name);

    private protected static Data.Root Catalogue => DataContainer.Data;

    protected void Watch(params string[] popups)
    {
        foreach (var name in popups)
        {
            var popup = new BlankPopup(Opened);
            var root = popup.Build(name);
            root.Active = false;
            Scenes.Add(root);
            PopupManager.Add(name, popup);
        }
    }

    protected void CloseTop(object? result = null)
    {
        StepUntil(static () => PopupManager.CurrentPopup is not null && !PopupManager.IsChanging);
        PopupManager.Close(result, false);
        Pass(0.3f);
    }

    protected void CloseAll()
    {
        Pass(0.3f);
        while (PopupManager.CurrentPopup is not null)
            CloseTop();
    }

    protected void ComeBack()
    {
        ScreenTemplates.Add<BlankPage>("Elsewhere" + Clock.Frame);
        PageManager.ChangeImmediate("Elsewhere" + Clock.Frame);
        Step();
        this.OpenTitle();
    }

    protected static void EarnStars(int stars)
    {
        var levels = Catalogue.packages.Where(static package => !package.isDaily).SelectMany(static package => package.levels);
        foreach (var level in levels.Take(stars))
            level.record.isClear = true;
    }

    sealed class BlankPopup(List<(string, object?)> opened) : PopupHandler
    {
        public override void OnWillEnter(object? param) => opened.Add((GetName(), param));

        protected override SceneObject Layout() => new Element();
    }

    sealed class BlankPage : PageHandler
    {
        protected override SceneObject Layout() => new Element();
    }
}
