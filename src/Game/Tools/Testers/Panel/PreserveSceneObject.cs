namespace Cellora.Tools;

/// <summary>Keeps its object through changes of the scene.</summary>
sealed class PreserveSceneObject : Component
{
    protected override void OnCreated() => Scenes.Keep(Owner);
}
