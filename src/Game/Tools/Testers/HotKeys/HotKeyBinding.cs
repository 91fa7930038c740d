using System.Reflection;

namespace Cellora.Tools;

/// <summary>Which keys run which method.</summary>
sealed record HotKeyBinding(Key keyCode, Key[] subKeyCodes, string comment, MethodInfo method)
{
    /// <summary>Its line in the listing.</summary>
    public override string ToString() => $"<color=#FAD656>{string.Join(" + ", subKeyCodes.Append(keyCode))}</color>: {comment}";
}
