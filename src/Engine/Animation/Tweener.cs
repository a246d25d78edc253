namespace Engine;

/// <summary>Steps every running animation.</summary>
internal static class Tweener
{
    internal static void Step(float delta) { }

    /// <summary>Forgets the animations of a destroyed object, without callbacks.</summary>
    internal static void Drop(SceneObject o) { }

    internal static void Reset() { }
}
