using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Cellora.Guarding;

/// <summary>The calls into the game's <c>Guard</c> that woven code makes.</summary>
sealed class GuardCalls
{
    readonly TypeDefinition guard;
    readonly MethodReference enter, caught, leave;

    public GuardCalls(ModuleDefinition module, TypeReference attribute)
    {
        Module = module;
        guard = attribute.Resolve().Module.GetType("Cellora.Guard");
        MethodReference Import(string name) => module.ImportReference(guard.Methods.Single(m => m.Name == name));
        enter = Import("Enter");
        caught = Import("Caught");
        leave = Import("Leave");
    }

    public ModuleDefinition Module { get; }

    public TypeReference Time => Module.TypeSystem.Single;

    public TypeReference Exception => caught.Parameters[0].ParameterType;

    /// <summary>Leaves the start time on the stack.</summary>
    public Instruction Enter() => Instruction.Create(OpCodes.Call, enter);

    /// <summary>Takes the exception from the stack.</summary>
    public Instruction[] Caught(GuardMark mark) =>
    [
        Instruction.Create(OpCodes.Ldc_I4, mark.Family),
        Instruction.Create(OpCodes.Call, caught),
    ];

    /// <summary>
    /// Takes a task of this type from the stack, and its result for a failure if it has one; leaves the guarded task.
    /// </summary>
    public Instruction[] Watch(GuardMark mark, TypeReference task)
    {
        var watch = Module.ImportReference(guard.Methods.Single(m => m.Name == "Watch" && m.ReturnType.Name == task.Name));
        if (task is GenericInstanceType typed)
            watch = new GenericInstanceMethod(watch) { GenericArguments = { typed.GenericArguments[0] } };
        return [Instruction.Create(OpCodes.Ldc_I4, mark.Family), Instruction.Create(OpCodes.Call, watch)];
    }

    /// <summary>Takes the start time from the stack.</summary>
    public Instruction[] Leave(GuardMark mark, MethodDefinition method) =>
    [
        Instruction.Create(OpCodes.Ldc_I4, mark.Family),
        Instruction.Create(OpCodes.Ldstr, method.Name),
        Instruction.Create(OpCodes.Call, leave),
    ];
}
