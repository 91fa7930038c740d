namespace Cellora.Engine;

/// <summary>
/// This static member, or all of this class, keeps nothing that one run of the game could leave to the next, such as a cache of
/// what ships. <see cref="App.Reset"/> has to forget all other static state, and a test sees to that.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field | AttributeTargets.Property, Inherited = false)]
public sealed class OutlivesResetAttribute : Attribute;
