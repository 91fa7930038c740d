using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Loader;

namespace Cellora.Game.Tests;

/// <summary>What one test leaves in a static member must not reach the next.</summary>
public sealed class ResetTests : GameTest
{
    const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>It works on a second copy of engine and game, which no other test has touched and none will.</summary>
    [Fact]
    public void A_reset_forgets_all_static_state()
    {
        var copy = new AssemblyLoadContext("A game to spoil");
        Assembly[] assemblies =
            [.. new[] { typeof(App), typeof(CelloraGame) }.Select(type => copy.LoadFromAssemblyPath(type.Assembly.Location))];
        var reset = assemblies[0].GetType(typeof(App).FullName!)!.GetMethod(nameof(App.Reset))!.CreateDelegate<Action>();
        var fields = assemblies.SelectMany(StaticFields).ToList();
        reset(); // from here on preferences are kept in memory
        fields.ForEach(static field => field.GetValue(null)); // static constructors ask to be reset

        var kept = fields.Where(field => new Stain(field).Survives(reset))
            .Select(static field => $"{field.DeclaringType}.{NameOf(field)}").ToList();
        Assert.True(fields.Count > 100);
        Assert.True(kept.Count == 0, $"""
            App.Reset does not forget:
            {string.Join('\n', kept)}
            Forget it in the class's static constructor (App.Resetting += ...). Mark only a pure cache as [OutlivesReset].
            """);
    }

    static IEnumerable<FieldInfo> StaticFields(Assembly assembly) => assembly.GetTypes()
        .SelectMany(static type => new[] { type, type.BaseType }) // a generic class has its statics once for each heir
        .OfType<Type>()
        .Where(type => type.Assembly == assembly && !type.ContainsGenericParameters
            && !type.FullName!.Contains('<') && !Outlives(type))
        .Where(static type => type.Namespace?.StartsWith(nameof(Cellora), StringComparison.Ordinal) == true)
        .Distinct()
        .SelectMany(static type => type.GetFields(Static))
        .Where(static field => !field.IsLiteral && !field.IsDefined(typeof(ThreadStaticAttribute)))
        .Where(static field => !DiesWithItsScene(field.FieldType))
        .Where(static field => !Outlives(field) && !Outlives(field.DeclaringType!.GetProperty(NameOf(field), Static)));

    /// <summary>A reset destroys these, and from then on they count as gone wherever they are kept.</summary>
    static bool DiesWithItsScene(Type? type) => type is not null && (
        type.FullName == typeof(Component).FullName || type.FullName == typeof(SceneObject).FullName
        || (type.Name == typeof(List<>).Name ? DiesWithItsScene(type.GenericTypeArguments[0]) : DiesWithItsScene(type.BaseType)));

    static bool Outlives(MemberInfo? member) =>
        member?.CustomAttributes.Any(static mark => mark.AttributeType.Name == nameof(OutlivesResetAttribute)) == true;

    static string NameOf(FieldInfo field) =>
        field.IsDefined(typeof(CompilerGeneratedAttribute)) ? field.Name.TrimStart('<').Split('>')[0] : field.Name;
}
