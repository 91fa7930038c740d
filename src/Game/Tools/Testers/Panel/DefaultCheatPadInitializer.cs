/*
 * Supplies the three usual tabs and the smallest canvas size when the panel is first opened
 * without another initializer.
 */
using System.Numerics;

namespace Cellora.Tools;

sealed class DefaultCheatPadInitializer : ICheatPadInitializer
{
    public List<ICheatPadViewCreator> CheatPadViewCreators =>
        [new CheatViewCreator(), new SolverViewCreator(), new PlayRecordViewCreator()];

    public Vector2 ReferenceScale => new(720, 720);
}
