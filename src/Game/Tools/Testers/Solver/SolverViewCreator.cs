namespace Cellora.Tools;

sealed class SolverViewCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "Solver";

    public string GetViewName() => nameof(SolverView);
}
