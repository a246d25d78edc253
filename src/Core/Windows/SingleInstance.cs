namespace Core;

/// <summary>The pattern of components of which there is one at most: the first wins, and a destroyed one counts as none.</summary>
public static class SingleInstance
{
    /// <summary>For the creation step. A latecomer is destroyed with its object.</summary>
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

    /// <summary>For the destruction step, so that a static field does not keep the old scene in memory.</summary>
    public static void Release<T>(ref T? instance, T destroyed) where T : Component
    {
        if (instance == destroyed)
            instance = null;
    }

    /// <summary>Makes the instance from its template when there is none; its creation step claims the place.</summary>
    public static T? Get<T>(ref T? instance, string templatePath) where T : Component
    {
        if (!Objects.Exists(instance) && Resources.Template(templatePath) is { } template)
        {
            var made = Objects.Instantiate(template).GetInChildren<T>(inactive: true);
            if (!Objects.Exists(instance))
                instance = made; // asked for while something else is being built, it has had no step yet
        }

        return Objects.Exists(instance) ? instance : null;
    }
}
