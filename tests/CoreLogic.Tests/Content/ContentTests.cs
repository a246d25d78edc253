/*
 * Tests reading JSON and text tables from a content folder, both the values that come out and the
 * messages of the faults. Each test writes its files with Write into a temporary folder of its
 * own, reads them back through ContentFolder or TextTable, and Dispose deletes the folder.
 */
namespace CoreLogic.Tests.Content;

public sealed class ContentTests : IDisposable
{
    private readonly ContentFolder _content = new(Directory.CreateTempSubdirectory("content").FullName);

    public void Dispose() => Directory.Delete(_content.Root, recursive: true);

    /// <summary>
    /// Parts may be null because inner entries leave it out.
    /// </summary>
    private sealed record Sample(int Count, DayOfWeek Day, IReadOnlyList<Sample>? Parts);

    [Fact]
    public void Json_is_read_by_field_and_member_names()
    {
        Write("a.json", """{ "count": 2, "day": "Friday", "parts": [ { "count": 1, "day": "Monday" } ] }""");

        var sample = _content.ReadJson<Sample>("a.json");

        Assert.Equal((2, DayOfWeek.Friday, DayOfWeek.Monday), (sample.Count, sample.Day, sample.Parts![0].Day));
    }

    /// <summary>
    /// Cases that end in a colon and a space leave the rest of the message open, which is why only
    /// its beginning is compared. The entry is given as a path, such as parts[0].day for the day of
    /// the first part.
    /// </summary>
    [Theory]
    [InlineData("""{ "parts": [ { "day": "Fryday" } ] }""", "a.json: parts[0].day, line 1: \"Fryday\" is no DayOfWeek")]
    [InlineData("""{ "parts": [ { "day": 5 } ] }""", "a.json: parts[0].day, line 1: \"\" is no DayOfWeek")]
    [InlineData("""{ "cuont": 2 }""", "a.json: cuont, line 1: ")]
    [InlineData("""{ "count": "two" }""", "a.json: count, line 1: ")]
    [InlineData("""{ "count": 2""", "a.json: ")]
    [InlineData("null", "a.json: the file is empty")]
    public void A_fault_names_file_and_entry_in_one_line(string json, string message)
    {
        Write("a.json", json);

        var fault = Assert.Throws<ContentException>(() => _content.ReadJson<Sample>("a.json"));

        Assert.StartsWith(message, fault.Message);
        Assert.DoesNotContain('\n', fault.Message);
    }

    [Fact]
    public void A_missing_file_is_named() =>
        Assert.Equal("b/c.json: the file is missing", Assert.Throws<ContentException>(() => _content.ReadText("b/c.json")).Message);

    [Fact]
    public void A_text_comes_in_its_language_or_else_in_the_first()
    {
        // LKey_A holds a comma, doubled quotes and a line break inside a quoted cell. LKey_B has
        // no Polish cell at all, so asking for Polish gives the English "Four". The other table
        // ends its lines with \n alone, and its LKey_C lacks only the English text.
        Write("Texts/a.csv", "Key,English,Polish\r\nLKey_A,\"One, \"\"two\"\"\nthree\",Jeden\r\nLKey_B,Four\r\n");
        Write("Texts/b.csv", "Key,English,Polish\nLKey_C,,Trzy\n");

        var texts = TextTable.Load(_content);

        Assert.Equal("One, \"two\"\nthree", texts.Find("LKey_A"));
        Assert.Equal("Jeden", texts.Find("LKey_A", "Polish"));
        Assert.Equal("Four", texts.Find("LKey_B", "Polish"));
        Assert.Equal("Trzy", texts.Find("LKey_C", "Polish"));
        Assert.Null(texts.Find("LKey_D"));
    }

    [Theory]
    [InlineData("Key,English\nLKey_A,a\nLKey_A,b", "Texts/a.csv: LKey_A: the key stands twice")]
    [InlineData("Key,English\nLKey_A,a,b", "Texts/a.csv: LKey_A: the row has more texts than there are languages")]
    [InlineData("", "Texts/a.csv: the table has no row")]
    public void A_table_that_contradicts_itself_is_refused(string csv, string message)
    {
        Write("Texts/a.csv", csv);

        Assert.Equal(message, Assert.Throws<ContentException>(() => TextTable.Load(_content)).Message);
    }

    private void Write(string path, string text)
    {
        // The path may name a subfolder, such as Texts, which has to exist before the file can be
        // written.
        var file = Path.Combine(_content.Root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
