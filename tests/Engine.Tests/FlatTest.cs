namespace Engine.Tests;

/// <summary>Starts each test with an empty canvas whose units are window pixels.</summary>
public abstract class FlatTest : EngineTest
{
    protected FlatTest() => Root = SceneObject.New("Canvas", null, o => o.Add<Canvas>());

    protected SceneObject Root { get; }

    /// <summary>A rectangle around a point that counts from the parent's middle.</summary>
    protected static Rectangle Box(SceneObject parent, string name, float width, float height, Action<SceneObject>? build = null) =>
        SceneObject.New(name, parent, o =>
        {
            o.Rect!.SizeDelta = new Vector2(width, height);
            build?.Invoke(o);
        }).Rect!;

    protected static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"expected {expected}, found {actual}");
}

/// <summary>Counts its size notices.</summary>
public sealed class SizeCounter : Component
{
    public int Count;

    protected override void RectangleChanged() => Count++;
}
