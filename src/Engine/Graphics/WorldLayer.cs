/*
 * Gathers what a camera sees, tells a change map where it lies and how it looks, and draws it part
 * by part. Collect fills the mesh list and the painter's quads; Note and Draw then read both,
 * together with the view and projection stored there, so one of the collecting methods has to run
 * before them in a frame. Meshes are drawn first, then the quads of pictures and particles.
 */
using Engine.Platform;

namespace Engine;

/// <summary>The world as a camera sees it in this frame: meshes, flat pictures from far to near, particles.</summary>
internal sealed class WorldLayer
{
    /// <summary>
    /// Light and Place are worked out once in CollectMeshes, so Note and Draw agree on them; the
    /// rest is read from View each time.
    /// </summary>
    private readonly record struct SeenMesh(MeshView View, float Light, Box Place);

    /// <summary>All that decides how a mesh looks, but its texture. No gaps between the values, or they would count as well.</summary>
    private readonly record struct MeshLook(Matrix4x4 Place, Color Tint, Color Contour, Vector2 TextureOffset, Vector2 TextureScale,
        float ContourWidth, float Opacity, float Light, int Lit, int Mesh);

    private readonly WorldPainter _painter = new();
    private readonly List<WorldPicture> _pictures = [];
    private readonly List<SeenMesh> _meshes = [];
    private Matrix4x4 _view, _projection;

    public void Collect(Camera camera)
    {
        (_view, _projection) = (camera.View, camera.Projection);
        _meshes.Clear();
        CollectMeshes(camera, shiningThrough: false);
        CollectMeshes(camera, shiningThrough: true); // last, or they would hide what lies behind them

        _painter.Begin(camera);
        PaintPictures();
        PaintParticles(camera.Place.Rotation);
        _painter.End();
        _painter.Quads.NoteTextures();
    }

    /// <summary>Without a camera that sees it, the world is empty.</summary>
    public void CollectNothing()
    {
        _meshes.Clear();
        _painter.Quads.Clear();
    }

    public void Note(ChangeMap map)
    {
        foreach (var (view, light, place) in _meshes)
        {
            TexturesInUse.Note(view.Texture);
            // Lit becomes an int because a bool would leave padding bytes. Mesh cannot be null
            // here, as CollectMeshes passes over views without one.
            var look = new MeshLook(view.Place.LocalToWorld, view.Tint, view.Contour, view.TextureOffset, view.TextureScale,
                view.ContourWidth, view.Opacity, light, view.Lit ? 1 : 0, view.Mesh!.Number);
            map.Note(place, Fingerprint.MixAll(view.Texture?.Look ?? 0, look));
        }

        _painter.Quads.Note(map);
    }

    /// <summary>What decides the look of everything in the world at once.</summary>
    public ulong Ground => Fingerprint.MixAll(Fingerprint.MixAll(World.Light.Look, _view), _projection);

    public void Draw(Drawer drawer, in Box part)
    {
        var hasMeshes = false;
        foreach (var (view, light, place) in _meshes)
        {
            if (!QuadList.Touches(place, part))
                continue;
            // Begin waits for the first mesh that touches the part, so a part without meshes never
            // starts the mesh drawer, and InWorld is told so.
            if (!hasMeshes)
                drawer.Meshes.Begin(_view, _projection, World.Light);
            hasMeshes = true;
            drawer.Meshes.Draw(view, view.Opacity, light);
        }

        _painter.Quads.Choose(part);
        drawer.InWorld(_painter.Quads, _view, _projection, hasMeshes);
    }

    private void CollectMeshes(Camera camera, bool shiningThrough)
    {
        var toScreen = _view * _projection;
        foreach (var view in MeshView.Shown)
        {
            // The comparison with 1 is made before the !=. An opacity of 0.5 is skipped in the
            // first pass (true != false) and kept in the second; 1 is the reverse, and 0 is in
            // neither.
            if (view.IsPainted || view.Mesh is not { Indices.Length: > 0 } mesh || view.Opacity <= 0
                || view.Opacity < 1 != shiningThrough)
                continue;
            var place = PlaceOf(mesh, view.ContourWidth, view.Place.LocalToWorld * toScreen, camera.PixelWidth, camera.PixelHeight);
            _meshes.Add(new SeenMesh(view, World.Light.At(view.Place.Position, toScreen), place));
        }
    }

    private static Box PlaceOf(Mesh mesh, float contour, in Matrix4x4 toScreen, int width, int height)
    {
        Span<Vector4> corners = stackalloc Vector4[8];
        // The contour widens the box before the transform, so its width counts in the mesh's own
        // units and scales with the object.
        Vector3 min = mesh.Min - new Vector3(contour), max = mesh.Max + new Vector3(contour);
        for (var i = 0; i < corners.Length; i++)
        {
            // The three bits of i pick the sides: i = 5 (binary 101) gives max.X, min.Y, max.Z.
            // All eight corners are needed, since a turned box can have its outermost point at any
            // of them.
            corners[i] = Vector4.Transform(
                new Vector3((i & 1) == 0 ? min.X : max.X, (i & 2) == 0 ? min.Y : max.Y, (i & 4) == 0 ? min.Z : max.Z), toScreen);
        }

        return WorldPainter.Around(corners, width, height);
    }

    private void PaintPictures()
    {
        _pictures.Clear();
        foreach (var picture in WorldPicture.Shown)
        {
            picture.Depth = _painter.DepthOf(picture.Place.Position);
            // List.Sort does not keep the order of equals; this number does, so pictures at the
            // same depth don't swap places between frames.
            picture.Turn = _pictures.Count;
            _pictures.Add(picture);
        }

        // Order comes first, then the greater depth. Pictures with (order, depth) of (0, 5), (1,
        // 20) and (0, 9) are painted as (0, 9), (0, 5), (1, 20).
        _pictures.Sort(static (a, b) =>
            a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Depth != b.Depth ? b.Depth.CompareTo(a.Depth) : a.Turn.CompareTo(b.Turn));
        foreach (var picture in _pictures)
        {
            _painter.Shines = picture.Shines;
            try { picture.Paint(_painter); }
            catch (Exception e) { EngineHost.Report(e, picture); }
        }

        // Otherwise the particles, painted next, would start with the setting of the last picture.
        _painter.Shines = false;
    }

    private void PaintParticles(Quaternion turn)
    {
        // The camera's right and up as directions in the world, shared by all particles of the
        // frame.
        Vector3 right = Vector3.Transform(Vector3.UnitX, turn), up = Vector3.Transform(Vector3.UnitY, turn);
        foreach (var particles in Particles.Shown)
        {
            if (!particles.InUi)
                particles.Paint(_painter, right, up);
        }
    }
}
