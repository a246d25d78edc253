using Core;

namespace Fixtures;

/// <summary>The framework alone, with its input hub and the pointer in the middle of the window.</summary>
public abstract class CoreTest : EngineFixture
{
    protected static readonly Vector2 Middle = new(960, 540);

    protected CoreTest()
    {
        EventSystem.Exists = true; // although no scene is loaded
        OrvaneInputManager.CreateInputManagerSingletonIfNotExist();
        ScriptedInput.MoveTo(Middle);
        EngineHost.Step(3); // named actions are ready from the second frame on
    }

    protected override void Compose() => CoreComposition.Compose();

    protected override void Reset() => CoreComposition.Reset();

    /// <summary>A button over the world, around a point that counts from the middle of the window.</summary>
    protected static Button AddButton(float x, float y, float width, float height)
    {
        Button button = null!;
        SceneObject.New("Canvas", null, canvas =>
        {
            canvas.Add<Canvas>();
            SceneObject.New("Button", canvas, o =>
            {
                o.Rect!.AnchoredPosition = new(x, y);
                o.Rect.SizeDelta = new(width, height);
                o.Add<Image>();
                button = o.Add<Button>();
            });
        });
        return button;
    }
}
