namespace Core;

/// <summary>
/// The one way to keep a component of which there is one at most: in a static field of its class, where a destroyed one counts as none.
/// <c>Get</c> serves whoever needs it and makes it when it is missing. A component that others may build, too, claims its place in its
/// creation step. One that goes with its scene releases it in its destruction step, so that the field does not keep the scene in memory.
/// What is no component needs none of this, but a plain static property.
/// </summary>
public static class SingleInstance
{
    public static T Get<T>(ref T? instance, Func<T> make) where T : Component
    {
        if (Objects.Exists(instance))
            return instance;
        var made = make();
        // Its creation step may have claimed the place already.
        return Objects.Exists(instance) ? instance : instance = made;
    }

    /// <summary>Makes it from its template. None without one.</summary>
    public static T? Get<T>(ref T? instance, string templatePath) where T : Component
    {
        if (!Objects.Exists(instance) && Resources.Template(templatePath) is { } template)
        {
            var made = Objects.Instantiate(template).GetInChildren<T>(inactive: true);
            if (!Objects.Exists(instance))
                instance = made;
        }

        return Find(instance);
    }

    /// <summary>Makes one that outlives all scenes.</summary>
    public static T GetForWholeRun<T>(ref T? instance, string objectName) where T : Component, new()
    {
        if (!Objects.Exists(instance))
        {
            instance = SceneObject.New<T>(objectName);
            Objects.KeepAcrossScenes(instance.Object);
        }

        return instance;
    }

    /// <summary>Asks for it without making it.</summary>
    public static T? Find<T>(T? instance) where T : Component => Objects.Exists(instance) ? instance : null;

    /// <summary>The first wins; a latecomer is destroyed with its object.</summary>
    public static bool Claim<T>(ref T? instance, T candidate) where T : Component
    {
        if (Objects.Exists(instance) && instance != candidate)
        {
            Objects.Destroy(candidate.Object);
            return false;
        }

        instance = candidate;
        return true;
    }

    /// <returns>Whether it was the instance, and no latecomer.</returns>
    public static bool Release<T>(ref T? instance, T destroyed) where T : Component
    {
        if (instance != destroyed)
            return false;
        instance = null;
        return true;
    }
}
