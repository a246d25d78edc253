namespace Engine;

// Parents, children and the active flag.
public sealed partial class SceneObject
{
    /// <summary>Objects at the top level.</summary>
    internal static ChildList Roots { get; private set; } = new();

    public bool ActiveSelf { get; private set; } = true;
    public bool ActiveInHierarchy { get; private set; }

    public SceneObject? Parent { get; private set; }
    public ChildList Children { get; } = new();

    private ChildList Siblings => Parent?.Children ?? Roots;

    /// <summary>Still being built: it must not activate yet.</summary>
    internal bool IsHeld { get; set; }

    /// <summary>The second pass has reached the object: whatever is added now becomes active at once.</summary>
    internal bool IsAwake { get; set; }

    /// <summary>The engine's parts were told that it is active.</summary>
    internal bool IsKnownActive { get; set; }

    /// <summary>On its way to destruction.</summary>
    internal bool IsEnding { get; set; }

    /// <summary>Destroyed, or part of a tree that is just being destroyed: it can't be saved any more.</summary>
    internal bool IsDoomed
    {
        get
        {
            for (var o = this; o is not null; o = o.Parent)
                if (o.IsEnding || o.IsDestroyed)
                    return true;
            return false;
        }
    }

    internal bool ShouldBeActive => ActiveSelf && !IsHeld && !IsEnding && (Parent?.ActiveInHierarchy ?? true);

    public void SetActive(bool on)
    {
        if (ActiveSelf == on || IsDestroyed)
            return;
        ActiveSelf = on;
        FollowParent();
    }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (IsDestroyed)
                return;
            var siblings = Siblings;
            var from = siblings.IndexOf(this);
            var to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from == to)
                return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            Life.Reparented(this);
        }
    }

    public void ToFirst() => SiblingIndex = 0;

    public void ToLast() => SiblingIndex = int.MaxValue;

    /// <param name="parent">The new parent, or none for the top level. The object becomes its last child.</param>
    /// <param name="keepWorld">Keeps position, rotation and scale as seen; otherwise the local values stay.</param>
    public void SetParent(SceneObject? parent, bool keepWorld)
    {
        if (IsDoomed || parent is { IsDoomed: true } || parent == Parent)
            return;
        if (parent is not null && parent.IsWithin(this))
        {
            EngineLog.Write(LogKind.Error, $"{Name} can't become a child of {parent.Name}, which is below it.");
            return;
        }

        var (position, rotation, scale) = keepWorld ? (Place.Position, Place.Rotation, Place.WorldScale) : default;
        Siblings.RemoveAt(SiblingIndex);
        Parent = parent;
        Siblings.Insert(Siblings.Count, this);
        if (parent is not null)
        {
            SetLayer(parent.Layer);
            if (parent.Rect is not null)
                TakeRectangle();
        }

        Place.MarkMoved();
        if (keepWorld)
        {
            Place.Position = position;
            Place.Rotation = rotation;
            Place.LocalScale = parent is null ? scale : Divide(scale, parent.Place.WorldScale);
        }

        Life.Reparented(this);
        FollowParent();
        Activation.Moved(this);
    }

    public SceneObject? Child(string name)
    {
        for (var i = 0; i < Children.Count; i++)
            if (Children[i].Name == name)
                return Children[i];
        return null;
    }

    /// <summary>Finds a descendant by names with / between them.</summary>
    public SceneObject? Find(string path)
    {
        var found = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(part);
            SceneObject? next = null;
            for (var i = 0; i < found.Children.Count && next is null; i++)
                if (name.SequenceEqual(found.Children[i].Name))
                    next = found.Children[i];
            if (next is null)
                return null;
            found = next;
        }

        return found;
    }

    /// <summary>Is this object the other one or somewhere below it?</summary>
    public bool IsWithin(SceneObject other)
    {
        for (var o = this; o is not null; o = o.Parent)
            if (o == other)
                return true;
        return false;
    }

    /// <summary>Writes the flag through the tree, as far as the objects' own flags let it.</summary>
    internal void MarkActive(bool active)
    {
        if (ActiveInHierarchy == active)
            return;
        ActiveInHierarchy = active;
        for (var i = 0; i < Children.Count; i++)
            if (!active || Children[i].ShouldBeActive)
                Children[i].MarkActive(active);
    }

    internal void Leave()
    {
        var index = SiblingIndex;
        if (index >= 0)
            Siblings.RemoveAt(index);
    }

    internal void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in _components)
            component.IsDestroyed = true;
        for (var i = 0; i < Children.Count; i++)
            Children[i].MarkDestroyed();
    }

    /// <summary>Destroys everything. What the last steps make anew goes as well; what they make again and again is dropped.</summary>
    internal static void DestroyAll()
    {
        for (var round = 0; round < 10 && Roots.Count > 0; round++)
            foreach (var root in Roots)
                Objects.Destroy(root);
        foreach (var root in Roots)
            root.MarkDestroyed();
        Roots = new ChildList();
    }

    private void FollowParent()
    {
        if (ShouldBeActive == ActiveInHierarchy)
            return;
        if (ActiveInHierarchy)
            Activation.End(this);
        else
            Activation.Start(this);
    }

    private void SetLayer(int layer)
    {
        Layer = layer;
        for (var i = 0; i < Children.Count; i++)
            Children[i].SetLayer(layer);
    }

    private static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);
}
