using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <param name="Action">The name of the action.</param>
/// <param name="Key">The key that serves it.</param>
/// <param name="Weight">What the key counts for: 1, or -1 for the lower end of an axis.</param>
internal readonly record struct KeyBinding(string Action, Key Key, float Weight);

/// <summary>Which keys serve which actions. A key serves an action once.</summary>
public sealed class KeyboardMap
{
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        Converters = { new JsonStringEnumConverter() }
    };

    private readonly List<KeyBinding> _bindings = [];

    public int BindingCount => _bindings.Count;

    internal List<KeyBinding> Bindings => _bindings;

    public string ToJson() => JsonSerializer.Serialize(_bindings, Options);

    /// <summary>None when the text is no keyboard map.</summary>
    internal static KeyboardMap? Read(string json)
    {
        try
        {
            if (JsonSerializer.Deserialize<List<KeyBinding>>(json, Options) is not { } bindings || bindings.Exists(b => b.Action is null))
                return null;
            var map = new KeyboardMap();
            bindings.ForEach(map.Add);
            return map;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    internal void Add(KeyBinding binding)
    {
        _bindings.RemoveAll(b => b.Action == binding.Action && b.Key == binding.Key);
        _bindings.Add(binding);
    }

    internal void Replace(KeyboardMap other)
    {
        _bindings.RemoveAll(mine => other._bindings.Exists(b => b.Action == mine.Action));
        _bindings.AddRange(other._bindings);
    }

    internal KeyboardMap Copy()
    {
        var copy = new KeyboardMap();
        copy._bindings.AddRange(_bindings);
        return copy;
    }
}
