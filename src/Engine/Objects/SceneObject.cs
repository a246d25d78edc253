namespace Engine;

/// <summary>A thing in the scene: a name, a place, children and components.</summary>
public sealed partial class SceneObject : IOnObject
{
    private Component[] _components = [];

    private SceneObject(string name) => Name = name;

    /// <summary>
    /// Makes an object below <paramref name="parent"/>, with a rectangle if the parent has one. Nothing runs inside
    /// <paramref name="build"/>; all steps have run when the call returns.
    /// </summary>
    public static SceneObject New(string name, SceneObject? parent = null, Action<SceneObject>? build = null) =>
        Make(name, parent, parent?.Rect is not null, build);

    /// <summary>
    /// Makes an object that stands for one component, and gives that one back. What else belongs to the object is built in
    /// <paramref name="configure"/>.
    /// </summary>
    public static T New<T>(string name, SceneObject? parent = null, Action<T>? configure = null) where T : Component, new()
    {
        T component = null!;
        New(name, parent, o => component = o.Add(configure));
        return component;
    }

    /// <summary>
    /// As <see cref="New(string, SceneObject?, Action{SceneObject}?)"/>, always with a rectangle: for roots of templates that will stand on
    /// a canvas.
    /// </summary>
    public static SceneObject NewRectangle(string name, SceneObject? parent = null, Action<SceneObject>? build = null) =>
        Make(name, parent, true, build);

    /// <summary>An empty object of the same name and kind of place, for copies.</summary>
    internal static SceneObject NewLike(SceneObject source, SceneObject? parent, Action<SceneObject> build) =>
        Make(source.Name, parent, source.Rect is not null || parent?.Rect is not null, build);

    SceneObject IOnObject.Object => this;

    public string Name { get; set; }
    public int Layer { get; set; }

    /// <summary>The scene that the object was made for.</summary>
    public string SceneName { get; private init; } = "";

    public Place Place { get; private set; } = null!;
    public Rectangle? Rect => Place as Rectangle;

    /// <summary>In order of addition.</summary>
    public IReadOnlyList<Component> Components => _components;

    internal bool IsKept { get; set; }

    /// <summary>The first routine that this object owns.</summary>
    internal Run? FirstRun;
    internal bool IsDestroyed { get; private set; }

    /// <summary>Replaced with every change, so a loop over it sees the components as they were when it began.</summary>
    internal Component[] ComponentArray => _components;

    public T Add<T>(Action<T>? configure = null) where T : Component, new()
    {
        var component = new T { Object = this, IsDestroyed = IsDestroyed };
        if (component.NeedsRectangle)
            TakeRectangle();
        if (component is Canvas && Layer == 0)
            SetLayer(Canvas.ScreenLayer);
        _components = [.. _components, component];
        Building.Begin();
        try
        {
            if (ActiveInHierarchy)
                Building.Hold(component);
            configure?.Invoke(component);
        }
        finally
        {
            Building.End();
        }

        return component;
    }

    /// <summary>Adds a component of a type that is known only at run time, for copies. The object must not be active.</summary>
    internal Component AddCopy(Component component)
    {
        component.Object = this;
        _components = [.. _components, component];
        return component;
    }

    internal void Drop(Component component)
    {
        var index = Array.IndexOf(_components, component);
        if (index >= 0)
            _components = [.. _components[..index], .. _components[(index + 1)..]];
    }

    private static SceneObject Make(string name, SceneObject? parent, bool flat, Action<SceneObject>? build)
    {
        var o = new SceneObject(name) { SceneName = Scenes.Current, Layer = parent?.Layer ?? 0 };
        o.Place = flat ? new Rectangle() : new Place();
        o.Place.Object = o;
        o.Parent = parent;
        o.Siblings.Insert(o.Siblings.Count, o);
        Building.Begin();
        try
        {
            Building.Hold(o);
            build?.Invoke(o);
        }
        catch
        {
            Objects.Destroy(o); // a failed build leaves no half-built object
            throw;
        }
        finally
        {
            Building.End();
        }

        if (o.Parent is { IsDestroyed: true })
            o.MarkDestroyed();
        return o;
    }

    /// <summary>Everything below an object with a rectangle has one.</summary>
    private void TakeRectangle()
    {
        if (Rect is null)
        {
            var flat = new Rectangle { Object = this };
            flat.LocalPosition = Place.LocalPosition;
            flat.LocalRotation = Place.LocalRotation;
            flat.LocalScale = Place.LocalScale;
            Place = flat;
        }

        foreach (var child in Children)
        {
            child.Place.MarkMoved(); // it rested on the old place
            child.TakeRectangle();
        }
    }
}
