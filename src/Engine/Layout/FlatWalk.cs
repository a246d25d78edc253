/*
 * Paints a canvas tree and finds the graphics under a point. Both walks go depth first from the
 * canvas's object, so what comes later lies on top, and both stop at a nested canvas with its own
 * order, which Canvas.InOrder lists for a walk of its own. Painting hands a State down by value
 * and sets the shared FlatPainter before each call; hit testing carries only whether the masks
 * above let the point through.
 */
using Engine.Platform;

namespace Engine;

/// <summary>
/// Walks the rectangles of a canvas in drawing order, parents before children, with what masks and groups above make of them.
/// </summary>
internal static class FlatWalk
{
    /// <summary>
    /// Each level changes its own copy, so a mask or group affects what is below it and not its
    /// siblings.
    /// </summary>
    private readonly record struct State(Box Clip, int Stencil, float Alpha, WipeMask? Wipe);

    private const float Invisible = 1 / 512f;

    public static void Paint(Canvas canvas, FlatPainter painter)
    {
        painter.Factor = canvas.Factor;
        var all = canvas.PixelBox;
        // Clip starts as the whole window and stencil at 0, so masks above a separately walked
        // canvas do not cut it.
        Paint(canvas.Object, painter, new State(all, 0, AlphaAbove(canvas.Object), null), all, canvas);
    }

    /// <summary>Graphics under a point, lowest first.</summary>
    public static void Hits(Canvas canvas, Vector2 point, List<UiHit> into)
    {
        if (IsReached(canvas.Object))
            Hits(canvas.Object, canvas, point, true, into);
    }

    /// <summary>The upright box around a turned one.</summary>
    public static Box Around(in FlatMatrix place, Box local)
    {
        Vector2 a = place.To(local.X, local.Y), b = place.To(local.Right, local.Top);
        // Corners a and b suffice only when upright. A unit square turned by 45 degrees has them
        // at (0, 0) and (0, 1.41): without the other two, the box would have no width.
        if (!place.IsUpright)
        {
            Vector2 c = place.To(local.X, local.Top), d = place.To(local.Right, local.Y);
            (a, b) = (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
        }

        return Box.Between(a.X, a.Y, b.X, b.Y);
    }

    private static void Paint(SceneObject o, FlatPainter painter, in State above, in Box window, Canvas canvas)
    {
        if (o.Rect is not { } rect || rect.Flat.IsHidden)
            return;
        ref var flat = ref rect.Flat;
        // The walk of such a canvas starts at its own object, which the second test lets through.
        if (flat.Canvas is { OwnOrder: true } own && own != canvas)
            return; // is walked separately
        var state = above;
        if (flat.Opacity is { } opacity)
            state = state with { Alpha = state.Alpha * Math.Clamp(opacity.Alpha, 0, 1) };
        // Opacity below can only lower alpha further, so the whole subtree is skipped.
        if (state.Alpha < Invisible)
            return;
        // A shape mask that hides its graphic still stamps with it below.
        if (flat.Graphic is not null && flat.ShapeMask is not { ShowGraphic: false })
            PaintHere(rect, painter, state, window);
        if (flat.Particles is { } particles)
            PaintParticles(rect, particles, painter, state);
        // Masks are applied after the object's own graphics and particles, so they cut only the
        // children.
        if (flat.RectMask is { } mask)
            state = state with { Clip = state.Clip.Intersect(mask.Opening) };
        // Replaces a wipe from above: only the nearest one counts.
        if (flat.WipeMask is { } wipe)
            state = state with { Wipe = wipe };
        if (o.Children.Count == 0)
            return;
        var shape = flat.ShapeMask;
        if (shape is not null)
        {
            // The state is raised before the stamp, so an outermost mask stamps with 1 and one
            // nested in it with 2.
            state = state with
            {
                Clip = state.Clip.Intersect(Around(new FlatMatrix(rect.LocalToWorld), rect.Local)),
                Stencil = state.Stencil + 1
            };
            Stamp(rect, painter, state, StencilWork.Raise);
        }

        var children = o.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].ActiveInHierarchy)
                Paint(children[i], painter, state, window, canvas);
        }

        // Uses the same state as the first stamp and takes it back, so that later siblings meet
        // the old stencil.
        if (shape is not null)
            Stamp(rect, painter, state, StencilWork.Lower);
    }

    private static void PaintHere(Rectangle rect, FlatPainter painter, in State state, in Box window)
    {
        var place = new FlatMatrix(rect.LocalToWorld);
        painter.Place = place;
        painter.Alpha = state.Alpha;
        for (var graphic = rect.Flat.Graphic; graphic is not null; graphic = graphic.NextHere)
        {
            graphic.NotePlace(place);
            // Closes the run before graphic, clip, stencil and wipe change.
            painter.EndRun();
            // images mirror their pictures
            painter.Place = graphic.Mirror == Mirror.None || graphic is Image ? place : Mirrored(rect, graphic.Mirror);
            painter.Graphic = graphic;
            painter.Clip = graphic.Maskable ? state.Clip : window;
            painter.Stencil = graphic.Maskable ? state.Stencil : 0;
            painter.Wipe = graphic.Maskable ? state.Wipe : null;
            // Effects are painted before the graphic, so their copies lie beneath it.
            for (var effect = rect.Flat.Effect; effect is not null; effect = effect.NextHere)
            {
                painter.Single = effect.Color;
                painter.Alpha = DensityOf(effect, state.Alpha);
                foreach (var direction in effect.Directions)
                {
                    // Factor turns canvas units into pixels: a distance of 2 at factor 1.5 shifts
                    // by 3.
                    painter.Shift = effect.Distance * direction * painter.Factor;
                    Call(graphic, painter);
                }

                painter.Single = null;
                painter.Shift = default;
                painter.Alpha = state.Alpha;
            }

            Call(graphic, painter);
        }
    }

    /// <summary>
    /// The copies lie over each other. What fades would look darker and darker if each of them were as dense as the graphic itself.
    /// </summary>
    private static float DensityOf(GraphicEffect effect, float alpha) =>
        alpha >= 1 ? 1 : 1 - MathF.Pow(1 - alpha * alpha, 1f / effect.Directions.Length);

    private static FlatMatrix Mirrored(Rectangle rect, Mirror mirror)
    {
        // The flip comes first, in the rectangle's own space and about its centre: with the centre
        // at 50, x = 10 lands on 90.
        var centre = new Vector3(rect.Local.Centre, 0);
        return new FlatMatrix(
            Matrix4x4.CreateScale(mirror.FlipsX ? -1 : 1, mirror.FlipsY ? -1 : 1, 1, centre) * rect.LocalToWorld);
    }

    private static void PaintParticles(Rectangle rect, Particles particles, FlatPainter painter, in State state)
    {
        painter.EndRun();
        painter.Place = new FlatMatrix(rect.LocalToWorld);
        painter.Graphic = null;
        painter.Alpha = state.Alpha;
        painter.Clip = state.Clip;
        painter.Stencil = state.Stencil;
        painter.Wipe = state.Wipe;
        particles.Paint(painter);
    }

    private static void Stamp(Rectangle rect, FlatPainter painter, in State state, StencilWork work)
    {
        painter.EndRun();
        painter.Place = new FlatMatrix(rect.LocalToWorld);
        // Full density and one colour keep the groups' fading out of the stencil.
        painter.Alpha = 1;
        painter.Clip = state.Clip;
        painter.Wipe = null;
        painter.Work = work;
        painter.Stencil = state.Stencil;
        painter.Graphic = rect.Flat.Graphic;
        painter.Single = Color.White;
        if (painter.Graphic is { } graphic)
            Call(graphic, painter);
        else
            painter.Box(null, default, rect.Local);
        painter.EndRun();
        painter.Single = null;
        painter.Work = StencilWork.Test;
    }

    private static void Call(Graphic graphic, FlatPainter painter)
    {
        try { graphic.Paint(painter); }
        catch (Exception e) { EngineHost.Report(e, graphic); }
    }

    private static void Hits(SceneObject o, Canvas canvas, Vector2 point, bool masksLet, List<UiHit> into)
    {
        if (o.Rect is not { } rect || rect.Flat.IsHidden)
            return;
        ref var flat = ref rect.Flat;
        // A group that lets the pointer through takes its whole subtree out, even if a group below
        // blocks.
        if (flat.Opacity is { BlocksPointer: false } || flat.Canvas is { OwnOrder: true } own && own != canvas)
            return;
        for (var graphic = flat.Graphic; graphic is not null; graphic = graphic.NextHere)
        {
            // Graphics that are not maskable can be hit outside the masks, just as they are
            // painted there.
            if (graphic.CatchesPointer && (masksLet || !graphic.Maskable) && graphic.HitTest(point))
                into.Add(new UiHit(graphic, canvas));
        }

        if (flat.RectMask is { } mask)
            masksLet &= mask.Opening.Contains(point);
        // Tests the rectangle, not the shape that is painted into the stencil.
        if (flat.ShapeMask is not null)
            masksLet &= rect.ContainsWorld(point);
        var children = o.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].ActiveInHierarchy)
                Hits(children[i], canvas, point, masksLet, into);
        }
    }

    // A canvas with an order of its own is cut off from the walk, but not from the groups and canvases above it.
    private static float AlphaAbove(SceneObject o)
    {
        var alpha = 1f;
        // Starts at the parent because Paint applies the object's own group. Two groups of 0.5
        // above give 0.25; a hidden canvas gives 0, which ends the paint at once.
        for (var parent = o.Parent; parent is not null; parent = parent.Parent)
        {
            if (parent.Rect is { } rect)
                alpha *= rect.Flat.IsHidden ? 0 : Math.Clamp(rect.Flat.Opacity?.Alpha ?? 1, 0, 1);
        }

        return alpha;
    }

    private static bool IsReached(SceneObject o)
    {
        for (var parent = o.Parent; parent is not null; parent = parent.Parent)
        {
            // A parent without a group does not match, so it lets the walk go on.
            if (parent.Rect is { Flat: { Opacity.BlocksPointer: false } or { IsHidden: true } })
                return false;
        }

        return true;
    }
}
