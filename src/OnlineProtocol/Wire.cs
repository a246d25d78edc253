using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace OnlineProtocol;

/// <summary>Writes and reads payloads. They are fixed records: what the other end sends never chooses a type.</summary>
public static class Wire
{
    public static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        // Payloads travel as text inside a message and never inside a page, so quotes need no long escapes.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        MaxDepth = 16,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RefuseHolesInLists } },
    };

    /// <summary>Writes all fields of the object's own class.</summary>
    public static string Write(object? payload) => JsonSerializer.Serialize(payload, Options);

    /// <summary>None for a text that is no such record.</summary>
    public static T? Read<T>(string? json) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(string.IsNullOrEmpty(json) ? "{}" : json, Options);
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The serializer sees to it that fields are not null, but not the items of lists.</summary>
    private static void RefuseHolesInLists(JsonTypeInfo type)
    {
        var lists = type.Properties.Where(field => field.PropertyType.IsAssignableTo(typeof(IEnumerable<object>))).ToList();
        if (lists.Count == 0)
            return;
        type.OnDeserialized = read =>
        {
            if (lists.Exists(list => list.Get?.Invoke(read) is IEnumerable<object?> items && items.Contains(null)))
                throw new JsonException();
        };
    }
}
