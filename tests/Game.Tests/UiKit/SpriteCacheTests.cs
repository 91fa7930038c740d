/*
 * Follows the sprite cache from empty through adding, removing and replacing its sources. Order
 * matters: one test walks through all states, and each step relies on what the cache holds from
 * the one before.
 */
namespace Cellora.Game.Tests;

public sealed class SpriteCacheTests : GameTest
{
    [Fact]
    public void Finds_loose_pictures_first_and_then_the_atlas_that_was_added_first()
    {
        ExpectError("The sprite cache is empty: add a SpriteCacheScriptable with its atlase");
        ExpectError("ArgumentException");
        Assert.Null(SpriteCacheHelper.Get("gem"));
        Assert.Contains(Console, static line => line.Kind == LogKind.Error);

        Atlas first = new("gem", "star"), second = new("gem", "coin");
        Sprites.AddSvg("star", Atlas.Drawing);
        var star = Sprites.Find("star")!;
        SpriteCacheHelper.AddSpriteCacheScriptable(new() { atlases = [first, second], sprites = [star] });
        var gem = SpriteCacheHelper.Get("gem");
        // The atlas draws anew on each call, so getting the same object means that the cache has
        // kept it.
        Assert.Same(gem, SpriteCacheHelper.Get("gem"));
        Assert.Same(star, SpriteCacheHelper.Get("star"));
        Assert.NotNull(SpriteCacheHelper.Get("coin"));

        SpriteCacheHelper.RemoveSpriteAtlasDynamically(first);
        // With the first atlas its kept picture goes too, and the second atlas now supplies the
        // name.
        Assert.NotSame(gem, SpriteCacheHelper.Get("gem"));
        SpriteCacheHelper.AddSpriteAtlasDynamically(second); // again: a warning, and all stays
        // A list with nothing but null leaves the cache as it is, whereas a real one, as below,
        // replaces what was there.
        SpriteCacheHelper.InitializeManually([null]);
        Assert.NotNull(SpriteCacheHelper.Get("coin"));
        SpriteCacheHelper.InitializeManually([new() { atlases = [first] }]);
        Assert.Null(SpriteCacheHelper.Get("coin"));
    }

    sealed class Atlas(params string[] names) : SpriteAtlas
    {
        public const string Drawing = "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='8'/>";

        /// <summary>
        /// Registers the drawing again each time, so two calls for a name give different objects.
        /// </summary>
        public override SpriteImage? GetSprite(string name)
        {
            if (!names.Contains(name))
                return null;
            Sprites.AddSvg(name, Drawing);
            return Sprites.Find(name);
        }
    }
}
