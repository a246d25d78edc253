using System.Reflection;

namespace Engine;

/// <summary>Which steps a component type really has, so that the others cost nothing.</summary>
internal sealed class ComponentKind
{
    private static readonly Dictionary<Type, ComponentKind> Known = [];

    public readonly bool FirstFrame;
    public readonly bool EveryFrame;
    public readonly bool AfterUpdates;

    private ComponentKind(Type type)
    {
        FirstFrame = Overrides(type, nameof(FirstFrame));
        EveryFrame = Overrides(type, nameof(EveryFrame));
        AfterUpdates = Overrides(type, nameof(AfterUpdates));
    }

    public static ComponentKind Of(Component component)
    {
        var type = component.GetType();
        if (!Known.TryGetValue(type, out var kind))
            Known[type] = kind = new ComponentKind(type);
        return kind;
    }

    private static bool Overrides(Type type, string step) =>
        type.GetMethod(step, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
