namespace Core;

/// <summary>Components of which there is one for the whole run, made when somebody first asks for it.</summary>
public static class Singletons
{
    /// <summary>The kinds of <see cref="Singleton{T}"/> that are not made again in this run.</summary>
    internal static HashSet<Type> Ended { get; } = [];

    public static T Get<T>(ref T? instance, string objectName) where T : Component, new()
    {
        if (!Objects.Exists(instance))
        {
            instance = SceneObject.New<T>(objectName);
            Objects.KeepAcrossScenes(instance.Object);
        }

        return instance;
    }
}
