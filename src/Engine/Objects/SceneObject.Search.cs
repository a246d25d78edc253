/*
 * Looks for components in order of addition, on one object, up its parents or depth-first down its
 * children. Unless inactive objects are wanted, the downward searches first check the starting
 * object's whole line of parents, so the recursion below needs to test just each child's own flag.
 */
namespace Engine;

// Looking for components, by class or by interface.
public sealed partial class SceneObject
{
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>This object first, then upwards.</summary>
    public T? GetInParents<T>(bool inactive = false) where T : class
    {
        // An object that is off hides what lies below it, not what lies above: with the start on,
        // its parent off and the root on, the first two are skipped and the root can still match.
        for (var o = this; o is not null; o = o.Parent)
            if ((inactive || o.IsSwitchedOn) && o.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>This object first, then depth-first.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class =>
        inactive || IsSwitchedOn ? FindBelow<T>(inactive) : null;

    /// <summary>
    /// Appends without clearing the list, so the recursion and callers can gather several objects'
    /// components in one.
    /// </summary>
    public void GetAll<T>(List<T> into) where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                into.Add(found);
    }

    public void GetAllInChildren<T>(List<T> into, bool inactive = false) where T : class
    {
        if (inactive || IsSwitchedOn)
            FindAllBelow(into, inactive);
    }

    /// <summary>As <see cref="ActiveInHierarchy"/>, but true also for what is still being built.</summary>
    private bool IsSwitchedOn
    {
        get
        {
            for (var o = this; o is not null; o = o.Parent)
                if (!o.ActiveSelf)
                    return false;
            return true;
        }
    }

    private T? FindBelow<T>(bool inactive) where T : class
    {
        if (Get<T>() is { } own)
            return own;
        for (var i = 0; i < Children.Count; i++)
            if ((inactive || Children[i].ActiveSelf) && Children[i].FindBelow<T>(inactive) is { } found)
                return found;
        return null;
    }

    private void FindAllBelow<T>(List<T> into, bool inactive) where T : class
    {
        GetAll(into);
        for (var i = 0; i < Children.Count; i++)
            if (inactive || Children[i].ActiveSelf)
                Children[i].FindAllBelow(into, inactive);
    }
}
