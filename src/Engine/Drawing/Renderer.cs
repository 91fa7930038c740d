/*
 * Both entry points have empty bodies, so calling them does nothing.
 */
namespace Cellora.Engine;

static class Renderer
{
    internal static void Draw() { }
    internal static void Reset() { }
}
