using Cellora;
using Cellora.Engine;

return Window.Run(new CelloraGame { Server = CelloraGame.ChosenServer, Arguments = args });
