using System.Text.RegularExpressions;
using Cellora.Levels;
using Mono.Cecil;

namespace Cellora.Game.Tests;

/// <summary>
/// Which file of the game uses what of which other. The built assembly tells it, since a name in the source may mean many things.
/// Constants leave no trace there, so the using lines at the head of a file count as well.
/// </summary>
sealed partial class GameCode
{
    const string Root = "/src/Game/";

    readonly Dictionary<string, List<string>> filesOfType = [];

    public GameCode()
    {
        var folder = Repository.Find(Root.Trim('/'));
        foreach (var path in Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            if (Path.GetRelativePath(folder, path).Replace('\\', '/') is var file && file.Split('/')[0] is not ("obj" or "bin"))
                ReadSource(file, File.ReadAllText(path), folder);

        using var module = ModuleDefinition.ReadModule(typeof(CelloraGame).Assembly.Location, new() { ReadSymbols = true });
        foreach (var type in module.GetTypes())
            ReadType(type);
    }

    /// <summary>Files count from the game's folder.</summary>
    public HashSet<(string File, string Name, string DeclaredIn)> Uses { get; } = [];

    void ReadSource(string file, string text, string folder)
    {
        var space = Namespace().Match(text).Groups[1].Value;
        foreach (var name in Declaration().Matches(text).Select(match => $"{space}.{match.Groups[1]}"))
        {
            filesOfType.TryAdd(name, []);
            filesOfType[name].Add(file);
        }
        foreach (var name in Using().Matches(text).Select(static match => match.Groups[1].Value))
            if (name is not ("Core" or "Util") && Directory.Exists(Path.Combine(folder, name)))
                Uses.Add((file, $"the namespace {name}", $"{name}/"));
    }

    void ReadType(TypeDefinition type)
    {
        if (FileOf(type) is not { } file)
            return;
        Note(file, [type.BaseType, .. type.Interfaces.Select(static face => face.InterfaceType)]);
        if (!type.Name.StartsWith('<')) // what a lambda or routine keeps is seen in its methods, which know their file
            Note(file, type.Fields.Select(static field => field.FieldType));
        foreach (var method in type.Methods)
        {
            var written = method.DebugInformation.SequencePoints.FirstOrDefault()?.Document.Url.Replace('\\', '/');
            Note(written?.Contains(Root) == true ? written.Split(Root)[^1] : file,
            [
                method.ReturnType,
                .. method.Parameters.Select(static parameter => parameter.ParameterType),
                .. method.Body?.Instructions.SelectMany(static step => TypesIn(step.Operand)) ?? [],
            ]);
        }
    }

    void Note(string file, IEnumerable<TypeReference?> types)
    {
        foreach (var type in types.SelectMany(TypesIn))
            if (FileOf(type) is { } declaredIn)
                Uses.Add((file, type.Name, declaredIn));
    }

    /// <summary>Of the outermost type around it; of a partial type, the main file.</summary>
    string? FileOf(TypeReference type) => type.DeclaringType is { } outer ? FileOf(outer)
        : filesOfType.GetValueOrDefault(type.FullName.Split('`')[0])?.MinBy(static file => Path.GetFileName(file).Length);

    static IEnumerable<TypeReference> TypesIn(object? operand) => operand switch
    {
        GenericParameter => [],
        GenericInstanceType type => [type.ElementType, .. type.GenericArguments.SelectMany(TypesIn)],
        TypeSpecification type => TypesIn(type.ElementType),
        TypeReference type => [type],
        GenericInstanceMethod method => [.. TypesIn(method.DeclaringType), .. method.GenericArguments.SelectMany(TypesIn)],
        MemberReference member => TypesIn(member.DeclaringType),
        _ => [],
    };

    [GeneratedRegex(@"^namespace ([\w.]+);", RegexOptions.Multiline)]
    private static partial Regex Namespace();

    [GeneratedRegex(@"^using (?:static |\w+ = )?Cellora\.(\w+)", RegexOptions.Multiline)]
    private static partial Regex Using();

    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|struct|interface|enum|record|delegate \S+) ([A-Z]\w*)", RegexOptions.Multiline)]
    private static partial Regex Declaration();
}
