namespace Engine;

/// <summary>Looks into the world.</summary>
public class Camera : Component
{
    public bool Orthographic { get; set; }

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public float OrthographicSize { get; set; } = 5;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 200;
    public float Aspect => 1;
    public int PixelWidth => Screen.Width;
    public int PixelHeight => Screen.Height;

    /// <summary>x, y in window pixels, z the depth.</summary>
    public Vector3 ToScreen(Vector3 world) => default;
    public Vector3 ToWorld(Vector3 screenAndDepth) => default;
    public Ray ToRay(Vector2 screen) => default;

    public static float VerticalFromHorizontal(float degrees, float aspect) => degrees;
}

public readonly record struct Ray(Vector3 Origin, Vector3 Direction);
