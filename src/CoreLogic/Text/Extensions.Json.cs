/*
 * Writes small objects as text and reads them back. For writing, entries are gathered in a
 * dictionary through AddObject, AddList and their kin, and FromDictionaryToJson joins them; ToItem
 * calls toDict for nested objects. For reading, FromJsonToDictionary splits a text one level deep
 * and the init methods turn the pieces into values, where Make hands a nested dictionary to the
 * object's constructor. Both directions recurse, so a class has to read back the keys it wrote.
 * Some problems are only logged through Warn and Fail, while bad whole numbers and missing list
 * keys throw.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Orvane.Logic;

// The program's own text format for small objects: it looks like JSON, but quotation marks are decoration and the structure is
// found by counting brackets. Keys and texts must be free of , [ ] { } : (see RemoveIllegalCharactersFromString).
public static partial class Extensions
{
    /// <summary>The key under which an object may record its class, so that a derived one is read back as what it was.</summary>
    public const string ClassKey = "classKey";
    private const string ByteArrayStart = "bytearrstart";
    private const string ByteArrayStop = "bytearraystop";
    private const string ByteArrayKeyEnd = "_BA";

    private static readonly char[] IllegalCharacters = [',', '[', ']', '{', '}', ':'];

    /// <summary>
    /// Values go in as they stand, so they must already be written as items: a with 1 and b with
    /// [2,3] give {"a":1,"b":[2,3]}.
    /// </summary>
    public static string FromDictionaryToJson(Dictionary<string, string> dictionary) =>
        $"{{{string.Join(',', dictionary.Select(entry => $"\"{entry.Key}\":{entry.Value}"))}}}";

    /// <summary>Writes one value under a new key.</summary>
    public static void AddObject<T>(this Dictionary<string, string> dict, string key, T? newElem)
    {
        // Null and a key that is already there only bring a warning and leave the dictionary as it
        // was. A string is itself enumerable, hence its exemption from the list test.
        if (newElem is null)
            Warn("próba zapisu elementu, który jest nullem");
        else if (dict.ContainsKey(key))
            Warn($"klucz juz istnieje w słowniku: {key}");
        else if (newElem is System.Collections.IEnumerable and not string)
            Fail("parsujesz liste. Zamiast funkcji AddObject wywołaj funkcje AddList");
        else if (newElem is IJsonCustomSerializable or int or long or byte)
            dict.Add(key, ToItem(newElem));
        else if (newElem is Enum)
            dict.Add(key, $"[{newElem}]");
        else if (newElem is string or bool or Type)
            dict.Add(key, AddQuota(ToItem(newElem)));
        else
            Fail("parsujesz nieznany typ");
    }

    /// <summary>
    /// Unlike AddObject, this throws on a key that is already there.
    /// </summary>
    public static void AddList<T>(this Dictionary<string, string> dict, string key, IReadOnlyList<T>? newElem)
    {
        if (newElem is null)
            Warn("próba zapisu elementu, który jest nullem");
        else
            dict.Add(key, ListToJson(newElem));
    }

    public static void AddListOfList<T>(this Dictionary<string, string> dict, string key, IReadOnlyList<IReadOnlyList<T>>? newElem)
    {
        if (newElem is null)
            Warn("próba zapisu elementu, który jest nullem");
        else if (CheckIfTypeIsCustomSerializable(typeof(T)) || typeof(T) == typeof(float))
            dict.Add(key, $"[{string.Join(',', newElem.Select(ListToJson))}]");
        else
            Fail("Nieznany typ = TODO?");
    }

    /// <summary>Stores a text that may hold any characters. It has to stand behind another entry.</summary>
    public static void AddByteArrayFormatedString(this Dictionary<string, string> dict, string key, string? byteArray)
    {
        // The key is stored with its suffix, and the reader gives it back without. Were the entry
        // first among several, cutting it out would leave a comma with no item before it. The text
        // must not contain the stop mark, because reading ends at the first one.
        if (byteArray is not null && !dict.ContainsKey(key))
            dict[key + ByteArrayKeyEnd] = ByteArrayStart + byteArray + ByteArrayStop;
    }

    /// <summary>
    /// Nulls are dropped, so later items move up and the count may shrink.
    /// </summary>
    public static string FromListToJson<T>(IReadOnlyList<T> list) =>
        $"[{string.Join(',', list.Where(item => item is not null).Select(item => item is string text ? AddQuota(text) : ToItem(item!)))}]";

    /// <summary>Items that can't write themselves are left out.</summary>
    public static string FromCustomListToJson<T>(IReadOnlyList<T> listInput) =>
        $"[{string.Join(',', listInput.OfType<IJsonCustomSerializable>().Select(ToItem))}]";

    public static bool CheckIfTypeIsCustomSerializable(Type typeToCheck) =>
        typeToCheck == typeof(int) || typeToCheck == typeof(string) || typeToCheck == typeof(bool) || typeToCheck == typeof(Type)
        || typeToCheck.IsEnum || typeToCheck.IsTypeOfOrDerivedFrom<IJsonCustomSerializable>();

    /// <summary>An empty dictionary when the text can't be read.</summary>
    public static Dictionary<string, string> FromJsonToDictionary(string? json)
    {
        var result = new Dictionary<string, string>();
        if (string.IsNullOrEmpty(json))
            return result;
        // Taken out first, since these texts may hold commas, colons and brackets that would upset
        // the split.
        var rest = RemoveByteArrayEntries(json, out var byteArrays);
        foreach (var item in FromJsonToStringList(rest))
        {
            // Cut at the first colon, so a nested value keeps its own: a:{b:1} gives the key a and
            // the value {b:1}. An item without a colon or a repeated key discards the whole
            // result.
            var colon = item.IndexOf(':');
            if (colon < 0 || !result.TryAdd(item[..colon], item[(colon + 1)..]))
                return Unreadable();
        }

        foreach (var (key, value) in byteArrays)
        {
            if (key.Length > 0 && value.Length > 0 && !result.TryAdd(key, value))
                return Unreadable();
        }

        return result;

        static Dictionary<string, string> Unreadable()
        {
            Fail("Exception przy tworzeniu słownika.");
            return [];
        }
    }

    /// <summary>Takes a list or a dictionary apart at its own commas. Quotation marks go.</summary>
    public static List<string> FromJsonToStringList(string json)
    {
        // The first and last characters are taken for the outer brackets without a look at them.
        // [1,[2,3],4] gives 1, [2,3] and 4, because the inner comma is met at depth 1. Quotation
        // marks don't shield a comma, so "a,b" falls into two items.
        var items = new List<string>();
        var depth = 0;
        var start = 1;
        for (var i = 1; i < json.Length - 1; i++)
        {
            switch (json[i])
            {
                case '[' or '{':
                    depth++;
                    break;
                case ']' or '}':
                    depth--;
                    break;
                case ',' when depth == 0:
                    items.Add(json[start..i].Replace("\"", ""));
                    start = i + 1;
                    break;
            }
        }

        // No comma follows the last item, so it is added here. A bare pair of brackets or an empty
        // text is no longer than 2 and gives no items.
        if (json.Length > 2)
            items.Add(json[start..^1].Replace("\"", ""));
        return items;
    }

    /// <summary>The value under a key; the default value, with a warning, when the key is missing.</summary>
    /// <exception cref="FormatException">The text is no such number.</exception>
    /// <exception cref="ArgumentException">The text names no member of the enumeration.</exception>
    public static T? initObject<T>(this Dictionary<string, string> dict, string key)
    {
        // Type is turned away before the general test, because CheckIfTypeIsCustomSerializable
        // would accept it. A missing key is not reported in testing mode.
        var type = typeof(T);
        if (!dict.TryGetValue(key, out var text))
        {
            if (!TestHelper_core.IsTestingMode)
                Warn($"Brak klucza w słowniku: {key}");
        }
        else if (type == typeof(Type))
            Fail("Do inicjalizowania Type użyj metody initType!");
        else if (CheckIfTypeIsCustomSerializable(type) || type == typeof(long) || type == typeof(float))
            return fromString2Object<T>(text);
        else if (type.IsTypeOfOrDerivedFrom<System.Collections.IEnumerable>())
            Fail("Parsujesz niedozwolony typ. Jeśli chcesz sparsować listę, to zamiast initObject<List<T>> skorzystaj initList<T>");
        else
            Fail("Parsujesz nieznany typ!");
        return default;
    }

    /// <summary>
    /// A missing key throws KeyNotFoundException here, where initObject gives a default.
    /// </summary>
    public static List<T> initList<T>(this Dictionary<string, string> dict, string key) =>
        FromJsonToStringList(dict[key]).ConvertAll(item => fromString2Object<T>(item)!);

    /// <summary>The class of that name, which has to be a T or derived from it.</summary>
    public static Type? initType<T>(this Dictionary<string, string> dict, string key)
    {
        if (!dict.TryGetValue(key, out var name))
        {
            Warn($"Brak klucza w słowniku: {key}");
            return null;
        }

        return FindClass<T>(name);
    }

    /// <summary>Empty when one of the classes is none of the wanted ones.</summary>
    public static List<Type> initTypeList<T>(this Dictionary<string, string> dict, string key)
    {
        var types = new List<Type>();
        foreach (var name in FromJsonToStringList(dict[key]))
        {
            if (FindClass<T>(name) is not { } type)
                return [];
            types.Add(type);
        }

        return types;
    }

    public static T? fromString2Object<T>(string inputString)
    {
        var type = typeof(T);
        if (type == typeof(string))
            return (T)(object)inputString;
        // Only the exact text True counts; true or 1 give false.
        if (type == typeof(bool))
            return (T)(object)(inputString == bool.TrueString);
        if (type == typeof(int))
            return (T)(object)int.Parse(inputString, CultureInfo.InvariantCulture);
        if (type == typeof(long))
            return (T)(object)long.Parse(inputString, CultureInfo.InvariantCulture);
        if (type == typeof(byte))
            return (T)(object)byte.Parse(inputString, CultureInfo.InvariantCulture);
        if (type == typeof(float))
            return (T)(object)ToFloat(inputString);
        // AddObject writes a member in brackets and ToItem writes it bare within lists, so both
        // forms are read.
        if (type.IsEnum)
            return (T)Enum.Parse(type, inputString.StartsWith('[') && inputString.EndsWith(']') ? inputString[1..^1] : inputString);
        if (type.IsTypeOfOrDerivedFrom<IJsonCustomSerializable>())
            return (T?)Make(type, FromJsonToDictionary(inputString));
        Fail("parsujesz nieznany typ");
        return default;
    }

    /// <summary>Removes white space outside of quoted texts.</summary>
    public static string GetShortJSON(string json) => QuotedOrWhiteSpace().Replace(json, "$1");

    /// <summary>Removes the characters that would change the structure of a text.</summary>
    public static string RemoveIllegalCharactersFromString(this string str, out bool anythingReplaced)
    {
        anythingReplaced = str.IndexOfAny(IllegalCharacters) >= 0;
        return anythingReplaced ? string.Concat(str.Split(IllegalCharacters)) : str;
    }

    /// <summary>Removes them from the quoted parts of a text only.</summary>
    public static string GetRemoveSpecialCharactersFromJSON(string json)
    {
        // Split at quotation marks, the pieces with an odd index lie inside quotes: {"a:b":1}
        // gives {, a:b and :1}, and ends as {"ab":1}. This relies on quotes that come in pairs and
        // are not escaped.
        var pieces = json.Split('"');
        var changed = false;
        for (var i = 1; i < pieces.Length; i += 2)
        {
            pieces[i] = pieces[i].RemoveIllegalCharactersFromString(out var replaced);
            changed |= replaced;
        }

        return changed ? string.Join('"', pieces) : json;
    }

    private static string AddQuota(string inputString) => $"\"{inputString.Replace("\"", "")}\"";

    /// <summary>
    /// FromCustomListToJson keeps only objects that write themselves, so plain values have to take
    /// the other way or the list would come out empty.
    /// </summary>
    private static string ListToJson<T>(IReadOnlyList<T> list) =>
        typeof(T).IsPrimitive || typeof(T).IsEnum || typeof(T) == typeof(string) || typeof(T) == typeof(Type)
            ? FromListToJson(list)
            : FromCustomListToJson(list);

    /// <summary>
    /// A class is written by its full name because FindClass and Make look it up by that. The
    /// culture is fixed so that a number reads the same on machines with another decimal sign.
    /// </summary>
    private static string ToItem(object item) => item switch
    {
        IJsonCustomSerializable custom => FromDictionaryToJson(custom.toDict()),
        Type type => type.FullName ?? type.Name,
        Enum member => member.ToString(),
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => item.ToString() ?? "",
    };

    /// <summary>
    /// Cuts the marked entries out of the text and collects them.
    /// {"a":1,"n_BA":bytearrstartX,Ybytearraystop} leaves {"a":1} and the entry n with X,Y.
    /// </summary>
    private static string RemoveByteArrayEntries(string json, out List<(string Key, string Value)> entries)
    {
        const string mark = $"{ByteArrayKeyEnd}\":{ByteArrayStart}";
        entries = [];
        var rest = new StringBuilder();
        var taken = 0;
        for (var at = json.IndexOf(mark, StringComparison.Ordinal); at >= 0; at = json.IndexOf(mark, at + 1, StringComparison.Ordinal))
        {
            var value = at + mark.Length;
            var stop = json.IndexOf(ByteArrayStop, value, StringComparison.Ordinal);
            if (stop < 0)
                break;
            // The mark begins with the suffix, so the key ends here; the loop walks back to its
            // start. A key with characters other than letters, digits and underscores isn't
            // recognised, and its entry stays in the text.
            var key = at;
            while (key > taken && (char.IsLetterOrDigit(json[key - 1]) || json[key - 1] == '_'))
                key--;
            // The mark may also turn up inside a text that was already cut out, hence the first
            // test. The second keeps the look at the character in front from leaving the unread
            // part.
            if (at < taken || key == taken || json[key - 1] != '"')
                continue;
            entries.Add((json[key..at], json[value..stop]));
            var begin = key - 1;
            // The comma in front goes along, or an empty item without a colon would remain.
            if (begin > taken && json[begin - 1] == ',')
                begin--;
            rest.Append(json, taken, begin - taken);
            taken = stop + ByteArrayStop.Length;
        }

        return taken == 0 ? json : rest.Append(json, taken, json.Length - taken).ToString();
    }

    private static float ToFloat(string text)
    {
        // Where int and long throw on bad text, a float becomes 0 with a warning.
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var number))
            return number;
        Warn("Problem z parsowanie floata");
        return 0;
    }

    /// <summary>Only classes that are what the caller wants can be made, whatever name the text gives.</summary>
    private static object? Make(Type wanted, Dictionary<string, string> dict)
    {
        var type = wanted;
        if (dict.TryGetValue(ClassKey, out var name))
        {
            // Only the assembly of the wanted class is searched, by full name. A name that doesn't
            // fit falls back to the wanted class itself.
            var named = wanted.Assembly.GetType(name);
            if (named.IsTypeOfOrDerivedFrom(wanted))
                type = named;
            else if (!TestHelper_core.IsTestingMode)
                Warn($"Nazwa klasy została zapisana, ale nie została rozpoznana! Zostatnie użyty domyślny typ: {wanted.FullName}");
        }

        // Needs a public constructor that takes the dictionary; without one this throws
        // MissingMethodException.
        return Activator.CreateInstance(type, dict);
    }

    private static Type? FindClass<T>(string name)
    {
        var type = typeof(T).Assembly.GetType(name);
        if (type.IsTypeOfOrDerivedFrom<T>())
            return type;
        Fail($"Nieporawny typ! Oczekiwany typ: {typeof(T).FullName}");
        return null;
    }

    private static void Warn(string text) => DebugLogger_core.Print(LogLevel.Warning, text);

    private static void Fail(string text) => DebugLogger_core.Print(LogLevel.Error, text);

    /// <summary>
    /// A quoted text matches as a whole and is put back as $1; white space elsewhere leaves $1
    /// empty and so vanishes.
    /// </summary>
    [GeneratedRegex("""("(?:[^"\\]|\\.)*")|\s+""")]
    private static partial Regex QuotedOrWhiteSpace();
}
