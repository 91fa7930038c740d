namespace Cellora;

/// <summary>The game's own draws. They also decide which set of levels a player gets.</summary>
sealed class JxTool : RandomTool<JxTool>;
