namespace Cellora;

/// <summary>This member of a <see cref="GuardedAttribute">guarded</see> class runs without the guard: its failures reach the caller.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
sealed class NonTryCatchableAttribute : Attribute;
