using Orvane.Logic;

namespace CoreLogic.Tests.Content;

public sealed class ContentTests : IDisposable
{
    private readonly ContentFolder content = new(Directory.CreateTempSubdirectory("content").FullName);

    public void Dispose() => Directory.Delete(content.Root, recursive: true);

    private sealed record Sample(int Count, DayOfWeek Day, IReadOnlyList<Sample>? Parts);

    [Fact]
    public void ReadsJsonByFieldAndMemberNames()
    {
        Write("a.json", """{ "count": 2, "day": "Friday", "parts": [ { "count": 1, "day": "Monday" } ] }""");

        var sample = content.ReadJson<Sample>("a.json");

        Assert.Equal((2, DayOfWeek.Friday, DayOfWeek.Monday), (sample.Count, sample.Day, sample.Parts![0].Day));
    }

    [Theory]
    [InlineData("""{ "parts": [ { "day": "Fryday" } ] }""", "a.json: parts[0].day, line 1: \"Fryday\" is no DayOfWeek")]
    [InlineData("""{ "parts": [ { "day": 5 } ] }""", "a.json: parts[0].day, line 1: \"\" is no DayOfWeek")]
    [InlineData("""{ "cuont": 2 }""", "a.json: cuont, line 1: ")]
    [InlineData("""{ "count": "two" }""", "a.json: count, line 1: ")]
    [InlineData("""{ "count": 2""", "a.json: ")]
    [InlineData("null", "a.json: the file is empty")]
    public void NamesFileEntryAndFaultInOneLine(string json, string message)
    {
        Write("a.json", json);

        var fault = Assert.Throws<ContentException>(() => content.ReadJson<Sample>("a.json"));

        Assert.StartsWith(message, fault.Message);
        Assert.DoesNotContain('\n', fault.Message);
    }

    [Fact]
    public void TellsAMissingFile() =>
        Assert.Equal("b/c.json: the file is missing", Assert.Throws<ContentException>(() => content.ReadText("b/c.json")).Message);

    [Fact]
    public void TextsComeInTheLanguageOrElseInTheFirst()
    {
        Write("Texts/a.csv", "Key,English,Polish\r\nLKey_A,\"One, \"\"two\"\"\nthree\",Jeden\r\nLKey_B,Four\r\n");
        Write("Texts/b.csv", "Key,English,Polish\nLKey_C,,Trzy\n");

        var texts = TextTable.Load(content);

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
    public void RefusesATableThatContradictsItself(string csv, string message)
    {
        Write("Texts/a.csv", csv);

        Assert.Equal(message, Assert.Throws<ContentException>(() => TextTable.Load(content)).Message);
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(content.Root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
