/*
 * Compiles the projects from source with Roslyn, notes which projects refer to which symbol, and
 * prints the members of the shipped ones whose users are none or only projects named Spare.
 * Compile fills compilations one project at a time, then NoteUses walks the syntax trees and Note
 * fills users. Only when users is complete can FindMembers and the table of reasons be held
 * against it. The two sides meet through the text that Name gives a symbol. The exit code is 0 if
 * each member found has a reason, 1 if one lacks it, and 2 if names could not be resolved.
 */
#:package Microsoft.CodeAnalysis.CSharp@5.0.0
#:property ManagePackageVersionsCentrally=false
// Lists the members of the shipped projects that nobody uses, or only Spare. Those that stay on purpose have a line in docs/unused.md;
// the program fails on any other. Build the solution first, then: dotnet run scripts/unused.cs
using System.Xml.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

// Each after those that it refers to.
string[] shipped = ["CoreLogic", "GameLogic", "GameAI", "OnlineProtocol", "Engine", "Core", "CoreOnline", "Client", "Server"];
string[] others = ["Spare", "Workbench", "Tools", "ContentBuilder"];
// Compile and FindLibraries look for each of these under tests/NAME, so folder and project file
// must bear the same name.
var tests = Directory.GetFiles("tests", "*.csproj", SearchOption.AllDirectories).Select(file => Path.GetFileNameWithoutExtension(file)).ToList();

// The table of action kinds finds these by their names.
string[] ruleMethods = ["updateExpectedActionsList_", "isActionLegal_", "performAction_", "undoPerformAction_", "canActionBeUndo_", "undoResult_"];

// Leaves out namespaces and parameters: a member reads Type.Member, and all overloads of a method
// share one line of the table.
var shortFormat = new SymbolDisplayFormat(SymbolDisplayGlobalNamespaceStyle.Omitted, SymbolDisplayTypeQualificationStyle.NameAndContainingTypes,
    memberOptions: SymbolDisplayMemberOptions.IncludeContainingType);

// Must come before the loop, as Compile reads it; it needs tests in its turn.
var libraries = FindLibraries();
var compilations = new Dictionary<string, CSharpCompilation>();
// The order counts: a project can refer only to those that are in compilations already, so the
// shipped ones come first and the tests last.
foreach (var project in shipped.Concat(others).Concat(tests))
    compilations[project] = Compile(project);

var errors = compilations.Values.SelectMany(compilation => compilation.GetDiagnostics())
    // A name or type that isn't found would hide its use. What generators write isn't here, and isn't missed.
    .Where(found => found.Id is "CS0103" or "CS0234" or "CS0246" or "CS1061").Take(5).ToList();
if (errors.Count > 0)
{
    errors.ForEach(Console.Error.WriteLine);
    // Differs from the 1 below, so that a caller can tell a failed analysis from members without a
    // reason.
    return 2;
}

// From the text of Name to the projects that use the symbol. Text is the key so that a use in one
// project finds the declaration in another.
var users = new Dictionary<string, SortedSet<string>>();
foreach (var (project, compilation) in compilations)
    foreach (var tree in compilation.SyntaxTrees)
        NoteUses(project, compilation.GetSemanticModel(tree));

// A line of the table is | `Project.Type.Member` or `Project.Type.*` | why |
var reasons = File.ReadLines("docs/unused.md").Where(line => line.StartsWith("| `", StringComparison.Ordinal))
    .Select(line => line.Split('|')).ToDictionary(cells => cells[1].Trim(' ', '`'), cells => cells[2].Trim());
// A member with no entry counts as one with no users. With the users Client and Spare it is left
// out; with Spare alone it is listed. A use in a test counts, unless the name of the test project
// starts with Spare.
var found = shipped.SelectMany(project => FindMembers(compilations[project].Assembly.GlobalNamespace)
    .Where(member => !(users.GetValueOrDefault(Name(member)) ?? []).Any(user => !user.StartsWith("Spare", StringComparison.Ordinal)))
    .Select(member => $"{project}.{member.ToDisplayString(shortFormat)}")).ToList();
foreach (var member in found)
    Console.WriteLine($"{member}\t{FindReason(member) ?? "?"}");
// Entries that fit no member found are only reported; they don't change the exit code.
foreach (var idle in reasons.Keys.Where(pattern => !found.Exists(member => Fits(pattern, member))))
    Console.WriteLine($"docs/unused.md: {idle} has users, or is gone.");
Console.WriteLine($"members {found.Count}, without a reason {found.Count(member => FindReason(member) is null)}");
return found.TrueForAll(member => FindReason(member) is not null) ? 0 : 1;

// If nothing fits, FirstOrDefault gives an empty pair whose Value is null, and null is what the
// callers take for "no reason".
string? FindReason(string member) => reasons.FirstOrDefault(reason => Fits(reason.Key, member)).Value;

// The star goes but the dot before it stays: Core.Board.* fits Core.Board.Size, but neither
// Core.Board itself nor Core.BoardView.Size.
static bool Fits(string pattern, string member) =>
    pattern.EndsWith('*') ? member.StartsWith(pattern[..^1], StringComparison.Ordinal) : member == pattern;

List<MetadataReference> FindLibraries()
{
    // Without its last slash, as GetFileName below would otherwise give an empty text instead of
    // the version.
    var framework = System.Runtime.InteropServices.RuntimeEnvironment.GetRuntimeDirectory().TrimEnd('/');
    var web = Path.Combine(framework, "..", "..", "Microsoft.AspNetCore.App", Path.GetFileName(framework));
    // Assemblies of projects under src, and the one that Client is compiled to, are left out
    // because Compile makes them from source. Of files with the same name the first stays, so the
    // framework goes before the output folders.
    return [.. new[] { framework, web, "src/Tools/bin/Release/net10.0", "src/ContentBuilder/bin/Release/net10.0", "src/Server/bin/Release/net10.0" }
        .Concat(tests.Select(project => $"tests/{project}/bin/Release/net10.0"))
        .SelectMany(folder => Directory.GetFiles(folder, "*.dll"))
        .Where(file => !Directory.Exists($"src/{Path.GetFileNameWithoutExtension(file)}") && Path.GetFileName(file) != "Skirmora.dll")
        .DistinctBy(Path.GetFileName)
        .Where(IsManaged)
        .Select(file => MetadataReference.CreateFromFile(file))];
}

static bool IsManaged(string file)
{
    // Native libraries lie in the same folders; they hold no metadata and can't be referred to.
    using var reader = new System.Reflection.PortableExecutable.PEReader(File.OpenRead(file));
    return reader.HasMetadata;
}

CSharpCompilation Compile(string project)
{
    var options = new CSharpParseOptions(LanguageVersion.Preview);
    var folder = Directory.Exists($"src/{project}") ? $"src/{project}" : $"tests/{project}";
    // GetFiles throws if this folder is missing, which is why a Release build has to come first.
    var generated = $"{folder}/obj/Release/net10.0";
    var files = Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories)
        .Where(file => !file.Contains("/obj/") && !file.Contains("/bin/"))
        .Concat(Directory.GetFiles(generated, $"{project}.*.cs"))
        .Concat(XDocument.Load($"{folder}/{project}.csproj").Descendants("Compile").Select(shared => shared.Attribute("Include")!.Value)
            .SelectMany(shared => Directory.GetFiles($"{folder}/{Path.GetDirectoryName(shared)}", Path.GetFileName(shared))));
    // At this moment compilations holds just the projects before this one. The path given to each
    // tree lets an error name its file.
    return CSharpCompilation.Create(
        project == "Client" ? "Skirmora" : project,
        files.Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), options, file)),
        libraries.Concat(compilations.Values.Select(known => known.ToMetadataReference())),
        new CSharpCompilationOptions(project is "Client" or "Server" or "Tools" or "ContentBuilder" ? OutputKind.ConsoleApplication : OutputKind.DynamicallyLinkedLibrary, allowUnsafe: true, nullableContextOptions: NullableContextOptions.Enable));
}

void NoteUses(string project, SemanticModel model)
{
    foreach (var node in model.SyntaxTree.GetRoot().DescendantNodes())
    {
        // An index access has no name that would lead to the indexer, so the whole expression is
        // asked for its symbol.
        if (node is not (SimpleNameSyntax or ElementAccessExpressionSyntax or InitializerExpressionSyntax))
            continue;
        var info = model.GetSymbolInfo(node);
        // Where the compiler can't decide on one symbol, all candidates count as used, so a
        // doubtful member is rather kept off the list.
        foreach (var symbol in info.Symbol is { } one ? [one] : info.CandidateSymbols)
            Note(project, symbol, node);
    }
}

// Calls itself for the overridden member, and so climbs to the first declaration, before the check
// for own use can return.
void Note(string project, ISymbol symbol, SyntaxNode place)
{
    // Whoever uses a member uses the one that it overrides.
    if (((symbol as IMethodSymbol)?.OverriddenMethod ?? (ISymbol?)(symbol as IPropertySymbol)?.OverriddenProperty) is { } overridden)
        Note(project, overridden, place);
    // An extension method called on a value, and a generic member with its types filled in, are
    // led back to their declarations; otherwise each form would get a key of its own and the
    // declaration would seem unused.
    symbol = symbol is IMethodSymbol { ReducedFrom: { } extension } ? extension : symbol;
    symbol = symbol.OriginalDefinition;
    // What only calls itself has no user.
    if (symbol.DeclaringSyntaxReferences.Any(own => own.SyntaxTree == place.SyntaxTree && own.Span.Contains(place.Span)))
        return;
    if (!users.TryGetValue(Name(symbol), out var projects))
        users[Name(symbol)] = projects = [];
    projects.Add(project);
}

// The documentation id holds namespace and parameter types, so overloads are told apart here,
// unlike in the printed list. Symbols without an id fall back to their display text.
static string Name(ISymbol symbol) => symbol.GetDocumentationCommentId() ?? symbol.ToDisplayString();

// Goes down through namespaces and nested types. A type and its members are judged separately, so
// an unused class may be listed along with what it holds.
IEnumerable<ISymbol> FindMembers(INamespaceOrTypeSymbol place)
{
    foreach (var member in place.GetMembers())
    {
        if (member is INamespaceOrTypeSymbol inner)
        {
            // A static class is used through its members.
            if (member is INamedTypeSymbol { IsStatic: false, IsExtension: false, Name: not "Program" })
                yield return member;
            foreach (var found in FindMembers(inner))
                yield return found;
        }
        else if (CanBeUnused(member))
            yield return member;
    }
}

// Lets through fields, properties, events and ordinary methods; constructors, operators and
// accessors are no ordinary methods. Overrides are left out, since Note counts their use for the
// base member too.
bool CanBeUnused(ISymbol member) =>
    !member.IsImplicitlyDeclared && !member.IsOverride
    && member is not IMethodSymbol { MethodKind: not MethodKind.Ordinary }
    // The start of a program without a class.
    && !member.Name.StartsWith('<')
    // A number or name of an enumeration is its place; records compare all that they hold.
    && member.ContainingType.TypeKind != TypeKind.Enum && !(member.ContainingType.IsRecord && member.Kind == SymbolKind.Property)
    && !ruleMethods.Any(member.Name.StartsWith)
    // Called by foreach, or by the runtime.
    && member.Name is not ("GetEnumerator" or "MoveNext") && !member.ContainingType.GetAttributes().Any(one => one.AttributeClass!.Name == "InlineArrayAttribute")
    && !IsRequired(member);

// By an interface, or by the framework that calls it.
static bool IsRequired(ISymbol member) =>
    member.ContainingType.AllInterfaces.SelectMany(one => one.GetMembers())
        .Any(asked => SymbolEqualityComparer.Default.Equals(member.ContainingType.FindImplementationForInterfaceMember(asked), member));
