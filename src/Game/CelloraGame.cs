namespace Cellora;

/// <summary>The composition root: what happens at the start, in which order.</summary>
public sealed class CelloraGame : Setup
{
    public override string Name => "Cellora";

    public override void Register() => RuntimeGeneratedInitializer.BeforeSplashScreen();

    public override void BeforeFirstScene() => RuntimeGeneratedInitializer.BeforeSceneLoad();

    public override void OpenFirstScene()
    {
        var canvas = Scenes.Add(new Canvas());
        canvas.Add(new Backdrop());
        canvas.Add(new HexButton(ButtonLook.Petrol, "Hint", "icon_hint") { Y = 100 });
        canvas.Add(new HexButton(ButtonLook.Amber, "Play") { Y = 0 });
        canvas.Add(new HexButton(ButtonLook.Coral, "Reset", "icon_reset") { Y = -100 });
        canvas.Add(new HexButton(ButtonLook.Coral, "Reset", "icon_reset") { Y = -200, Interactable = false });
        canvas.Add(new HexButton(ButtonLook.Petrol, "icon_back", 84) { Y = -300 });
        canvas.Add(new Label("Level 12", Fonts.Headline) { Y = 300, Color = Palette.Cream });
    }

    public override void AfterFirstScene()
    {
        RuntimeGeneratedInitializer.AfterSceneLoad();
        StartPlatform().Forget();
    }

    /// <summary>Nothing of this is needed for the first picture, so it comes after it.</summary>
    static async Task StartPlatform()
    {
        await Frames.Next(2);
        PublisherTransfer.Init();
        await Platform.InitAsync();
    }
}
