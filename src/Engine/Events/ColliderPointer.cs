/*
 * Turns the mouse position into enter, exit, down and up notices for the components of the
 * collider's object under it. Each Step picks that object, reports a change of hover, then a
 * press, then a release, so a new object hears Enter before Down. The hovered and pressed objects
 * are remembered separately, so Up goes to the one that was pressed, even if the pointer has left
 * it.
 */
namespace Engine;

/// <summary>The left mouse button over the colliders of the world. What the user interface covers is told as well.</summary>
internal sealed class ColliderPointer(Pointer pointer)
{
    private SceneObject? _hovered, _pressed;

    internal void Step()
    {
        var hit = Input.IsMousePointing ? At(Input.Mouse) : null;
        if (hit != _hovered)
        {
            var left = _hovered;
            // Stored before anyone is told, so that a receiver that calls back in finds the new
            // state.
            _hovered = hit;
            Tell(left, Notice.Exit);
            Tell(hit, Notice.Enter);
        }
        if (TakesPress(hit))
        {
            _pressed = hit;
            Tell(hit, Notice.Down);
        }
        // Losing the window's focus releases the button without a notice of its own.
        if (_pressed is not null && !Input.Held(MouseButton.Left))
        {
            var pressed = _pressed;
            _pressed = null;
            Tell(pressed, Notice.Up);
        }
    }

    internal void Reset() => _hovered = _pressed = null;

    private bool TakesPress(SceneObject? hit)
    {
        var isPressed = Input.Down(MouseButton.Left);
        // With hits in the given pointer, its own verdict on the press counts and PressJudge isn't
        // asked.
        if (pointer.Hits.Count > 0)
            return isPressed && pointer.TakesPress;
        // Only an object not yet known is looked at, or its time would start anew with each step.
        // With a resting mouse, or the same object under its previous position, the object counts
        // as having come to the pointer.
        if (hit is not null && !PressJudge.Knows(hit))
            PressJudge.Look(hit, Input.MouseDelta == default || At(Input.Before.Mouse) == hit);
        return isPressed && PressJudge.Takes(hit);
    }

    private static SceneObject? At(Vector2 point) => World.Pick(point, out var found) ? found.Collider.Object : null;

    private enum Notice { Enter, Exit, Down, Up }

    private static void Tell(SceneObject? o, Notice notice)
    {
        if (!Objects.Exists(o) || !o.ActiveInHierarchy)
            return;
        var components = o.Components;
        // By index, since a receiver may add or remove components meanwhile.
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not IColliderPointer receiver || !components[i].IsOn)
                continue;
            // Caught for each receiver, so one that throws doesn't keep the notice from the rest.
            try
            {
                switch (notice)
                {
                    case Notice.Enter: receiver.OnColliderEnter(); break;
                    case Notice.Exit: receiver.OnColliderExit(); break;
                    case Notice.Down: receiver.OnColliderDown(); break;
                    case Notice.Up: receiver.OnColliderUp(); break;
                }
            }
            catch (Exception e)
            {
                EngineHost.Report(e, receiver);
            }
        }
    }
}
