/*
 * Gives input tests a pointer to steer and components that record what reaches them. The helpers
 * hand a change to ScriptedInput and then step one frame, so its effects can be checked when they
 * return. The listeners write into the log of Traced, where their entries mix with its own in
 * order of time.
 */
namespace Engine.Tests;

/// <summary>A canvas and a hand that works on it frame by frame. (0, 0) is the middle of the window.</summary>
public abstract class ScriptedInputTest : FlatTest
{
    protected static readonly Vector2 Middle = new(960, 540);

    protected static void Move(float x, float y)
    {
        ScriptedInput.MoveTo(Middle + new Vector2(x, y));
        EngineHost.Step();
    }

    protected static void Press(int button = 0)
    {
        ScriptedInput.Press(button);
        EngineHost.Step();
    }

    protected static void Release(int button = 0)
    {
        ScriptedInput.Release(button);
        EngineHost.Step();
    }

    /// <summary>
    /// Takes three frames, one each for moving, pressing and releasing. The pointer stays where it
    /// clicked.
    /// </summary>
    protected static void Click(float x, float y, int button = 0)
    {
        Move(x, y);
        Press(button);
        Release(button);
    }

    /// <summary>A place that catches the pointer, with a component on it.</summary>
    protected static T Add<T>(SceneObject parent, string name, float x, float y, float width, float height, Action<T>? configure = null)
        where T : Component, new()
    {
        T component = null!;
        Box(parent, name, width, height, o =>
        {
            // This is relative to the parent, unlike the coordinates for Move, which count from
            // the middle of the window. The two agree only for a parent that is centred there.
            o.Rect!.AnchoredPosition = new(x, y);
            o.Add<Image>();
            // Handed out through the local variable, since Box returns the rectangle and not the
            // component.
            component = o.Add(configure);
        });
        return component;
    }
}

/// <summary>Writes every pointer event into the log.</summary>
public class Listener : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    public void OnPointerEnter(PointerArgs e) => Log("enter");
    public void OnPointerExit(PointerArgs e) => Log("exit");
    public void OnPointerDown(PointerArgs e) => Log("down");
    public void OnPointerUp(PointerArgs e) => Log("up");
    public void OnPointerClick(PointerArgs e) => Log("click");

    protected void Log(string what) => Traced.Log.Add($"{Object.Name}.{what}");
}

/// <summary>Also takes part in drags.</summary>
public sealed class DragListener : Listener, IPotentialDrag, IBeginDrag, IDrag, IEndDrag
{
    public bool NoThreshold;

    /// <summary>
    /// Decides anew for each potential drag, so a test may change NoThreshold between two drags.
    /// </summary>
    public void OnPotentialDrag(PointerArgs e) => e.UseThreshold = !NoThreshold;
    public void OnBeginDrag(PointerArgs e) => Log("begin");
    public void OnDrag(PointerArgs e) => Log("drag");
    public void OnEndDrag(PointerArgs e) => Log("end");
}
