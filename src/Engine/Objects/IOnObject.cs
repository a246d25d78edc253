namespace Engine;

/// <summary>A scene object or one of its components, for helpers that treat both alike.</summary>
public interface IOnObject
{
    SceneObject Object { get; }
}
