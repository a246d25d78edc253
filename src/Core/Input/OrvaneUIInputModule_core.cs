namespace Core;

/// <summary>What the pointers are doing, for those that get no events.</summary>
public static class OrvaneUIInputModule_core
{
    /// <summary>Where the mouse is.</summary>
    public static Vector2 GetPointerData() => Input.Mouse;

    /// <summary>Where a finger is; none while it is not on the screen.</summary>
    public static Vector2? GetPointerData(int id) =>
        Input.Touches.Where(touch => touch.Finger == id).Select(touch => (Vector2?)touch.Position).FirstOrDefault();
}
