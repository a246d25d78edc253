/*
 * Checks that swipe keys and pointer data can be polled after a single engine step.
 */
namespace Spare.Tests;

public sealed class InputHelperTests : CoreTest
{
    [Fact]
    public void Swipe_keys_and_pointers_can_be_asked_without_events()
    {
        SceneObject.New<KeyboardInputManager_Core>("Swipes");
        ScriptedInput.Press(Key.Left);
        ScriptedInput.Press(Key.S);
        ScriptedInput.Touch(2, TouchPhase.Began, new Vector2(5, 6));
        EngineHost.Step();
        var keys = KeyboardInputManager_Core.Instance!;
        // Left and S together count as swipes to the right and up.
        Assert.Equal((true, false, false, true),
            (keys.IsSwipeUpKeyDown(), keys.IsSwipeDownKeyDown(), keys.IsSwipeLeftKeyDown(), keys.IsSwipeRightKeyDown()));
        // Without an id the pointer in the middle is returned; an id without a touch gives null.
        Assert.Equal(Middle, OrvaneUIInputModule_core.GetPointerData().Position);
        Assert.Equal(new Vector2(5, 6), OrvaneUIInputModule_core.GetPointerData(2)?.Position);
        Assert.Null(OrvaneUIInputModule_core.GetPointerData(0));
    }
}
