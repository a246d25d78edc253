using Engine.Platform;

namespace Engine;

/// <summary>Draws the frame: meshes, flat pictures from far to near, particles, then the canvases by their order.</summary>
internal sealed class DrawingPart : IFramePhase
{
    private readonly FlatPainter _flat = new();
    private readonly WorldPainter _world = new();
    private readonly List<WorldPicture> _pictures = [];
    private Drawer? _drawer;

    public void Run(Phase phase)
    {
        if (GameWindow.Current is not { } window)
            return;
        _drawer ??= new Drawer(window.GraphicsDevice);
        var camera = Camera.Main is { IsCovered: false } seeing ? seeing : null;
        if (camera is not null)
            _drawer.Views.PaintDue(camera, World.Light);
        var isFine = App.Quality == Quality.High;
        _drawer.Meshes.LightsPixels = isFine;
        DrawTargets(_drawer);
        _drawer.Begin(camera?.Background ?? Color.Black, isFine && camera is not null);
        if (camera is not null)
            DrawWorld(camera, _drawer);
        _drawer.EndWorld();
        DrawCanvases(_drawer);
        GlyphSheets.Tidy();
    }

    private void DrawTargets(Drawer drawer)
    {
        for (var i = 0; i < Camera.All.Count; i++)
        {
            if (Camera.All[i] is not { Target: { } target, IsCovered: false } camera)
                continue;
            drawer.BeginTarget(target, camera.Background);
            DrawWorld(camera, drawer);
            drawer.EndTarget();
        }
    }

    private void DrawWorld(Camera camera, Drawer drawer)
    {
        var (view, projection) = (camera.View, camera.Projection);
        drawer.Meshes.Begin(view, projection, World.Light);
        var hasMeshes = DrawMeshes(drawer, false, view * projection) | DrawMeshes(drawer, true, view * projection);

        _world.Begin(camera);
        _pictures.Clear();
        foreach (var picture in WorldPicture.Shown)
        {
            picture.Depth = _world.DepthOf(picture.Place.Position);
            picture.Turn = _pictures.Count;
            _pictures.Add(picture);
        }

        _pictures.Sort(static (a, b) =>
            a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Depth != b.Depth ? b.Depth.CompareTo(a.Depth) : a.Turn.CompareTo(b.Turn));
        foreach (var picture in _pictures)
        {
            _world.Shines = picture.Shines;
            try { picture.Paint(_world); }
            catch (Exception e) { EngineHost.Report(e, picture); }
        }

        _world.Shines = false;
        var turn = camera.Place.Rotation;
        Vector3 right = Vector3.Transform(Vector3.UnitX, turn), up = Vector3.Transform(Vector3.UnitY, turn);
        foreach (var particles in Particles.Shown)
        {
            if (!particles.InUi)
                particles.Paint(_world, right, up);
        }

        drawer.InWorld(_world.Corners, _world.Count, _world.Batches, view, projection, hasMeshes);
    }

    // Transparent things are drawn last, or they would hide what lies behind them.
    private static bool DrawMeshes(Drawer drawer, bool shiningThrough, in Matrix4x4 toScreen)
    {
        var any = false;
        foreach (var mesh in MeshView.Shown)
        {
            if (mesh.IsPainted || mesh.Tint.A < 1 != shiningThrough)
                continue;
            drawer.Meshes.Draw(mesh, World.Light.At(mesh.Place.Position, toScreen));
            any = true;
        }

        return any;
    }

    private void DrawCanvases(Drawer drawer)
    {
        _flat.Begin(Screen.Width, Screen.Height);
        foreach (var canvas in Canvas.InOrder())
            FlatWalk.Paint(canvas, _flat);
        _flat.End();
        drawer.Flat(_flat.Corners, _flat.Count, _flat.Batches, Screen.Width, Screen.Height);
    }
}
