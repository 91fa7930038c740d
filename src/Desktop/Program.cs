/*
 * Runs the game's window and disposes the server only after Run returns.
 */
using Cellora.Desktop;
using Cellora.Engine;

using var served = new ServedGame(args);
return Window.Run(served.Game);
