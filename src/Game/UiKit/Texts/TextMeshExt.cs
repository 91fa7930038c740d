using System.Globalization;

namespace Cellora;

static class TextMeshExt
{
    /// <summary>Shows a value, in every country alike.</summary>
    public static Label From<T>(this Label mesh, T val)
    {
        mesh.Text = Convert.ToString(val, CultureInfo.InvariantCulture);
        return mesh;
    }
}
