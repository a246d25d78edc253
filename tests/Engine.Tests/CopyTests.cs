/*
 * Checks by reflection that a clone keeps the settings of its components, so a new public
 * component is covered without a new test. Kinds supplies the types; for each, the settings get a
 * value from Another, the object is cloned, and source and copy are compared. A setting whose type
 * has no value in Another is skipped silently, so a new type of setting needs an entry in Values.
 */
namespace Engine.Tests;

/// <summary>Whatever can be set on a component of the engine, its copy has as well.</summary>
public sealed class CopyTests : FlatTest
{
    private static readonly Texture Picture = Texture.FromPixels(1, 1, new byte[4]);

    /// <summary>Something other than the default for each type that settings have.</summary>
    private static readonly Dictionary<Type, object> Values = new()
    {
        [typeof(float)] = 0.37f,
        [typeof(int)] = 3,
        [typeof(string)] = "text",
        [typeof(Vector2)] = new Vector2(0.3f, 7),
        [typeof(Vector3)] = new Vector3(3, 5, 7),
        [typeof(Vector4)] = new Vector4(3, 5, 7, 9),
        [typeof(Color)] = new Color(0.1f, 0.2f, 0.3f, 0.4f),
        [typeof(Box)] = new Box(1, 2, 3, 4),
        [typeof(Padding)] = new Padding(1, 2, 3, 4),
        [typeof(Texture)] = Picture,
        [typeof(Sprite)] = Picture.ToSprite(),
        [typeof(Mesh)] = new Mesh([], []),
        [typeof(Font)] = new Font("Title"),
        [typeof(Clip)] = new Clip("clip", 1),
        [typeof(Gradient)] = new Gradient(Color.Black, Color.White),
        [typeof(ColorBlock)] = new ColorBlock { Multiplier = 2 },
    };

    /// <summary>
    /// Takes concrete types with a public constructor without parameters, since the test has to
    /// make them itself.
    /// </summary>
    public static TheoryData<Type> Kinds =>
        [.. typeof(Component).Assembly.GetExportedTypes()
            .Where(t => t.IsSubclassOf(typeof(Component)) && !t.IsAbstract && t.GetConstructor([]) is not null)];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_copy_has_every_setting(Type kind)
    {
        // Switched off, so that the component is not active while it is filled with arbitrary
        // values.
        var source = SceneObject.New("Source", Root, o => o.SetActive(false));
        // The type is known only at run time, so the generic Add is closed by reflection; null
        // stands for its configure argument.
        var component = (Component)typeof(SceneObject).GetMethod(nameof(SceneObject.Add))!.MakeGenericMethod(kind).Invoke(source, [null])!;
        var settings = kind.GetProperties()
            .Where(p => p.GetMethod is not null && p.SetMethod is { IsPublic: true } && p.Name != nameof(ScrollView.Velocity)
                && Another(p.PropertyType, null) is not null).ToArray();
        foreach (var setting in settings)
            setting.SetValue(component, Another(setting.PropertyType, setting.GetValue(component)));
        var copy = Objects.Clone(source, Root).Components[0];
        // Compares with what the source holds now, not with what was set, so a setter may adjust
        // its value.
        Assert.Equal(settings.Select(s => (s.Name, s.GetValue(component))), settings.Select(s => (s.Name, s.GetValue(copy))));
    }

    [Fact]
    public void A_component_that_has_not_said_that_it_can_be_cloned_is_refused_before_anything_is_made()
    {
        // The component sits on a child, so the refusal must look through the whole tree before
        // copying.
        var source = SceneObject.New("Source", Root, o => SceneObject.New<Wired>("Inside", o));
        var before = Root.Children.Count;
        Assert.Contains("Wired on Inside", Assert.Throws<InvalidOperationException>(() => Objects.Clone(source, Root)).Message);
        Assert.Equal(before, Root.Children.Count);
    }

    private sealed class Wired : Component;

    /// <summary>
    /// A bool is flipped and an enum takes its second value. Null means that there is no value for
    /// the type; a bool never gives null, so such settings are kept.
    /// </summary>
    private static object? Another(Type type, object? present) =>
        type == typeof(bool) ? present is not true
        : type.IsEnum ? Enum.GetValues(type).GetValue(1)
        : Values.GetValueOrDefault(type);
}
