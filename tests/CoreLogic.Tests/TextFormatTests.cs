/*
 * Pins down the text form in which objects are stored: a dictionary of strings becomes one
 * JSON-like line and is split into a dictionary again. Values turn into text as they are added and
 * back into typed values when they are asked for, so the dictionary in between holds plain
 * strings. Inner takes part through toDict and its dictionary constructor, and Special lets a
 * stored class name choose a subclass.
 */
namespace CoreLogic.Tests;

public sealed class TextFormatTests
{
    /// <summary>
    /// The bare AIEasy inside brackets makes this a text that a strict JSON parser refuses, and a
    /// bool is stored as the quoted word True.
    /// </summary>
    private const string Fox =
        """{"name":"Red fox","size":3,"playerType":[AIEasy],"ids":[1,2],"tags":["a","b"],"inner":{"x":1},"on":"True"}""";

    [Fact]
    public void Object_is_written_and_read_back()
    {
        var dict = new Dictionary<string, string>();
        dict.AddObject("name", "Red \"fox\"");
        dict.AddObject("size", 3);
        dict.AddObject("playerType", PlayerType.AIEasy);
        dict.AddList("ids", [1, 2]);
        dict.AddList("tags", ["a", "b"]);
        dict.AddObject("inner", new Inner(1));
        dict.AddObject("on", true);
        Assert.Equal(Fox, Extensions.FromDictionaryToJson(dict));

        var read = Extensions.FromJsonToDictionary(Fox);
        Assert.Equal("[a,b]", read["tags"]);
        Assert.Equal("Red fox", read.initObject<string>("name"));
        Assert.Equal(3, read.initObject<int>("size"));
        Assert.Equal(PlayerType.AIEasy, read.initObject<PlayerType>("playerType"));
        Assert.Equal([1, 2], read.initList<int>("ids"));
        Assert.Equal(["a", "b"], read.initList<string>("tags"));
        Assert.Equal(1, read.initObject<Inner>("inner")!.X);
        Assert.True(read.initObject<bool>("on"));
    }

    /// <summary>
    /// A comma inside a quoted value or a repeated key makes the whole result empty instead of
    /// partly filled. For k_BA the text between the two markers is taken as it stands, brackets and
    /// commas included, and comes out last under k; with no end marker the entry keeps its full key
    /// and text.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("{}", "")]
    [InlineData("""{"a":[1,2],"b":{"c":3,"d":4}}""", "a=[1,2] b={c:3,d:4}")]
    [InlineData("""{"t":12:30}""", "t=12:30")]
    [InlineData("""{"a":"one, two"}""", "")]
    [InlineData("""{"a":1,"a":2}""", "")]
    [InlineData("""{"a":1,"k_BA":bytearrstart{[,:x"bytearraystop,"b":2}""", "a=1 b=2 k={[,:x\"")]
    [InlineData("""{"a":1,"k_BA":bytearrstartwithout an end}""", "a=1 k_BA=bytearrstartwithout an end")]
    [InlineData("""{"k_BA":bytearrstartxbytearraystop,"b":2}""", "")]
    public void Structure_is_found_by_counting_brackets(string json, string entries) =>
        Assert.Equal(entries, string.Join(' ', Extensions.FromJsonToDictionary(json).Select(entry => $"{entry.Key}={entry.Value}")));

    [Fact]
    public void Stored_class_name_makes_only_what_is_wanted()
    {
        Assert.IsType<Special>(Extensions.fromString2Object<Inner>($"{{x:2,classKey:{typeof(Special).FullName}}}"));
        // FileInfo is no Inner, so the stored name is passed over and the wanted type itself is
        // made.
        Assert.IsType<Inner>(Extensions.fromString2Object<Inner>("{x:2,classKey:System.IO.FileInfo}"));
        var dict = new Dictionary<string, string> { ["class"] = typeof(Special).FullName!, ["classes"] = "[System.String]" };
        Assert.Equal(typeof(Special), dict.initType<Inner>("class"));
        Assert.Empty(dict.initTypeList<Inner>("classes"));
    }

    [Fact]
    public void What_the_format_has_no_form_for_is_neither_written_nor_read()
    {
        var dict = new Dictionary<string, string>();
        dict.AddList<object>("mixed", [new Inner(1), new Version(1, 2), new Inner(2)]);
        // With no element that can be written, the key is left out altogether, while the empty row
        // below stays as [].
        dict.AddListOfList<Version>("unknown", [[new Version(1, 2)]]);
        dict.AddListOfList<int>("rows", [[1, 2], []]);
        Assert.Equal("""{"mixed":[{"x":1},{"x":2}],"rows":[[1,2],[]]}""", Extensions.FromDictionaryToJson(dict));
        Assert.Null(dict.initObject<List<int>>("rows"));
    }

    [Fact]
    public void Cleaning_saves_what_users_type()
    {
        Assert.Equal("""{"a":"x y"}""", Extensions.GetShortJSON("{ \"a\" : \"x y\" }"));
        // The comma has to go, since a quoted comma would make the object read back as empty.
        Assert.Equal("""{"a":"one two"}""", Extensions.GetRemoveSpecialCharactersFromJSON("""{"a":"one, two"}"""));
        Assert.Equal("Big game 1 2", "Big game: 1, 2".RemoveIllegalCharactersFromString(out var replaced));
        Assert.True(replaced);
    }

    private class Inner(int x) : IJsonCustomSerializable
    {
        public Inner(Dictionary<string, string> dict)
            : this(dict.initObject<int>("x"))
        {
        }

        public int X { get; } = x;

        public Dictionary<string, string> toDict()
        {
            var dict = new Dictionary<string, string>();
            dict.AddObject("x", X);
            return dict;
        }
    }

    private sealed class Special(Dictionary<string, string> dict) : Inner(dict);
}
