namespace Engine;

/// <summary>Comes with selection, submit and cancel, which tell no more than that they happen.</summary>
public class SelectArgs;

/// <summary>What a pointer event tells its receivers. It may also be sent where only the selection matters.</summary>
public class PointerArgs : SelectArgs
{
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    public Vector2 Delta { get; internal set; }
    public Vector2 Scroll { get; internal set; }
    public MouseButton Button { get; internal set; }

    /// <summary>Presses in quick succession on the same place.</summary>
    public int ClickCount { get; internal set; }
    public bool Dragging { get; internal set; }

    /// <summary>A receiver of the potential drag may clear it: then the first movement begins the drag.</summary>
    public bool UseThreshold { get; set; } = true;

    public SceneObject? Hit { get; internal set; }
    public SceneObject? Pressed { get; internal set; }
    public SceneObject? Dragged { get; internal set; }

    /// <summary>The object under the pointer and all above it.</summary>
    public IReadOnlyList<SceneObject> Hovered { get; internal set; } = [];
}
