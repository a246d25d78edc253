namespace Engine;

/// <summary>Questions and commands about scene objects as a whole: existence, destruction, copies, look-up.</summary>
public static class Objects
{
    /// <summary>False for null, destroyed objects and components of destroyed objects.</summary>
    public static bool Exists([NotNullWhen(true)] object? x) => x switch
    {
        null => false,
        SceneObject o => !o.IsDestroyed,
        Component c => !c.IsDestroyed,
        Place p => !p.Object.IsDestroyed,
        _ => true,
    };

    /// <summary>Destroys a scene object with everything below it, or one component. It is gone when the call returns.</summary>
    public static void Destroy(object? objectOrComponent)
    {
        switch (objectOrComponent)
        {
            case SceneObject o:
                Destruction.Of(o);
                break;
            case Component c:
                Destruction.Of(c);
                break;
            case Place p:
                Destruction.Of(p.Object);
                break;
        }
    }

    /// <summary>Builds a fresh tree. Its local placement is kept; <paramref name="configure"/> runs before any of its steps.</summary>
    public static SceneObject Instantiate(Template template, SceneObject? parent = null, Action<SceneObject>? configure = null)
    {
        Building.Begin();
        SceneObject? o = null;
        try
        {
            o = template.Build();
            if (parent is not null)
                o.SetParent(parent, false);
            configure?.Invoke(o);
            return o;
        }
        catch
        {
            Destroy(o); // as everything that is only half built
            throw;
        }
        finally
        {
            Building.End();
        }
    }

    /// <summary>Copies a live tree as it stands. Listeners, routines and animations are not copied.</summary>
    public static SceneObject Clone(SceneObject source, SceneObject? parent = null, Action<SceneObject>? configure = null) =>
        Cloning.Copy(source, parent, configure);

    /// <summary>Components on active objects, in all that is loaded and that outlives scenes.</summary>
    public static void FindAll<T>(List<T> into) where T : class
    {
        var roots = SceneObject.Roots;
        for (var i = 0; i < roots.Count; i++)
            roots[i].GetAllInChildren(into);
    }

    public static T? First<T>() where T : class
    {
        var roots = SceneObject.Roots;
        for (var i = 0; i < roots.Count; i++)
            if (roots[i].GetInChildren<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first camera that is on.</summary>
    public static Camera? MainCamera => Camera.Main;

    /// <summary>Moves the object to the top level, where it outlives the change of scenes.</summary>
    public static void KeepAcrossScenes(SceneObject o)
    {
        o.SetParent(null, true);
        o.IsKept = true;
    }
}
