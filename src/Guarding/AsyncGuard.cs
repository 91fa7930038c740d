using Mono.Cecil;
using Mono.Cecil.Cil;
using Mono.Cecil.Rocks;

namespace Cellora.Guarding;

/// <summary>
/// Guards an asynchronous method inside its state machine, which has caught every exception already:
/// the start time lives there across awaits, and a fault becomes an ordinary end with the failure's result.
/// </summary>
sealed class AsyncGuard(GuardCalls calls, GuardMark mark, MethodDefinition method, TypeDefinition machine)
{
    readonly MethodBody body = machine.Methods.Single(m => m.Name == "MoveNext").Body;
    readonly FieldDefinition start = new("<>guardStart", FieldAttributes.Private, calls.Time);

    /// <summary>The state machine of an asynchronous method, or nothing for an ordinary one.</summary>
    public static TypeDefinition? MachineOf(MethodDefinition method) => method.CustomAttributes
        .Where(a => a.AttributeType.FullName == "System.Runtime.CompilerServices.AsyncStateMachineAttribute")
        .Select(a => ((TypeReference)a.ConstructorArguments[0].Value).Resolve())
        .FirstOrDefault();

    public void Weave()
    {
        machine.Fields.Add(start);
        body.SimplifyMacros();
        foreach (var call in body.Instructions.Where(i => i.OpCode == OpCodes.Call).ToArray())
            if (IsBuilders(call, "SetResult"))
                InsertBefore(call, CheckTime());
            else if (IsBuilders(call, "SetException"))
                EndWithoutFault(call);
        ReadStartTime();
        body.OptimizeMacros();
    }

    static bool IsBuilders(Instruction call, string name) =>
        call.Operand is MethodReference target && target.Name == name && target.DeclaringType.Name.Contains("MethodBuilder");

    void EndWithoutFault(Instruction setException)
    {
        var builder = ((MethodReference)setException.Operand).DeclaringType;
        var setResult = calls.Module.ImportReference(builder.Resolve().Methods.Single(m => m.Name == "SetResult"));
        setResult.DeclaringType = builder;
        InsertBefore(setException, [.. calls.Caught(mark), .. CheckTime()]);
        if (builder is GenericInstanceType typed)
            InsertBefore(setException, new FailureValue(calls, mark, method, body).Push(typed.GenericArguments[0]));
        setException.Operand = setResult;
    }

    Instruction[] CheckTime() =>
    [
        Instruction.Create(OpCodes.Ldarg, body.ThisParameter),
        Instruction.Create(OpCodes.Ldfld, Own(start)),
        .. calls.Leave(mark, method),
    ];

    // Only the first step finds the state at -1; later ones find the number of the await they return from.
    void ReadStartTime()
    {
        var first = body.Instructions[0];
        var state = machine.Fields.Single(f => f.Name == "<>1__state");
        InsertBefore(first,
            Instruction.Create(OpCodes.Ldarg, body.ThisParameter),
            Instruction.Create(OpCodes.Ldfld, Own(state)),
            Instruction.Create(OpCodes.Ldc_I4, -1),
            Instruction.Create(OpCodes.Bne_Un, first),
            Instruction.Create(OpCodes.Ldarg, body.ThisParameter),
            calls.Enter(),
            Instruction.Create(OpCodes.Stfld, Own(start)));
    }

    /// <summary>The field as code inside a generic state machine names it.</summary>
    FieldReference Own(FieldDefinition field)
    {
        if (!machine.HasGenericParameters)
            return field;
        var self = new GenericInstanceType(machine);
        foreach (var parameter in machine.GenericParameters)
            self.GenericArguments.Add(parameter);
        return new FieldReference(field.Name, field.FieldType, self);
    }

    void InsertBefore(Instruction target, params Instruction[] steps)
    {
        foreach (var step in steps)
            body.Instructions.Insert(body.Instructions.IndexOf(target), step);
    }
}
