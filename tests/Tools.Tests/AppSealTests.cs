/*
 * Seals a tiny app in a temporary folder and checks that later changes to it are found. The test
 * writes the app's files, lets AppSeal close the folder, then spoils one thing at a time and
 * compares the messages from AppSealCheck. The check reads a zip, so FindFaults packs the app anew
 * for each look. FindFaultsAfterChange puts the old bytes back, which lets each change start from
 * the sealed state.
 */
using System.IO.Compression;
using System.Text;

namespace Tools.Tests;

public sealed class AppSealTests : IDisposable
{
    /// <summary>
    /// The blank and the ampersand in the resource's name are there on purpose: such a name has to
    /// survive sealing and checking unchanged.
    /// </summary>
    private const string Program = "MacOS/Small", Resource = "Resources/words/a & b.txt";

    private readonly string _folder = Directory.CreateTempSubdirectory("app-seal-").FullName;

    [Fact]
    public void A_sealed_app_shows_every_byte_that_changes_afterwards()
    {
        var program = MakeProgram();
        Put("Info.plist", """
            <plist><dict>
                <key>CFBundleIdentifier</key><string>small.game</string><key>CFBundleExecutable</key><string>Small</string>
                <key>Version</key><string>1</string>
            </dict></plist>
            """u8.ToArray());
        Put(Resource, "some words"u8.ToArray());
        Put("Resources/en.lproj/InfoPlist.strings", "more words"u8.ToArray());
        Put(Program, program);
        Assert.Equal(["The archive holds no sealed app."], FindFaults());

        AppSeal.Close(Path.Combine(_folder, "Small.app"));
        Assert.Empty(FindFaults());

        Assert.Equal([$"{Resource} is not sealed, or has changed."], FindFaultsAfterChange(Resource, 3));
        // Pages hold 4096 bytes and count from 0, so byte 5000 lies in page 1.
        Assert.Equal(["Page 1 of the program has changed."], FindFaultsAfterChange(Program, 5000));
        // Picks a letter inside a key, where the flipped bit turns V into W and the file remains
        // well-formed.
        var readable = File.ReadAllText(PathOf("Info.plist")).IndexOf("Version", StringComparison.Ordinal);
        Assert.Contains("does not fit Info.plist", Assert.Single(FindFaultsAfterChange("Info.plist", readable)));
        // These changes are not undone, so they come last. The added file is reported even though
        // it is empty.
        File.Delete(PathOf(Resource));
        Put("Resources/new", []);
        Assert.Equal(["Resources/new is not sealed, or has changed.", $"{Resource} is missing."], FindFaults());
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>As small as one can be: the four commands that a signature touches, and two pages with nothing in them.</summary>
    private static byte[] MakeProgram()
    {
        const int PartSize = 72, Code = 4096, End = 8000;
        var program = new MemoryStream();
        // The count of 4 and the length of 2 * 72 + 24 + 16 = 184 bytes must match the four
        // commands written below.
        Write(0xFEEDFACF, 0x0100000C, 0, 2, 4, 2 * PartSize + 24 + 16, 0, 0);
        WritePart("__TEXT", 0, Code);
        WritePart("__LINKEDIT", Code, End - Code);
        Write(0x1B, 24, 0, 0, 0, 0);
        Write(0x1D, 16, End, 0);
        // Fills up with zeros to 8000 bytes, which makes one full page and one of 3904.
        program.SetLength(End);
        return program.ToArray();

        void Write(params uint[] numbers) => Array.ForEach(numbers, number => program.Write(BitConverter.GetBytes(number)));

        void WritePart(string name, uint start, uint size)
        {
            // Two numbers, a name of 16 bytes and twelve more numbers make 8 + 16 + 48 = 72 bytes,
            // the PartSize stated here.
            Write(0x19, PartSize);
            program.Write(Encoding.ASCII.GetBytes(name.PadRight(16, '\0')));
            Write(start, 0, size, 0, start, 0, size, 0, 0, 0, 0, 0);
        }
    }

    private string PathOf(string name) => Path.Combine(_folder, "Small.app", "Contents", name);

    private void Put(string name, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(name))!);
        File.WriteAllBytes(PathOf(name), bytes);
    }

    private IReadOnlyList<string> FindFaultsAfterChange(string name, int at)
    {
        var bytes = File.ReadAllBytes(PathOf(name));
        // Has to be a copy, because the untouched bytes are written back afterwards.
        byte[] changed = [.. bytes];
        changed[at] ^= 1;
        File.WriteAllBytes(PathOf(name), changed);
        var faults = FindFaults();
        File.WriteAllBytes(PathOf(name), bytes);
        return faults;
    }

    private IReadOnlyList<string> FindFaults()
    {
        var archive = Path.Combine(_folder, "archive.zip");
        // Create mode refuses a file that already exists, while deleting one that is missing does
        // no harm.
        File.Delete(archive);
        // The zip is complete only once it is disposed, so this block must end before the check
        // opens the archive.
        using (var zip = ZipFile.Open(archive, ZipArchiveMode.Create))
            foreach (var file in Directory.GetFiles(PathOf(""), "*", SearchOption.AllDirectories))
                zip.CreateEntryFromFile(file, Path.GetRelativePath(_folder, file));
        return AppSealCheck.FindFaults(archive);
    }
}
