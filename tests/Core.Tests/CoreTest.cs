namespace Core.Tests;

/// <summary>Starts the engine anew for each test. A fault that no test expects fails the test.</summary>
public abstract class CoreTest : IDisposable
{
    protected static readonly Vector2 Middle = new(960, 540);

    protected CoreTest()
    {
        EngineHost.StartHeadless();
        EventSystem.Exists = true; // although no scene is loaded
        OrvaneInputManager.CreateInputManagerSingletonIfNotExist();
        Hand.MoveTo(Middle);
        EngineHost.Step(3); // named actions are ready from the second frame on
    }

    public virtual void Dispose()
    {
        var errors = string.Join("\n", EngineHost.ErrorLines);
        EngineHost.Reset();
        GC.SuppressFinalize(this);
        Assert.Equal("", errors);
    }

    /// <summary>A button over the world, around a point that counts from the middle of the window.</summary>
    protected static Button AddButton(float x, float y, float width, float height)
    {
        Button button = null!;
        SceneObject.New("Canvas", null, canvas =>
        {
            canvas.Add<Canvas>();
            SceneObject.New("Button", canvas, o =>
            {
                (o.Rect!.AnchoredPosition, o.Rect.SizeDelta) = (new(x, y), new(width, height));
                o.Add<Image>();
                button = o.Add<Button>();
            });
        });
        return button;
    }
}
