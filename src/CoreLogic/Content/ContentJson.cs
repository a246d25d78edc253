/*
 * Turns the bytes of a JSON file into an object and reports faults as a ContentException with
 * file, place and reason. Parse lets the serializer read first and then runs over the same bytes
 * again for nulls in lists. Enumerations go through a converter of their own, whose exceptions
 * take the same way out as the serializer's.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Logic;

/// <summary>Reads content from JSON strictly, so that a typing fault is told and not passed over.</summary>
internal static class ContentJson
{
    /// <summary>
    /// Unknown and duplicate fields are refused, while comments and trailing commas are allowed.
    /// RefuseNullsInLists has to allow the same two, or it would fail on files that passed here.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowDuplicateProperties = false,
        RespectNullableAnnotations = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new EnumByNameConverter() },
    };

    public static T Parse<T>(string path, ReadOnlySpan<byte> json)
    {
        try
        {
            // Null comes back when the whole file is the literal null. The exception thrown for it
            // is no JsonException, so it passes the catch below unchanged.
            var content = JsonSerializer.Deserialize<T>(WithoutByteOrderMark(json), Options)
                ?? throw new ContentException(path, "", "the file is empty");
            RefuseNullsInLists(path, WithoutByteOrderMark(json));
            return content;
        }
        catch (JsonException e)
        {
            var line = e.LineNumber is { } number ? $"line {number + 1}" : "";
            // A path such as "$.cards[2].name" becomes "cards[2].name"; a fault at the root leaves
            // an empty entry, which is dropped from the message.
            var entry = e.Path?.TrimStart('$', '.') ?? "";
            // The text ends with the place, which is told already.
            var fault = e.Message.Split(" Path: ")[0].Split(" LineNumber: ")[0].TrimEnd('.');
            if (fault.Contains("nullability"))
                fault = "it needs a value, not null";
            throw new ContentException(path, string.Join(", ", new[] { entry, line }.Where(part => part.Length > 0)), fault);
        }
    }

    // The serializer refuses a null for a field that needs a value, but never looks at the items of a list.
    private static void RefuseNullsInLists(string path, ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        for (var before = JsonTokenType.None; reader.Read(); before = reader.TokenType)
        {
            if (reader.TokenType == JsonTokenType.Null && before != JsonTokenType.PropertyName)
                throw new ContentException(path, $"line {json[..(int)reader.TokenStartIndex].Count((byte)'\n') + 1}",
                    "a list holds a null");
        }
    }

    /// <summary>
    /// The mark takes three bytes in UTF-8, and the JSON reader would refuse it as an invalid
    /// start.
    /// </summary>
    private static ReadOnlySpan<byte> WithoutByteOrderMark(ReadOnlySpan<byte> json) => json.StartsWith("\uFEFF"u8) ? json[3..] : json;

    private sealed class EnumByNameConverter : JsonConverterFactory
    {
        public override bool CanConvert(Type type) => type.IsEnum;

        /// <summary>
        /// The enumeration is known only at run time, so the generic converter is closed over it by
        /// reflection.
        /// </summary>
        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
            (JsonConverter)Activator.CreateInstance(typeof(EnumByName<>).MakeGenericType(type))!;
    }

    /// <summary>Names only, never numbers; several flags are separated by commas.</summary>
    private sealed class EnumByName<T> : JsonConverter<T> where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // A token that isn't a string becomes empty text and is refused below.
            var text = reader.TokenType == JsonTokenType.String ? reader.GetString()! : "";
            // Enum.TryParse would also accept "3" or "-1", hence the look at the first character.
            // Case counts: "Normal" fits a member Normal, "normal" doesn't.
            return text.Length > 0 && !char.IsDigit(text[0]) && text[0] is not ('-' or '+') && Enum.TryParse<T>(text, out var value)
                ? value
                : throw new JsonException($"\"{text}\" is no {typeof(T).Name}");
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString());
    }
}
