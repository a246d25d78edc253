namespace Orvane.Logic;

/// <summary>
/// An object of the game's state that names its fields once, for state text, hash, save, load and comparisons:
/// <code>Target = f.Value(nameof(Target), Target);</code>
/// When the visitor writes, every call gives back what it was given; when it reads, what was stored.
/// Objects that are read are made without a constructor: fields that are not described are empty.
/// </summary>
public interface IDescribed
{
    void Describe(StateFields f);
}

/// <summary>The same for a small value type, which answers a new value instead of changing itself.</summary>
public interface IDescribedValue<out T>
{
    T Described(StateFields f);
}
