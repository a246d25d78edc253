/*
 * Collects world and canvases, then draws them whole into the window's target if it has one, or
 * else only where they changed. Two maps last from frame to frame: one for the world alone, one
 * that starts from it and adds the canvases. A smooth world goes through a picture of its own,
 * which is copied under the canvases. Whoever draws past the maps must make them forget, or the
 * next frame is compared with the wrong one.
 */
using Engine.Platform;

namespace Engine;

/// <summary>
/// Draws the frame: the world, then the canvases over it. Both are collected anew each time, but only the parts of the window in which
/// something differs from the last frame are drawn.
/// </summary>
internal sealed class DrawingPart : IFramePhase
{
    private readonly WorldLayer _world = new();
    private readonly CanvasLayer _canvases = new();
    private readonly ChangeMap _worldMap = new(areApart: true), _map = new();
    private readonly PictureComparison _comparison = new();
    private Drawer? _drawer;
    private Color _background;
    private bool _isSmooth;

    public void Run(Phase phase)
    {
        if (GameWindow.Current is not { } window)
            return;
        var drawer = _drawer ??= new Drawer(window);
        try
        {
            Collect(drawer);
            if (window.Target is null)
            {
                DrawChanges(drawer, window);
            }
            else
            {
                DrawEverything(drawer);
                ForgetLastFrame(); // the canvases had another size for it
            }
        }
        catch
        {
            // A frame that broke off may be noted in the maps but not drawn; comparing with it
            // would leave old pixels standing.
            ForgetLastFrame();
            throw;
        }
        finally
        {
            drawer.End();
        }

        GlyphSheets.Tidy();
    }

    private void Collect(Drawer drawer)
    {
        // A covered main camera counts as none: the world stays empty, the background black and
        // smoothing off.
        var camera = Camera.Main is { IsCovered: false } seeing ? seeing : null;
        if (camera is not null)
            drawer.Views.PaintDue(camera, World.Light);
        var isFine = App.Quality == Quality.High;
        drawer.Meshes.LightsPixels = isFine;
        // Must come before the main camera's turn: both fill the same _world, and the window needs
        // the main camera's content in it.
        DrawTargets(drawer);

        _isSmooth = isFine && camera is not null;
        _background = camera?.Background ?? Color.Black;
        if (camera is not null)
            _world.Collect(camera);
        else
            _world.CollectNothing();
        _canvases.Collect();
    }

    // Small and rare, so they are drawn whole in every frame.
    private void DrawTargets(Drawer drawer)
    {
        for (var i = 0; i < Camera.All.Count; i++)
        {
            if (Camera.All[i] is not { Target: { } target, IsCovered: false } camera)
                continue;
            drawer.BeginTarget(target, camera.Background);
            _world.Collect(camera);
            _world.Draw(drawer, new Box(0, 0, target.Width, target.Height));
        }
    }

    private void DrawChanges(Drawer drawer, GameWindow window)
    {
        if (window.HasLostPicture || Screen.Redraw == Redraw.Everything)
            ForgetLastFrame();

        var ground = Fingerprint.MixAll(_world.Ground, _background);
        // Ground, background and smoothing change pixels without any object changing, so they go
        // into the map's starting fingerprint.
        _worldMap.Begin(Screen.Width, Screen.Height, Fingerprint.Mix(ground, _isSmooth ? 1u : 0));
        _world.Note(_worldMap);
        // Begins only after the world is noted. A change in a canvas alone then shows up in this
        // map but not in the world's, and the smooth world need not be drawn again.
        _map.Begin(_worldMap);
        _canvases.Note(_map);

        var parts = _map.FindChanges();
        Draw(drawer, _worldMap.FindChanges(), parts);
        if (parts.Length > 0 || Screen.IsPictureWanted)
            drawer.Show();
        if (Screen.Redraw != Redraw.Compared)
            return;
        // Takes the picture made of changed parts before the whole drawing replaces it, then
        // compares the two.
        _comparison.Take(window);
        DrawEverything(drawer);
        _comparison.Compare(window);
    }

    private void DrawEverything(Drawer drawer)
    {
        var all = new Box(0, 0, Screen.Width, Screen.Height);
        Draw(drawer, [all], [all]);
        drawer.Show();
    }

    private void Draw(Drawer drawer, ReadOnlySpan<Box> worldParts, ReadOnlySpan<Box> parts)
    {
        if (_isSmooth && worldParts.Length > 0)
        {
            drawer.BeginSmoothWorld();
            foreach (var part in worldParts)
            {
                // Draws beyond the part by the smoothing's edge, while only the part itself is
                // kept.
                var wider = Drawer.WithSmoothEdge(part);
                drawer.BeginPart(wider, _background);
                _world.Draw(drawer, wider);
            }

            drawer.KeepSmoothWorld(worldParts);
        }

        if (parts.Length == 0)
            return;
        drawer.BeginWindow();
        foreach (var part in parts)
        {
            drawer.BeginPart(part, _background);
            // The smooth picture also holds what earlier frames kept, so this works when no part
            // of the world was drawn now.
            if (_isSmooth)
                drawer.CopySmoothWorld(part);
            else
                _world.Draw(drawer, part);
            _canvases.Draw(drawer, part);
        }
    }

    private void ForgetLastFrame()
    {
        _worldMap.Forget();
        _map.Forget();
    }
}
