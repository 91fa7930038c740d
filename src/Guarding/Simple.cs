using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Cellora.Guarding;

/// <summary>Tells operations that do something from mere readers of a field, which need no guard.</summary>
static class Simple
{
    public static bool CanFail(MethodDefinition method) =>
        method.Body.Instructions.Any(step => CanFail(step, method.HasThis));

    static bool CanFail(Instruction step, bool hasThis) => step.OpCode.Code switch
    {
        Code.Ldsfld or Code.Ldstr => false,
        Code.Ldfld => !(hasThis && step.Previous?.OpCode.Code == Code.Ldarg_0),
        Code.Div or Code.Div_Un or Code.Rem or Code.Rem_Un => true,
        _ => step.OpCode.OpCodeType == OpCodeType.Objmodel
            || step.OpCode.FlowControl is FlowControl.Call or FlowControl.Throw
            || step.OpCode.Name.Contains(".ovf"),
    };
}
