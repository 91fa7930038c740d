/*
 * Passes the early setup stages on to the real game, then opens the named sample instead of the
 * game's first scene.
 */
namespace Cellora.Gallery;

/// <summary>The game's own start, with one sample in place of the first scene.</summary>
public sealed class Exhibition(string name) : Setup
{
    /// <summary>
    /// One instance serves all stages, so what it keeps from one is there in the next.
    /// </summary>
    readonly CelloraGame game = new();

    public override string Name => "Cellora";

    public override void Register() => game.Register();

    public override void AssembliesLoaded() => game.AssembliesLoaded();

    public override void BeforeFirstScene() => game.BeforeFirstScene();

    public override void OpenFirstScene()
    {
        if (Samples.Make(name) is not { } sample)
            throw new ArgumentException($"There is no sample or template '{name}'. Call the gallery without a name for the list.");

        // A plain element gets a canvas and a backdrop; a canvas or other object is added as it
        // is.
        if (sample is Element and not Canvas)
            Scenes.Add(new Canvas { new Backdrop(), sample });
        else
            Scenes.Add(sample);
    }
}
