using Fody;
using Mono.Cecil;

namespace Cellora.Guarding;

/// <summary>
/// Build step: wraps each operation marked with <c>[Guarded]</c>, so that a failure is logged and its
/// caller goes on with a defined result. Method bodies stay plain code.
/// </summary>
public sealed class ModuleWeaver : BaseModuleWeaver
{
    public override void Execute()
    {
        GuardCalls? calls = null;
        foreach (var method in ModuleDefinition.GetTypes().SelectMany(type => type.Methods))
        {
            var mark = GuardMark.Of(method);
            if (mark == null)
                continue;
            calls ??= new GuardCalls(ModuleDefinition, mark.Attribute);
            if (AsyncGuard.MachineOf(method) is { } machine)
                new AsyncGuard(calls, mark, method, machine).Weave();
            else
                new SyncGuard(calls, mark, method).Weave();
        }
    }

    public override IEnumerable<string> GetAssembliesForScanning() => [];
}
