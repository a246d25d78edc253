using Engine.Platform;

namespace Engine;

/// <summary>Paints a mesh into a texture, at double size for smooth edges, and shows that as a picture that faces the camera.</summary>
/// <remarks>From the place for which it was painted it looks exactly like the mesh, and costs next to nothing. It is painted again
/// when it is seen from another side or from much nearer; one view a frame at most. What its own object tilts and stretches in the
/// meantime is done to the picture, and <see cref="MeshView.Dissolve"/> lets the picture fall to dust.</remarks>
public class PaintedView : WorldPicture, ICopyState
{
    /// <summary>Where the picture stands in the world.</summary>
    internal readonly record struct Sheet(Vector3 Eye, Vector3 Foot, Vector3 Right, Vector3 Up, float Nearer)
    {
        public Vector3 At(float x, float y) => Vector3.Lerp(Foot + Right * x + Up * y, Eye, Nearer);
    }

    private IReadOnlyList<MeshView> _parts = [];

    /// <summary>The mesh at whose place the picture stands.</summary>
    public MeshView Source
    {
        get => _parts[0];
        set => Parts = [value];
    }

    /// <summary>All meshes in the picture, <see cref="Source"/> first.</summary>
    public IReadOnlyList<MeshView> Parts
    {
        get => _parts;
        set
        {
            Mark(false);
            _parts = value;
            Mark(IsOn);
            Repaint();
        }
    }

    /// <summary>Painted again when it is seen this much differently, in degrees.</summary>
    public float Angle { get; set; } = 4;

    /// <summary>The top falls to dust first, and comes out of it last.</summary>
    public bool DissolvesFromTop { get; set; }

    /// <summary>After a new pose, turn or paint of the source.</summary>
    public void Repaint() => PaintedAt = 0;

    /// <summary>Direction to the eye, seen from the source, when it was painted.</summary>
    internal Vector3 PaintedFrom { get; set; }

    /// <summary>Distance to the eye then; 0 = must be painted.</summary>
    internal float PaintedAt { get; set; }

    /// <summary>Left, bottom, right, top around the source's place, in the plane that faces the eye.</summary>
    internal Box Window { get; set; }
    internal Texture? Picture { get; set; }

    /// <summary>Takes back how the object was turned and stretched when it was painted.</summary>
    internal Matrix4x4 Unposed { get; set; } = Matrix4x4.Identity;
    internal Box Area { get; set; }

    internal override void SwitchedOn()
    {
        base.SwitchedOn();
        Mark(true);
    }

    internal override void SwitchedOff()
    {
        base.SwitchedOff();
        Mark(false);
    }

    internal override void Removed()
    {
        Picture?.Drawn?.Dispose();
        Picture = null;
    }

    /// <summary>How due a new painting is: from 1 on it should be made.</summary>
    internal float Change(Vector3 eye)
    {
        if (PaintedAt == 0)
            return float.MaxValue;
        var to = eye - Source.Place.Position;
        var turned = MathF.Acos(Math.Clamp(Vector3.Dot(PaintedFrom, Vector3.Normalize(to)), -1, 1)) * 180 / MathF.PI;
        var nearer = MathF.Log2(PaintedAt / to.Length());
        return Math.Max(turned / Math.Max(0.1f, Angle), Math.Max(nearer / 0.4f, -nearer));
    }

    /// <summary>The axes of the plane through the source that faces the eye.</summary>
    internal static (Vector3 Towards, Vector3 Right, Vector3 Up) Plane(Vector3 eye, Vector3 foot)
    {
        var towards = Vector3.Normalize(foot - eye);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, towards));
        return (towards, right, Vector3.Cross(towards, right));
    }

    internal override void Paint(WorldPainter painter)
    {
        if (Picture is null || Source.Dissolve >= 1 || Camera.Main is not { } camera)
            return;
        var (eye, foot) = (camera.Place.Position, Source.Place.Position);
        var (_, right, up) = Plane(eye, foot);
        // The same picture a little nearer to the eye, or the ground would cut off its feet.
        var nearer = Math.Clamp(Window.Height / 2 / Vector3.Distance(eye, foot), 0, 0.5f);
        var pose = Unposed * Pose;
        var sheet = new Sheet(eye, foot, Vector3.TransformNormal(right, pose), Vector3.TransformNormal(up, pose), nearer);
        if (Source.Dissolve > 0)
        {
            var top = Vector3.TransformNormal(DissolvesFromTop ? -Vector3.UnitY : Vector3.UnitY, Place.LocalToWorld);
            new Sawdust(this, sheet, new Vector2(Vector3.Dot(top, right), Vector3.Dot(top, up))).Paint(painter);
            return;
        }

        painter.Quad(Picture, Area, Blend.Alpha, Vertex.Pack(Color), sheet.At(Window.X, Window.Y), sheet.At(Window.X, Window.Top),
            sheet.At(Window.Right, Window.Top), sheet.At(Window.Right, Window.Y));
    }

    internal Matrix4x4 Pose => Place.LocalToWorld with { Translation = Vector3.Zero };

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (PaintedView)copy;
        CopyBaseTo(c);
        c.Angle = Angle;
        c.DissolvesFromTop = DissolvesFromTop;
        c.Parts = [.. _parts.Select(part => map.Of(part)!)];
    }

    private void Mark(bool painted)
    {
        for (var i = 0; i < _parts.Count; i++)
            _parts[i].IsPainted = painted;
    }
}
