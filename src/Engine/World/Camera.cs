namespace Engine;

/// <summary>Looks into the world. The first one that is on and has no target shows it in the window.</summary>
public class Camera : Component, ICopyState
{
    private static readonly List<Camera> Shown = [];

    private float? _aspect;

    public bool Orthographic { get; set; }

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Half of the height that an orthographic camera sees.</summary>
    public float OrthographicSize { get; set; } = 5;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 200;

    /// <summary>Where nothing is drawn.</summary>
    public Color Background { get; set; } = Color.Hex("0B1620");

    /// <summary>Something opaque fills the screen, so the world need not be drawn.</summary>
    public bool IsCovered { get; set; }

    /// <summary>It draws the world into this texture, made by <see cref="Texture.Painted"/>, and not into the window.</summary>
    public Texture? Target { get; set; }

    /// <summary>That of its pixels, until another one is set.</summary>
    public float Aspect { get => _aspect ?? PixelWidth / (float)Math.Max(1, PixelHeight); set => _aspect = value; }
    public int PixelWidth => Target?.Width ?? Screen.Width;
    public int PixelHeight => Target?.Height ?? Screen.Height;

    internal static Camera? Main => Shown.Find(static camera => camera.Target is null);
    internal static IReadOnlyList<Camera> All => Shown;

    /// <summary>From the present placement, whatever its scale.</summary>
    internal Matrix4x4 View
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Place.Rotation);
            place.Translation = Place.Position;
            return Matrix4x4.Invert(place, out var view) ? view : Matrix4x4.Identity;
        }
    }

    internal Matrix4x4 Projection => Orthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Math.Clamp(FieldOfView, 1, 179) * MathF.PI / 180, Aspect, Near, Far);

    /// <summary>x, y in window pixels, z the depth in front of the camera; negative behind it.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var seen = Vector3.Transform(world, View);
        var half = HalfHeightAt(seen.Z);
        var pixels = half == 0 ? 0 : PixelHeight / 2f / half;
        return new Vector3(PixelWidth / 2f + seen.X * pixels, PixelHeight / 2f + seen.Y * pixels, seen.Z);
    }

    public Vector3 ToWorld(Vector3 screenAndDepth)
    {
        var unit = HalfHeightAt(screenAndDepth.Z) / (PixelHeight / 2f);
        var seen = new Vector3((screenAndDepth.X - PixelWidth / 2f) * unit, (screenAndDepth.Y - PixelHeight / 2f) * unit, screenAndDepth.Z);
        return Place.Position + Vector3.Transform(seen, Place.Rotation);
    }

    public Ray ToRay(Vector2 screen)
    {
        var from = Orthographic ? ToWorld(new Vector3(screen, 0)) : Place.Position;
        return new Ray(from, Vector3.Normalize(ToWorld(new Vector3(screen, 1)) - from));
    }

    internal static void Reset() => Shown.Clear();

    internal override void SwitchedOn() => Shown.Add(this);

    internal override void SwitchedOff() => Shown.Remove(this);

    private float HalfHeightAt(float depth) => Orthographic ? OrthographicSize : depth * MathF.Tan(FieldOfView * MathF.PI / 360);

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (Camera)copy;
        c.Orthographic = Orthographic;
        c.FieldOfView = FieldOfView;
        c.OrthographicSize = OrthographicSize;
        c.Near = Near;
        c.Far = Far;
        c.Background = Background;
        c.IsCovered = IsCovered;
        c.Target = Target;
        c._aspect = _aspect;
    }
}

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;
}
