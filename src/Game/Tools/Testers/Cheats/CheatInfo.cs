using System.Reflection;

namespace Cellora.Tools;

/// <summary>A marked method of a page or popup that is shown.</summary>
sealed record CheatInfo(object caller, MethodInfo method, CheatAttribute attribute)
{
    public void Run() => method.Invoke(caller, BindingFlags.DoNotWrapExceptions, null, null, null);
}
