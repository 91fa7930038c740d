namespace Cellora;

/// <summary>Where a text in the world lies among the pictures there.</summary>
[Guarded(GuardFamily.Utility)]
static class TextMeshExtension
{
    public static void SetSortingOrder(this Label textMesh, int order) => textMesh.Order = order;

    public static int GetSortingOrder(this Label textMesh) => textMesh.Order;
}
