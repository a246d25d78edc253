namespace Orvane.Logic.ObjectCore;

/// <summary>Base of every object of the rules: its own fields and a list of components, replaced on every change.</summary>
public abstract class Entity_core : IDescribed, ICopied
{
    private Component_core[] _components = [];

    public IReadOnlyList<Component_core> Components => _components;

    /// <summary>The same without the cost of an interface; not to be edited.</summary>
    private protected Component_core[] ComponentArray => _components;

    /// <summary>A clone with its own components. Override it where something else inside must be copied too.</summary>
    public virtual Entity_core GetCopy()
    {
        var copy = (Entity_core)MemberwiseClone();
        copy._components = CopyOf(_components);
        return copy;
    }

    object ICopied.GetCopy() => GetCopy();

    public void AddComponent(Component_core component) => _components = [.. _components, component];

    public void RemoveComponent(Component_core component)
    {
        var index = Array.IndexOf(_components, component);
        if (index >= 0)
            _components = [.. _components.AsSpan(0, index), .. _components.AsSpan(index + 1)];
    }

    /// <summary>Every component of class T or derived from it, in the order in which they were added.</summary>
    public List<T> GetComponentsOfType<T>() where T : class
    {
        var found = new List<T>();
        foreach (var component in _components)
        {
            if (component is T wanted)
                found.Add(wanted);
        }

        return found;
    }

    /// <summary>The first component of class T or derived from it.</summary>
    public T? GetFirstComponentOfType<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T wanted)
                return wanted;
        }

        return null;
    }

    /// <summary>Whether some component is exactly a T. Derived classes don't count here.</summary>
    public bool HasComponentOfType<T>() where T : Component_core
    {
        foreach (var component in _components)
        {
            if (component.GetType() == typeof(T))
                return true;
        }

        return false;
    }

    public virtual void Describe(StateFields f)
    {
        if (f.IsCanonical)
            f.Array(nameof(Components), WithoutPassingNotes());
        else
            _components = f.Array(nameof(Components), _components);
    }

    /// <summary>
    /// The list builder and the legality check leave notes on expected actions and correct them the next time.
    /// They depend on what was asked, not on what happened, so two equal states may differ in them.
    /// </summary>
    private Component_core[] WithoutPassingNotes()
    {
        foreach (var component in _components)
        {
            if (component is IPassingNote)
                return Array.FindAll(_components, c => c is not IPassingNote);
        }

        return _components;
    }

    private static Component_core[] CopyOf(Component_core[] components)
    {
        // Most entities have none or only fixed ones: then the whole array is shared.
        var copies = components;
        for (var i = 0; i < components.Length; i++)
        {
            var copy = components[i].GetCopy();
            if (copy == components[i])
                continue;
            if (copies == components)
                copies = [.. components];
            copies[i] = copy;
        }

        return copies;
    }
}

/// <summary>Marks components that comparisons of two states leave out.</summary>
internal interface IPassingNote;
