/*
 * Checks how files are written to the data folder and read back, and what happens when they are
 * missing, damaged or too large. Paths come from GetPathForFile or a similar method and are then
 * handed to the save and load calls. Loading answers a bad file with an empty text, null or a
 * result code and reports a fault; the packing methods throw instead. A file that can't be used is
 * set aside under another name rather than deleted.
 */
using Orvane.Logic;

namespace Core.Tests;

public sealed class DataFileTests : CoreTest
{
    private static readonly string Name = "notes.txt";

    [Fact]
    public void Files_are_read_as_they_were_last_written()
    {
        var path = SaveDataHandler_core.GetPathForFile(Name);
        // A file that was never written reads as an empty text, without a fault.
        Assert.Equal("", SaveDataHandler_core.LoadStringFromFile(path));
        for (var i = 0; i < 20; i++)
            SaveDataHandler_core.SaveStringToFile($"text {i}", path);
        SaveDataHandler_core.SaveStringToFile("", path); // nothing to save
        Assert.Equal("text 19", SaveDataHandler_core.LoadStringFromFile(path));
        // The twenty writes must leave a single file, so no temporary or older copy may stay
        // beside it. The empty text before did not replace text 19.
        Assert.Equal([path], Directory.GetFiles(App.DataFolder, "notes*"));
    }

    [Fact]
    public void A_file_that_has_to_be_there_tells_when_it_is_not()
    {
        ExpectFault("FILE_NOT_EXISTS");
        var path = GameDataManager_core.GetPathForAutoSaveFile(backlog: true, formatted: true, online: true);
        Assert.EndsWith("BACKLOG_AUTOSAVE_FS_MULTI.gam", path);
        // The caller learns the reason from the out value, as null alone doesn't tell a missing
        // file from an unreadable one.
        Assert.Null(SaveDataHandler_core.LoadBytesArrayFromFile(path, out var missing));

        // Two by three pixels of four bytes make 24. The sides differ, so a mix-up of width and
        // height would show in the height that is read back.
        SaveDataHandler_core.SaveTextureToFile(Texture.FromPixels(2, 3, new byte[24]), path);
        Assert.NotNull(SaveDataHandler_core.LoadBytesArrayFromFile(path, out var found));
        Assert.Equal((FileOperationResult.FILE_NOT_EXISTS, FileOperationResult.SUCCESS), (missing, found));
        Assert.Equal(3, SaveDataHandler_core.LoadTextureFromFile(path)?.Height);
    }

    [Fact]
    public void Objects_come_back_from_formatted_and_from_plain_text()
    {
        ExpectFault("dekodowania", "interpretacji", "tworzeniu słownika");
        var path = SaveDataHandler_core.GetPathForFile(Name);
        var note = new Note(new() { ["text"] = "żuk" });
        SaveDataHandler_core.SaveSerializableObjectToFile(note, path);
        Assert.Equal("żuk", SaveDataHandler_core.GetSerializableObjectFromFileWithFormatedString<Note>(path)?.Text);
        Assert.Equal("żuk", SaveDataHandler_core.LoadSerializableObjectFromFile<Note>(path)?.Text);

        // Takes the plain JSON of the same object, to show that the general loader accepts both
        // forms. The formatted reader is stricter: for plain JSON, an empty text or a text that
        // holds no object it returns null.
        SaveDataHandler_core.GetFormattedString(note, out var plain);
        SaveDataHandler_core.SaveJsonToFile(plain, path);
        Assert.Equal("żuk", SaveDataHandler_core.LoadSerializableObjectFromFile<Note>(path)?.Text);
        Assert.All(["", plain, "AAAA"], text => Assert.Null(SaveDataHandler_core.GetSerializableObjectFromFormatedString<Note>(text)));
    }

    [Fact]
    public void Endless_files_are_set_aside_unread()
    {
        ExpectFault("far too large");
        var path = SaveDataHandler_core.GetPathForFile(Name);
        // Sets a length of 8 GiB without writing any content. The stream has to be closed before
        // the load, which moves the file.
        using (var endless = File.Create(path))
            endless.SetLength(1L << 33);
        Assert.Equal("", SaveDataHandler_core.LoadStringFromFile(path));
        // Only notes.damaged.txt is left, so the file was renamed and not copied.
        Assert.Equal([Path.ChangeExtension(path, ".damaged.txt")], Directory.GetFiles(App.DataFolder, "notes*"));
    }

    [Fact]
    public void Of_files_that_are_set_aside_none_is_lost()
    {
        ExpectFault("is set aside");
        var path = SaveDataHandler_core.GetPathForFile(Name);
        var texts = Enumerable.Range(1, 3).Select(number => $"text {number}").ToList();
        // Each round writes the file anew, sets it aside and notes where it went. The contents are
        // read only after all three rounds; if the places were the same, text 3 would appear three
        // times.
        var asides = texts.ConvertAll(text =>
        {
            File.WriteAllText(path, text);
            DataFiles.SetAside(path, "");
            return DataFiles.GetAside(path);
        });
        Assert.Equal(texts, asides.Select(File.ReadAllText));
        Assert.False(File.Exists(path));
    }

    /// <summary>
    /// One name climbs out by its dots, the other is rooted, and Path.Combine alone would return a
    /// rooted name unchanged. In both cases only the last part may be used.
    /// </summary>
    [Theory]
    [InlineData("../../preferences.json")]
    [InlineData("/etc/hosts")]
    public void Names_never_lead_out_of_the_data_folder(string name) =>
        Assert.Equal(App.DataFolder, Path.GetDirectoryName(SaveDataHandler_core.GetPathForFile(name)));

    [Fact]
    public void Packed_texts_come_back_and_damaged_ones_are_refused()
    {
        const string text = "Zażółć 漢字";
        Assert.Equal(text, StringZipper_core.Unzip(StringZipper_core.Zip(text)));
        Assert.Equal("", StringZipper_core.Unzip(StringZipper_core.Zip("")));
        Assert.Throws<InvalidDataException>(() => StringZipper_core.Unzip([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]));
        // This package is whole and small, since equal letters pack well. It is refused because 65
        // MiB of letters would come out of it.
        Assert.Throws<InvalidDataException>(() => StringZipper_core.Unzip(StringZipper_core.Zip(new string('x', 65 << 20))));
    }

    /// <summary>
    /// What toDict writes is what the constructor reads, so both have to use the same key; without
    /// it the constructor throws.
    /// </summary>
    public sealed class Note(Dictionary<string, string> fields) : IJsonCustomSerializable
    {
        public string Text { get; } = fields["text"];

        public Dictionary<string, string> toDict() => new() { ["text"] = Text };
    }
}
