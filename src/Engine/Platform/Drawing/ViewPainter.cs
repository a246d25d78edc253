/*
 * Renders the meshes of a PaintedView into a texture of its own, as seen from the camera. PaintDue
 * picks the view whose appearance has changed most and calls Paint, which measures the window that
 * the meshes fill, draws them at double size on a shared canvas and shrinks the result into the
 * view's texture. Canvases and textures come in three sizes, chosen by StepOf from the longer
 * side. Paint also records in the view where it was painted from, its window and the used area of
 * the texture.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Platform;

/// <summary>Paints meshes into textures for <see cref="PaintedView"/>: at double size, then halved.</summary>
internal sealed class ViewPainter(GraphicsDevice device, MeshDrawer meshes) : IDisposable
{
    private const int Largest = 640; // pixels: enough for a piece on a large screen

    /// <summary>One for each size: clearing a large one costs more than painting a small piece.</summary>
    private readonly RenderTarget2D?[] _canvases = new RenderTarget2D?[3];
    private readonly SpriteBatch _sprites = new(device);

    /// <summary>The one that needs it most; all that were never painted.</summary>
    public void PaintDue(Camera camera, Light light)
    {
        // Views whose change is float.MaxValue are all painted in one call; after a lesser one the
        // method returns, which spreads the cost over frames. The loop relies on Paint bringing a
        // view's change below that value.
        while (true)
        {
            PaintedView? due = null;
            var most = 1f;
            foreach (var picture in WorldPicture.Shown)
            {
                // A change under 1 is not worth painting. Views without parts are left out.
                if (picture is PaintedView { Parts.Count: > 0 } view && view.Change(camera.Place.Position) is var change && change >= most)
                    (due, most) = (view, change);
            }

            if (due is null)
                return;
            Paint(due, camera, light);
            if (most < float.MaxValue)
                return;
        }
    }

    public void Dispose()
    {
        // Only the shared canvases are freed here; the finished pictures belong to the views'
        // textures.
        foreach (var canvas in _canvases)
            canvas?.Dispose();
        _sprites.Dispose();
    }

    private void Paint(PaintedView view, Camera camera, Light light)
    {
        var source = view.Source;
        var (eye, foot) = (camera.Place.Position, source.Place.Position);
        var distance = Vector3.Distance(eye, foot);
        var (towards, right, up) = PaintedView.Plane(eye, foot);
        // The window lies in the plane at the foot of the source, in world units, with the foot's
        // line of sight at its origin.
        view.Window = Measure(view.Parts, eye, towards, right, up, distance);
        view.PaintedFrom = Vector3.Normalize(eye - foot);
        view.PaintedAt = distance;
        view.Unposed = Matrix4x4.Invert(view.Pose, out var unposed) ? unposed : Matrix4x4.Identity;

        // As large as it is on the screen.
        var pixels = camera.PixelHeight / 2f / MathF.Tan(camera.FieldOfView * MathF.PI / 360) / distance;
        // Adding 1 after cutting off the fraction keeps the edge from being lost. With 1080 pixels
        // of height, a field of view of 60 and a distance of 10, a unit is about 93.5 pixels, so a
        // window 2 wide takes 188.
        int width = Math.Clamp((int)(view.Window.Width * pixels) + 1, 1, Largest),
            height = Math.Clamp((int)(view.Window.Height * pixels) + 1, 1, Largest);

        const float near = 0.3f;
        // The projection wants its edges on the near plane, not on the window's: at a distance of
        // 6 the factor is 0.05, and an edge at 2 moves to 0.1.
        var lens = near / distance;
        // The axes stand in the columns and depth grows away from the eye, which is why the
        // projection below is left-handed.
        var look = new Matrix4x4(right.X, up.X, towards.X, 0, right.Y, up.Y, towards.Y, 0, right.Z, up.Z, towards.Z, 0,
            -Vector3.Dot(right, eye), -Vector3.Dot(up, eye), -Vector3.Dot(towards, eye), 1);
        var projection = Matrix4x4.CreatePerspectiveOffCenterLeftHanded(
            view.Window.X * lens, view.Window.Right * lens, view.Window.Y * lens, view.Window.Top * lens, near, 200);

        var canvas = CanvasFor(Math.Max(width, height));
        device.SetRenderTarget(canvas);
        // Another view may have used this canvas, so all of it is cleared.
        device.Clear(ClearOptions.Target | ClearOptions.DepthBuffer | ClearOptions.Stencil,
            Microsoft.Xna.Framework.Color.Transparent, 1, 0);
        // Must follow SetRenderTarget, which resets the viewport to the whole canvas.
        device.Viewport = new Viewport(0, 0, width * 2, height * 2);
        meshes.Begin(look, projection, light);
        for (var i = 0; i < view.Parts.Count; i++)
            meshes.Draw(view.Parts[i], view.Parts[i].Tint.A);

        var target = TargetOf(view, Math.Max(width, height));
        device.SetRenderTarget(target);
        // Opaque replaces the older picture, transparent pixels included. At exactly half size,
        // linear sampling falls between four canvas pixels and averages them.
        _sprites.Begin(SpriteSortMode.Deferred, BlendState.Opaque, SamplerState.LinearClamp);
        _sprites.Draw(canvas, new Microsoft.Xna.Framework.Rectangle(0, 0, width, height),
            new Microsoft.Xna.Framework.Rectangle(0, 0, width * 2, height * 2), Microsoft.Xna.Framework.Color.White);
        _sprites.End();
        // Half a pixel inwards: the neighbours belong to an older picture.
        view.Area = Box.Between(0.5f / target.Width, 0.5f / target.Height, (width - 0.5f) / target.Width, (height - 0.5f) / target.Height);
    }

    /// <summary>
    /// Sizes from 321 to 640 give 0, from 161 to 320 give 1, smaller ones 2.
    /// </summary>
    private static int StepOf(int size) => size > Largest / 2 ? 0 : size > Largest / 4 ? 1 : 2;

    private RenderTarget2D CanvasFor(int size)
    {
        var step = StepOf(size);
        // The sides are 1280, 640 and 320, twice those in TargetOf, so the doubled picture fits.
        return _canvases[step] ??= new RenderTarget2D(device, Largest * 2 >> step, Largest * 2 >> step, false, SurfaceFormat.Color,
            DepthFormat.Depth24Stencil8);
    }

    /// <summary>There are many, so that each has the least size that will do.</summary>
    private RenderTarget2D TargetOf(PaintedView view, int size)
    {
        var side = Largest >> StepOf(size);
        // A view that moves to another size step gives up its texture for a new one; within a step
        // it keeps it.
        if (view.Picture?.Width != side)
        {
            view.Picture?.Release();
            view.Picture = Texture.Painted(side, side);
        }

        view.Picture.NotePainting();
        if (view.Picture.Drawn is DrawnTexture { Device: RenderTarget2D target })
            return target;
        target = new RenderTarget2D(device, side, side, false, SurfaceFormat.Color, DepthFormat.None, 0,
            RenderTargetUsage.PreserveContents);
        view.Picture.Drawn = new DrawnTexture(target);
        return target;
    }

    /// <summary>The smallest window in the plane that shows all of the meshes.</summary>
    private static Box Measure(IReadOnlyList<MeshView> parts, Vector3 eye, Vector3 towards, Vector3 right, Vector3 up, float distance)
    {
        // Reversed limits, so that the first vertex sets both. If they are still reversed after
        // the loop, there was no vertex.
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        var contour = 0f;
        for (var i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            if (part.Mesh is not { } mesh)
                continue;
            var place = part.Place.LocalToWorld;
            contour = Math.Max(contour, part.ContourWidth);
            foreach (var vertex in mesh.Vertices)
            {
                var seen = Vector3.Transform(vertex.Position, place) - eye;
                // Moves the vertex along its line of sight into the plane: at a distance of 10,
                // one 20 deep and 3 aside lands at 1.5. The lower limit avoids dividing by zero or
                // a negative depth for vertices beside or behind the eye.
                var scale = distance / Math.Max(0.01f, Vector3.Dot(seen, towards));
                var point = new Vector2(Vector3.Dot(seen, right), Vector3.Dot(seen, up)) * scale;
                (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
            }
        }

        if (low.X > high.X)
            return default;
        // Contours reach beyond the vertices, so the widest one enlarges the margin.
        var margin = new Vector2(0.02f + contour * 1.5f);
        (low, high) = (low - margin, high + margin);
        return Box.Between(low.X, low.Y, high.X, high.Y);
    }
}
