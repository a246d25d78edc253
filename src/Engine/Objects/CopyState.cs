namespace Engine;

/// <summary>An engine component that hands its present state to a copy of itself.</summary>
public interface ICopyState
{
    /// <param name="copy">A component of the same type, already on its object.</param>
    /// <param name="map">Turns references to things inside the copied tree into references to their copies.</param>
    void CopyTo(Component copy, CloneMap map);
}

/// <summary>
/// Says that a copy of this component works with nothing but its <see cref="ConfiguredAttribute"/> members. Components of the engine
/// need no such mark; any other one is refused by <see cref="Objects.Clone"/> without it.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class CloneableAttribute : Attribute;

/// <summary>Marks what the scene sets on a component, so that a copy of the object gets it too.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ConfiguredAttribute : Attribute;

/// <summary>Finds the copy of an object, component or placement while a tree is copied.</summary>
public sealed class CloneMap
{
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);

    internal void Add(object source, object copy) => _copies[source] = copy;

    /// <summary>The copy of something inside the copied tree; anything else comes back as it is.</summary>
    [return: NotNullIfNotNull(nameof(source))]
    public T? Of<T>(T? source) where T : class =>
        source is not null && _copies.TryGetValue(source, out var copy) ? (T)copy : source;
}
