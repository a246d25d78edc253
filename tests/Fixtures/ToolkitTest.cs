/*
 * Drives scenes with scripted mouse or gamepad input and steps the engine until the result can be
 * looked at. A test calls the Open with two arguments first, since it settles which device Press
 * uses from then on. With the gamepad, Press walks the focus to the target by single stick pushes
 * and then hits A; with the mouse it clicks the object directly. The route is searched anew before
 * each push, from wherever the focus has landed.
 */
using System.Numerics;
using Core;
using Engine;
using Orvane.Managers;
using Xunit;

namespace Fixtures;

/// <summary>Works the toolkit's scenes as a player would, with the mouse or with a gamepad alone.</summary>
public abstract class ToolkitTest : ClientFixture
{
    /// <summary>
    /// The order matters between equally short routes: the search tries up first and right last.
    /// </summary>
    private static readonly (NavigationDirection Direction, Vector2 Push)[] Ways =
    [
        (NavigationDirection.UP, Vector2.UnitY), (NavigationDirection.DOWN, -Vector2.UnitY),
        (NavigationDirection.LEFT, -Vector2.UnitX), (NavigationDirection.RIGHT, Vector2.UnitX),
    ];

    private bool _usesGamepad;

    protected static SelectableComponent? Focus => OrvaneInputManager.Instance.CurrentSelectedComponent;

    protected static T The<T>(string path) where T : class => SceneQuery.Find(path)!.Get<T>()!;

    protected static void Settle() => EngineHost.Step(40);

    protected static void Resize(int width, int height)
    {
        Screen.Set(width, height, ScreenMode.Windowed);
        EngineHost.Step(3);
    }

    protected static void Pad(PadButton button)
    {
        ScriptedInput.Pad(button);
        Settle();
    }

    protected static void Push(Vector2 way)
    {
        ScriptedInput.Stick(Side.Left, way, 2);
        EngineHost.Step(2);
    }

    protected void Open(string scene, bool gamepad)
    {
        Open(scene);
        _usesGamepad = gamepad;
        if (gamepad)
            ScriptedInput.Pad(PadButton.LeftStick, frames: 3);
        Settle();
    }

    protected void Press(string path)
    {
        if (_usesGamepad)
        {
            WalkTo(path);
            ScriptedInput.Pad(PadButton.A);
        }
        else
        {
            ScriptedInput.Click(SceneQuery.Find(path)!);
        }

        Settle();
    }

    /// <summary>Pushes the stick along the shortest way there.</summary>
    protected static void WalkTo(string path)
    {
        var target = The<SelectableComponent>(path);
        for (var pushes = 0; Focus != target; pushes++)
        {
            // A focus that has not arrived after sixty pushes fails the test, which would
            // otherwise loop for ever.
            Assert.True(pushes < 60, $"The focus does not get to {path}; it is on {Focus?.Object.Name}.");
            Push(FirstPush(Focus!, target));
        }
    }

    /// <summary>
    /// Searches breadth-first over the focus neighbours. Each component found is stored with the
    /// push that left the start, so the answer is read at the target without walking back.
    /// </summary>
    private static Vector2 FirstPush(SelectableComponent start, SelectableComponent target)
    {
        var first = new Dictionary<SelectableComponent, Vector2?> { [start] = null };
        for (var open = new Queue<SelectableComponent>([start]); open.TryDequeue(out var from);)
        {
            foreach (var (direction, push) in Ways.Where(way => !from.Keeps(way.Direction)))
            {
                var next = from.GetSelectableInDirection(direction) ?? from.Object.GetInParents<FocusArea>()?.NeighbourOf(from, direction);
                // The start holds null, so its neighbours store the push just tried and later ones
                // inherit it: by way of right and then down, the target holds right. TryAdd keeps
                // the first route found, which is a shortest one.
                if (next is not null && first.TryAdd(next, first[from] ?? push))
                    open.Enqueue(next);
            }
        }

        // A target that was not reached gives a push down, so WalkTo goes on until its limit
        // reports the failure.
        return first.GetValueOrDefault(target) ?? -Vector2.UnitY;
    }
}
