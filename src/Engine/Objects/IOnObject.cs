namespace Engine;

/// <summary>A scene object, its place or one of its components, for helpers that treat them alike.</summary>
public interface IOnObject
{
    SceneObject Object { get; }
}
