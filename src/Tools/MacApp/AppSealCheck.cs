/*
 * Checks a zipped app without unpacking it to disk. ReadApp loads its files into memory under
 * their names below Contents, and FindFaults compares them with the resource list in both
 * directions. MacSignatureCheck then tests the program, Info.plist and the list itself, since the
 * list has no entries for these three.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Xml.Linq;

namespace Tools;

/// <summary>Looks at the app in an archive as macOS does before it opens one: is all of it sealed, and does each hash fit?</summary>
public static class AppSealCheck
{
    private const string Info = "Info.plist", List = "_CodeSignature/CodeResources";

    /// <returns>A line for each fault.</returns>
    public static IReadOnlyList<string> FindFaults(string archive)
    {
        var files = ReadApp(archive);
        // Without these two nothing else can be compared, so this one line is the whole answer.
        if (!files.TryGetValue(Info, out var infoPlist) || !files.TryGetValue(List, out var codeResources))
            return ["The archive holds no sealed app."];

        var info = PropertyList.Read(infoPlist);
        var list = PropertyList.Read(codeResources);
        var program = $"MacOS/{info["CFBundleExecutable"].Value}";
        var (old, current) = (list["files"].GetValues(), list["files2"].GetValues());
        var resources = files.Keys.Except([Info, List, program]).ToList();
        // A resource must fit both lists, SHA-1 in the old and SHA-256 in the current one. A name
        // found in either list but not in the archive counts as missing.
        return
        [
            .. resources.Where(name => !IsSealed(old, name, AppSeal.HashAsOnce) || !IsSealed(current, name, SHA256.HashData))
                .Select(name => $"{name} is not sealed, or has changed."),
            .. old.Keys.Union(current.Keys).Except(resources).Select(name => $"{name} is missing."),
            .. MacSignatureCheck.FindFaults(files[program], info["CFBundleIdentifier"].Value, infoPlist, codeResources),
        ];

        // An entry is either a bare data element or a dict around one; searching it and its
        // descendants handles both.
        bool IsSealed(Dictionary<string, XElement> hashes, string name, Func<byte[], byte[]> hash) =>
            hashes.TryGetValue(name, out var entry)
            && entry.DescendantsAndSelf("data").Single().Value == Convert.ToBase64String(hash(files[name]));
    }

    /// <summary>The files by their names in the app.</summary>
    private static Dictionary<string, byte[]> ReadApp(string archive)
    {
        using var zip = ZipFile.OpenRead(archive);
        var files = new Dictionary<string, byte[]>();
        foreach (var entry in zip.Entries)
        {
            // "X.app/Contents/Info.plist" gives "Info.plist". Folders and entries outside Contents
            // are passed over.
            if (entry.FullName.Split(".app/Contents/") is not [_, { Length: > 0 } name] || name.EndsWith('/'))
                continue;
            using var content = entry.Open();
            using var bytes = new MemoryStream();
            content.CopyTo(bytes);
            // Add throws if two entries end up with the same name.
            files.Add(name, bytes.ToArray());
        }

        return files;
    }
}
