// Puts the licences of all libraries that go along with a published program into one file, and sees to it that the archive has the text of
// each licence that CREDITS.md names for something in it. ./publish calls it:
// dotnet run scripts/notices.cs -- PROGRAM.deps.json NOTICES_FILE PACKAGES_FOLDER
using System.Text.Json;
using System.Text.RegularExpressions;
using System.Xml.Linq;

const string Line = "\n\n--------------------------------------------------------------------------------\n\n";

// Texts of licences that packages only name, and what is known of packages that state none.
string[] knownLicences = ["scripts/archives/licences", "content/fonts/licences"];

var (dependencies, notices, packages) = (args[0], args[1], args[2]);
var texts = new Dictionary<string, List<string>>();
var libraries = ReadLibraries(dependencies).ToList();
foreach (var library in libraries)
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

    // Some packages leave a part out.
    if (licence is not null && FindText(library.Split('/')[0]) is { } rest)
        Add(library, Read(rest));
}

var missing = FindMissingFiles().ToList();
foreach (var licence in ReadNamedLicences().Distinct())
{
    if (FindText(licence) is not { } file)
        missing.Add(licence);
    else if (!texts.Keys.Any(text => Flatten(text).Contains(Flatten(Read(file))[..60])))
        Add(licence, Read(file));
}

if (missing.Count > 0)
{
    Console.Error.WriteLine($"CREDITS.md names licences of which the archive has no text: {string.Join(", ", missing)}.");
    return 1;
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
    var known = names.Select(FindText).FirstOrDefault(text => text is not null);
    return known is null ? null : $"{description["copyright"].Concat(description["authors"]).First()}\n\n{Read(known)}";
}

string? FindText(string? name) => Array.Find(
    Array.ConvertAll(knownLicences, folder => $"{folder}/{name?.ToLowerInvariant().Replace(' ', '-')}.txt"), File.Exists);

// The licences of fonts and pictures are linked. An archive without fonts has none of theirs.
IEnumerable<string> FindMissingFiles() =>
    from link in Regex.Matches(File.ReadAllText("CREDITS.md"), @"\(((content/\w+)/[^)]+)\)")
    let archive = Path.GetDirectoryName(notices)!
    where Directory.Exists(Path.Combine(archive, link.Groups[2].Value)) && !File.Exists(Path.Combine(archive, link.Groups[1].Value))
    select link.Groups[1].Value;

// Those of the libraries that are here: a row tells their names first, and their licences last.
IEnumerable<string> ReadNamedLicences() =>
    from row in File.ReadLines("CREDITS.md")
    let cells = row.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
    where cells.Length == 3 && Regex.Matches(cells[0], @"[A-Z][\w.]+").Any(name => libraries.Exists(library => library.Contains(name.Value)))
    from licence in cells[2].Split("; ")
    where licence != "public domain"
    select licence;

void Add(string library, string text)
{
    if (!texts.TryGetValue(text, out var libraries))
        texts[text] = libraries = [];
    libraries.Add(library.Replace('/', ' '));
}

static string Flatten(string text) => Regex.Replace(text, @"\s+", " ").Trim();

static string Read(string file) => File.ReadAllText(file).Replace("\r", "").Trim('\n', '\uFEFF');
