using System.Numerics;

namespace Cellora;

/// <summary>Gives its shape to the <see cref="Mesh"/> that it is put on, when it starts.</summary>
abstract class MeshBuilder : Component
{
    [Guarded(GuardFamily.Utility)]
    public void BuildMesh() => Build(Owner as Mesh ?? throw new InvalidOperationException($"{this} has to be put on a Mesh."));

    protected override void OnStarted() => BuildMesh();

    protected abstract void Build(Mesh mesh);

    protected static bool AreAlike(Color a, Color b) => new Vector4(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A).Length() < 1e-5f;
}
