namespace Cellora.Game.Tests;

public class PictureTests : GameTest
{
    /// <summary>The reader knows only what our drawings need; whoever adds another kind learns it here and not on the screen.</summary>
    [Fact]
    public void Every_shipped_picture_can_be_drawn()
    {
        Palette.ShareWithDrawings();
        Scenes.Add(new Camera());
        foreach (var name in Sprites.Names)
            Scenes.Add(new Sprite(name));
        using var photo = Photo.Take();
        Assert.True(Sprites.Names.Count > 30);
        Assert.DoesNotContain(Console, static line => line.Kind == LogKind.Error);
    }
}
