using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Tools;

/// <summary>Changes honest messages a little, as a broken or a lying client would.</summary>
public sealed partial class Forger(int seed)
{
    private const int MarkBytes = 4;
    private const int ChecksumBytes = 8;

    private static readonly string[] Values =
    [
        "null", "true", "-1", "0", "1", "3", "4", "16", "2147483647", "-2147483649", "1e400", "0.5", "\"\"", "\"4\"", "[]", "{}", "[null]",
        "[[[[[[[[[[[[[[[[[[[[]]]]]]]]]]]]]]]]]]]]", "\"\\u0000\"", "\"\\ud800\"", "\"<b>\\n\"", "\"' OR 1=1; DROP TABLE rooms; --\"",
        "\"../../server.db\"", "\"{0}{9}\"", "{\"$type\":\"System.IO.FileInfo\"}", $"\"{new string('x', 3000)}\"",
    ];

    private readonly Random _chance = new(seed);

    public T Pick<T>(IReadOnlyList<T> choices) => choices[_chance.Next(choices.Count)];

    public string Change(string json)
    {
        var place = _chance.Next(json.Length + 1);
        switch (_chance.Next(8))
        {
            case 0:
                return json[..place];
            case 1:
                return json.Insert(place, $"{(char)_chance.Next(256)}");
            case > 2 when FieldValues().Matches(json) is { Count: > 0 } values:
                var value = Pick(values);
                return json.Remove(value.Index, value.Length).Insert(value.Index, Pick(Values));
            default:
                return _chance.Next(4) == 0 ? Pick(Values) : json.Remove(place, Math.Min(_chance.Next(12), json.Length - place));
        }
    }

    /// <summary>The checksum is made right again, so that the change reaches the rules.</summary>
    public byte[] Change(byte[] move)
    {
        var body = move[..^ChecksumBytes];
        for (var changes = _chance.Next(1, 3); changes > 0; changes--)
            body[_chance.Next(MarkBytes, body.Length)] = (byte)_chance.Next(_chance.Next(2) == 0 ? 12 : 128);
        return [.. body, .. SHA256.HashData(body).AsSpan(0, ChecksumBytes)];
    }

    [GeneratedRegex("""(?<=[:\[,])("(\\.|[^"\\])*"(?!:)|[-\w.]+|\[[^\[\]]*\])""")]
    private static partial Regex FieldValues();
}
