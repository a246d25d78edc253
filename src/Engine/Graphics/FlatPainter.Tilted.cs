using Engine.Platform;

namespace Engine;

/// <summary>The sides of a box, clockwise from the left.</summary>
[Flags]
public enum Edges { None = 0, Left = 1, Top = 2, Right = 4, Bottom = 8, All = Left | Top | Right | Bottom }

// A tilted edge would show steps, so it gets a seam of one pixel that fades out.
public sealed partial class FlatPainter
{
    private void Tilted(Texture? texture, Box area, Box local, uint color, Edges outer)
    {
        var place = Place;
        var origin = place.To(0, 0);
        Vector2 right = place.To(1, 0) - origin, up = place.To(0, 1) - origin;
        var pixels = new Vector2(right.Length(), up.Length());
        if (pixels.X * pixels.Y == 0)
            return;

        // Half of the seam lies inside, so that the picture keeps its size; a line thinner than a pixel gets paler instead.
        var inset = Vector2.Min(new Vector2(0.5f) / pixels, local.Size / 2);
        var inner = Engine.Box.Between(local.X + Share(Edges.Left) * inset.X, local.Y + Share(Edges.Bottom) * inset.Y,
            local.Right - Share(Edges.Right) * inset.X, local.Top - Share(Edges.Top) * inset.Y);
        var thickness = Math.Min(local.Width * pixels.X, local.Height * pixels.Y);
        if (outer == Edges.All && thickness < 1)
            color = Vertex.Multiply(color, Vertex.Pack(Color.White, thickness));

        ReadOnlySpan<Vector2> at =
            [place.To(inner.X, inner.Y), place.To(inner.X, inner.Top), place.To(inner.Right, inner.Top), place.To(inner.Right, inner.Y)];
        ReadOnlySpan<Vector2> uv = [new(area.X, area.Top), new(area.X, area.Y), new(area.Right, area.Y), new(area.Right, area.Top)];
        ReadOnlySpan<Vector2> away = [-right / pixels.X, up / pixels.Y, right / pixels.X, -up / pixels.Y];
        Add(texture, Blend.Alpha, color, at[0], at[1], at[2], at[3], uv[0], uv[1], uv[2], uv[3]);
        for (var side = 0; side < 4; side++)
        {
            var next = (side + 1) % 4;
            if (Share((Edges)(1 << side)) > 0)
            {
                Add(texture, Blend.Alpha, color, at[side], at[next], at[next] + away[side], at[side] + away[side],
                    uv[side], uv[next], uv[next], uv[side], fades: true);
            }
        }

        float Share(Edges edge) => (outer & edge) != 0 ? 1 : 0;
    }
}
