namespace Engine;

/// <summary>A thing in the scene: a name, a place, children and components.</summary>
public sealed class SceneObject
{
    private SceneObject(string name) => Name = name;

    /// <summary>Makes an object below <paramref name="parent"/>, with a rectangle if the parent has one. Nothing runs inside <paramref name="build"/>; all steps have run when the call returns.</summary>
    public static SceneObject New(string name, SceneObject? parent = null, Action<SceneObject>? build = null) => throw new NotImplementedException();

    /// <summary>As <see cref="New"/>, always with a rectangle: for roots of templates that will stand on a canvas.</summary>
    public static SceneObject NewRectangle(string name, SceneObject? parent = null, Action<SceneObject>? build = null) => throw new NotImplementedException();

    public string Name { get; set; }
    public int Layer { get; set; }
    public string SceneName { get; internal set; } = "";
    public bool KeptAcrossScenes { get; internal set; }

    public bool ActiveSelf { get; private set; } = true;
    public bool ActiveInHierarchy { get; private set; }
    public void SetActive(bool on) { }

    public SceneObject? Parent { get; private set; }
    public ChildList Children { get; } = new();
    public int SiblingIndex { get; set; }
    public void ToFirst() { }
    public void ToLast() { }

    /// <param name="parent">The new parent, or none for the top level.</param>
    /// <param name="keepWorld">Keeps position, rotation and scale as seen; otherwise the local values stay.</param>
    public void SetParent(SceneObject? parent, bool keepWorld) { }

    public SceneObject? Child(string name) => null;

    /// <summary>Finds a descendant by names with / between them.</summary>
    public SceneObject? Find(string path) => null;

    public Place Place { get; private set; } = null!;
    public Rectangle? Rect => Place as Rectangle;

    /// <summary>In order of addition.</summary>
    public IReadOnlyList<Component> Components => [];

    public T Add<T>(Action<T>? configure = null) where T : Component, new() => throw new NotImplementedException();
    public T? Get<T>() where T : class => null;
    public T? GetInParents<T>(bool inactive = false) where T : class => null;
    public T? GetInChildren<T>(bool inactive = false) where T : class => null;
    public void GetAll<T>(List<T> into) where T : class { }
    public void GetAllInChildren<T>(List<T> into, bool inactive = false) where T : class { }
}
