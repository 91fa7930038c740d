using System.Numerics;

namespace Cellora.Tools;

/// <summary>What the panel gets at its first opening.</summary>
interface ICheatPadInitializer
{
    List<ICheatPadViewCreator> CheatPadViewCreators { get; }

    /// <summary>The smallest size of the panel's canvas.</summary>
    Vector2 ReferenceScale { get; }
}
