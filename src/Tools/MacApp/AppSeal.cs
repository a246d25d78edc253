using System.Diagnostics.CodeAnalysis;
using System.Security;
using System.Security.Cryptography;
using System.Text;

namespace Tools;

/// <summary>
/// Seals an app for macOS, which calls one without a seal damaged once it comes from the internet. The seal is a list with the hashes of
/// all resources, and the program's signature, which covers that list and Info.plist. Libraries among the resources are files like any
/// other.
/// </summary>
public static class AppSeal
{
    /// <param name="app">The folder whose name ends with ".app". From now on nothing in it may change.</param>
    public static void Close(string app)
    {
        var contents = Path.Combine(app, "Contents");
        var infoPlist = File.ReadAllBytes(Path.Combine(contents, "Info.plist"));
        var info = PropertyList.Read(infoPlist);
        var name = info["CFBundleIdentifier"].Value;

        var list = Path.Combine(contents, "_CodeSignature", "CodeResources");
        Directory.CreateDirectory(Path.GetDirectoryName(list)!);
        File.WriteAllText(list, ListResources(contents));

        var path = Path.Combine(contents, "MacOS", info["CFBundleExecutable"].Value);
        var program = new MacProgram(File.ReadAllBytes(path));
        program.SetId(name);
        File.WriteAllBytes(path, program.Sign(name, infoPlist, File.ReadAllBytes(list)));
    }

    [SuppressMessage("Security", "CA5350", Justification = "Old systems know no other, and new ones read the other list.")]
    internal static byte[] HashAsOnce(byte[] bytes) => SHA1.HashData(bytes);

    /// <summary>Apple's usual rules, which say what a seal covers, and the hashes: once for old systems, and once for new ones.</summary>
    private static string ListResources(string contents)
    {
        var (once, now) = (new StringBuilder(), new StringBuilder());
        var files = Directory.GetFiles(Path.Combine(contents, "Resources"), "*", SearchOption.AllDirectories);
        foreach (var file in files.Order(StringComparer.Ordinal))
        {
            var key = $"<key>{SecurityElement.Escape(Path.GetRelativePath(contents, file).Replace('\\', '/'))}</key>";
            var bytes = File.ReadAllBytes(file);
            var (hash, hash2) = (Data(HashAsOnce(bytes)), Data(SHA256.HashData(bytes)));

            // A user may delete the texts of languages that he doesn't know.
            var mark = key.Contains(".lproj/") ? "<key>optional</key><true/>" : "";
            once.Append(mark == "" ? $"{key}{hash}\n" : $"{key}<dict><key>hash</key>{hash}{mark}</dict>\n");
            now.Append($"{key}<dict><key>hash2</key>{hash2}{mark}</dict>\n");
        }

        using var rules = new StreamReader(typeof(AppSeal).Assembly.GetManifestResourceStream("CodeResources.plist")!);
        return rules.ReadToEnd().Replace("OLD HASHES\n", $"{once}").Replace("HASHES\n", $"{now}");

        static string Data(byte[] hash) => $"<data>{Convert.ToBase64String(hash)}</data>";
    }
}
