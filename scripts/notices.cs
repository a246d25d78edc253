// Puts the licences of all libraries that go along with a published program into one file. ./publish calls it:
// dotnet run scripts/notices.cs -- PROGRAM.deps.json NOTICES_FILE PACKAGES_FOLDER
using System.Text.Json;
using System.Xml.Linq;

const string Line = "\n\n--------------------------------------------------------------------------------\n\n";

// Texts of licences that packages only name, and what is known of packages that state none.
string[] knownLicences = ["scripts/archives/licences", "content/fonts/licences"];

var (dependencies, notices, packages) = (args[0], args[1], args[2]);
var texts = new Dictionary<string, List<string>>();
foreach (var library in ReadLibraries(dependencies))
{
    var files = Directory.GetFiles(Path.Combine(packages, library.ToLowerInvariant()));
    var licence = Array.Find(files, file => Path.GetFileName(file).StartsWith("LICEN", StringComparison.OrdinalIgnoreCase));
    if ((licence is null ? FindKnown(library, files) : Read(licence)) is not { } text)
    {
        Console.Error.WriteLine($"{library} brings no licence. Find out which it has, and put its text into {knownLicences[0]}.");
        return 1;
    }

    Add(library, text);
    foreach (var notice in files.Where(file => file.Contains("NOTICE", StringComparison.OrdinalIgnoreCase)))
        Add(library, Read(notice));
}

File.WriteAllText(notices, "The libraries that this program is built with, and their licences. CREDITS.md tells of pictures and fonts.\n"
    + string.Concat(texts.Select(entry => $"{Line}{string.Join('\n', entry.Value)}\n\n{entry.Key}\n")));
return 0;

// Each as NAME/VERSION. The parts of the framework are packages like any other.
static IEnumerable<string> ReadLibraries(string path)
{
    using var file = JsonDocument.Parse(File.ReadAllText(path));
    foreach (var library in file.RootElement.GetProperty("libraries").EnumerateObject())
        if (library.Value.GetProperty("type").GetString() is "package" or "runtimepack")
            yield return library.Name.Replace("runtimepack.", "");
}

string? FindKnown(string library, string[] files)
{
    var description = XDocument.Load(Array.Find(files, file => file.EndsWith(".nuspec"))!).Root!.Elements().First().Elements()
        .ToLookup(element => element.Name.LocalName, element => element.Value);
    // Of several licences to choose from, the last one.
    string?[] names = [description["license"].FirstOrDefault()?.Split(" OR ")[^1], library.Split('/')[0]];
    var known = names.SelectMany(name => knownLicences.Select(folder => $"{folder}/{name?.ToLowerInvariant()}.txt")).FirstOrDefault(File.Exists);
    return known is null ? null : $"{description["copyright"].Concat(description["authors"]).First()}\n\n{Read(known)}";
}

void Add(string library, string text)
{
    if (!texts.TryGetValue(text, out var libraries))
        texts[text] = libraries = [];
    libraries.Add(library.Replace('/', ' '));
}

static string Read(string file) => File.ReadAllText(file).Replace("\r", "").Trim('\n', '\uFEFF');
