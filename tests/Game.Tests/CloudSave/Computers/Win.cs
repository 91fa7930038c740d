/*
 * Names three outcomes, of which Nothing is zero and so the default.
 */
namespace Cellora.Game.Tests;

enum Win
{
    Nothing,
    Star,
    Coins,
}
