/*
 * Builds the IL that produces a guarded method's result once it has failed. Push chooses by type:
 * a finished task around an inner value, the value named by the guard's mark, the fail status for
 * numbers, or the type's default. The caller gets the instructions back and inserts them itself,
 * while a local that Default needs is added to the body at once.
 */
using System.Globalization;
using Fody;
using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Cellora.Guarding;

/// <summary>Writes the code that leaves an operation's result after a failure on the stack.</summary>
sealed class FailureValue(GuardCalls calls, GuardMark mark, MethodDefinition operation, MethodBody body)
{
    /// <summary>The status of a failed operation, <c>R7NConstants.Fail</c> in the game.</summary>
    const int Fail = -999999999;

    public Instruction[] Push(TypeReference type)
    {
        // Tasks come first so that a chosen Failure goes to the result inside: a Task of int with
        // Failure 0 ends with 0. Without a Failure, a plain ValueTask gets its default, which
        // already counts as finished.
        if (type.Namespace == "System.Threading.Tasks" && type.Name is "Task" or "Task`1" or "ValueTask`1")
            return EndedTask(type);
        if (mark.Failure != null)
            return [Chosen(type, mark.Failure)];
        return type.MetadataType switch
        {
            MetadataType.SByte or MetadataType.Byte or MetadataType.Int16 or MetadataType.UInt16
                or MetadataType.Int32 or MetadataType.UInt32 or MetadataType.Int64 or MetadataType.UInt64
                or MetadataType.Single or MetadataType.Double => [Constant(type, Fail)],
            _ => Default(type),
        };
    }

    /// <summary>Whoever awaits a failed operation goes on at once.</summary>
    Instruction[] EndedTask(TypeReference type)
    {
        // CompletedTask and FromResult belong to the class without a type parameter, so the name
        // is cut before its backtick.
        var task = type.Resolve().Module.GetType("System.Threading.Tasks", type.Name.Split('`')[0]);
        if (type is not GenericInstanceType typed)
            return [Instruction.Create(OpCodes.Call, Import(task.Properties.Single(p => p.Name == "CompletedTask").GetMethod))];
        var fromResult = new GenericInstanceMethod(Import(task.Methods.Single(m => m.Name == "FromResult")));
        fromResult.GenericArguments.Add(typed.GenericArguments[0]);
        // FromResult takes its argument from the stack, so the inner value is pushed first, by the
        // same rules.
        return [.. Push(typed.GenericArguments[0]), Instruction.Create(OpCodes.Call, fromResult)];
    }

    Instruction[] Default(TypeReference type)
    {
        // Initobj needs an address, hence the local. It suits references, which become null, as
        // well as structs and type parameters.
        var empty = new VariableDefinition(type);
        body.Variables.Add(empty);
        return
        [
            Instruction.Create(OpCodes.Ldloca, empty),
            Instruction.Create(OpCodes.Initobj, type),
            Instruction.Create(OpCodes.Ldloc, empty),
        ];
    }

    Instruction Chosen(TypeReference type, object value)
    {
        if (type.MetadataType == MetadataType.String && value is string text)
            return Instruction.Create(OpCodes.Ldstr, text);
        // In IL an enum is its underlying number, so that type decides which constant is loaded.
        var plain = type.Resolve() is { IsEnum: true } e ? e.Fields.Single(f => !f.IsStatic).FieldType : type;
        if (!plain.IsPrimitive || value is string)
            throw new WeavingException($"{operation.FullName}: Failure = {value} does not fit the result");
        return Constant(plain, value is char c ? c : Convert.ToDouble(value, CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// The casts to small types keep the low bits: Fail becomes 13825 as an Int16 and 1 as a Byte.
    /// </summary>
    static Instruction Constant(TypeReference type, double value) => type.MetadataType switch
    {
        MetadataType.Double => Instruction.Create(OpCodes.Ldc_R8, value),
        MetadataType.Single => Instruction.Create(OpCodes.Ldc_R4, (float)value),
        MetadataType.Int64 or MetadataType.UInt64 => Instruction.Create(OpCodes.Ldc_I8, (long)value),
        MetadataType.SByte => Instruction.Create(OpCodes.Ldc_I4, (int)(sbyte)(long)value),
        MetadataType.Byte => Instruction.Create(OpCodes.Ldc_I4, (int)(byte)(long)value),
        MetadataType.Int16 => Instruction.Create(OpCodes.Ldc_I4, (int)(short)(long)value),
        MetadataType.UInt16 => Instruction.Create(OpCodes.Ldc_I4, (int)(ushort)(long)value),
        _ => Instruction.Create(OpCodes.Ldc_I4, (int)(long)value),
    };

    MethodReference Import(MethodDefinition method) => calls.Module.ImportReference(method);
}
