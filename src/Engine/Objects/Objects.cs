namespace Engine;

/// <summary>Questions and commands about scene objects as a whole: existence, destruction, copies, look-up.</summary>
public static class Objects
{
    /// <summary>False for null, destroyed objects, components of destroyed objects and released assets.</summary>
    public static bool Exists([NotNullWhen(true)] object? x) => x is not null;

    /// <summary>Destroys a scene object with everything below it, or one component. It is gone when the call returns.</summary>
    public static void Destroy(object? objectOrComponent) { }

    public static SceneObject Instantiate(Template template, SceneObject? parent = null, Action<SceneObject>? configure = null) => throw new NotImplementedException();

    /// <summary>Copies a live tree as it stands. Listeners, routines and animations are not copied.</summary>
    public static SceneObject Clone(SceneObject source, SceneObject? parent = null, Action<SceneObject>? configure = null) => throw new NotImplementedException();

    public static void FindAll<T>(List<T> into) where T : class { }

    public static T? First<T>() where T : class => null;

    public static Camera? MainCamera => null;

    public static void KeepAcrossScenes(SceneObject o) { }
}
