/*
 * Rewrites one method's IL in place, so that an exception leaving the old body is caught and
 * turned into a defined result. Weave drives it: returns are redirected to a shared exit, the
 * catch handler and that exit are appended, and the guard's entry call goes in front last. Two
 * added locals carry state across the try block, the start time and, unless the method is void,
 * the result. Weave is meant to run once per method, as a second run would wrap the wrapped body
 * again.
 */
using Mono.Cecil;
using Mono.Cecil.Cil;
using Mono.Cecil.Rocks;

namespace Cellora.Guarding;

/// <summary>
/// Turns the body of an ordinary method into
/// <code>start = Enter(); try { body } catch (e) { Caught(e); result = failure; } Leave(start); return result;</code>
/// </summary>
sealed class SyncGuard(GuardCalls calls, GuardMark mark, MethodDefinition method)
{
    readonly MethodBody body = method.Body;
    readonly VariableDefinition start = new(calls.Time);
    /// <summary>
    /// Null stands for a void method, and the later steps test it to decide whether a value must be
    /// carried out of the try block.
    /// </summary>
    readonly VariableDefinition? result = method.ReturnType.MetadataType == MetadataType.Void ? null : new(method.ReturnType);

    public void Weave()
    {
        // Short branches reach only about 127 bytes, which the inserted code could exceed. The
        // long forms are used while editing, and OptimizeMacros shrinks them again at the end.
        body.SimplifyMacros();
        body.InitLocals = true;
        body.Variables.Add(start);
        if (result != null)
            body.Variables.Add(result);

        // Taken before the entry call is inserted, so that call stays outside the try block and a
        // loop back to the old start doesn't repeat it.
        var first = body.Instructions[0];
        var end = Instruction.Create(OpCodes.Ldloc, start);
        // Must come before the final Ret is appended, or that one would be redirected too.
        SendReturnsTo(end);
        var handler = AppendHandler(end);
        // In Cecil a null end means the end of the body, so such a handler would otherwise stretch
        // over the code appended here.
        foreach (var last in body.ExceptionHandlers.Where(inner => inner.HandlerEnd == null))
            last.HandlerEnd = handler; // it was the method's end, as after a try that always throws
        Append([end, .. calls.Leave(mark, method)]);
        if (result != null)
            Append([Instruction.Create(OpCodes.Ldloc, result), .. WatchHandedOnTask()]);
        Append(Instruction.Create(OpCodes.Ret));

        // Added after the existing handlers, because the runtime wants inner ones listed before
        // those that enclose them.
        body.ExceptionHandlers.Add(new ExceptionHandler(ExceptionHandlerType.Catch)
        {
            CatchType = calls.Exception,
            TryStart = first,
            TryEnd = handler,
            HandlerStart = handler,
            HandlerEnd = end,
        });
        body.Instructions.Insert(0, calls.Enter());
        body.Instructions.Insert(1, Instruction.Create(OpCodes.Stloc, start));
        body.OptimizeMacros();
    }

    // Changed in place, because branches and the debugger's line table point at these instructions.
    void SendReturnsTo(Instruction end)
    {
        // A try block can't be left by ret, and leave empties the stack, so the value is stored
        // first: "ldloc x; ret" becomes "ldloc x; stloc result; leave end". The array copy allows
        // inserting during the loop.
        foreach (var step in body.Instructions.Where(i => i.OpCode == OpCodes.Ret).ToArray())
        {
            step.OpCode = result == null ? OpCodes.Leave : OpCodes.Stloc;
            step.Operand = result == null ? end : result;
            if (result != null)
                body.Instructions.Insert(body.Instructions.IndexOf(step) + 1, Instruction.Create(OpCodes.Leave, end));
        }
    }

    Instruction AppendHandler(Instruction end)
    {
        var caught = calls.Caught(mark);
        Append(caught);
        // The body may have failed before setting its out parameters, so each gets its default: an
        // int becomes 0, a reference null. Plain ref parameters keep what they hold.
        foreach (var parameter in method.Parameters.Where(p => p.IsOut && p.ParameterType.IsByReference))
            Append(
                Instruction.Create(OpCodes.Ldarg, parameter),
                Instruction.Create(OpCodes.Initobj, ((ByReferenceType)parameter.ParameterType).ElementType));
        if (result != null)
        {
            Append(new FailureValue(calls, mark, method, body).Push(method.ReturnType));
            Append(Instruction.Create(OpCodes.Stloc, result));
        }
        Append(Instruction.Create(OpCodes.Leave, end));
        HideFromDebugger(caught[0]);
        return caught[0];
    }

    /// <summary>A task may fail long after the method that hands it on has returned.</summary>
    Instruction[] WatchHandedOnTask()
    {
        // For a Task<int>, an int to use on failure is pushed above the task, and the guarded task
        // that Watch leaves is what Ret returns. Other return types add nothing.
        var type = method.ReturnType;
        if (type.Namespace != "System.Threading.Tasks" || type.Name is not ("Task" or "Task`1" or "ValueTask" or "ValueTask`1"))
            return [];
        return type is GenericInstanceType typed
            ? [.. new FailureValue(calls, mark, method, body).Push(typed.GenericArguments[0]), .. calls.Watch(mark, type)]
            : calls.Watch(mark, type);
    }

    // It steps over what nobody wrote.
    void HideFromDebugger(Instruction from)
    {
        const int hidden = 0xfeefee;
        // Without sequence points there is no document to refer to, so nothing is added.
        var lines = method.DebugInformation.SequencePoints;
        if (lines.Count > 0)
            lines.Add(new SequencePoint(from, lines[0].Document) { StartLine = hidden, EndLine = hidden });
    }

    void Append(params Instruction[] steps)
    {
        foreach (var step in steps)
            body.Instructions.Add(step);
    }
}
