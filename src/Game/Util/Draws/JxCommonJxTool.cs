namespace Cellora.JxCommon;

/// <summary>The toolkit's draws, which a seeded game doesn't disturb.</summary>
sealed partial class JxTool : RandomTool<JxTool>;
