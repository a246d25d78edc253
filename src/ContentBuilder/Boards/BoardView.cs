namespace ContentBuilder;

/// <summary>A board as the game shows it, with everything that stands on it, seen from the usual height.</summary>
public static class BoardView
{
    public const float Tilt = 60;

    /// <param name="map">The finished map.</param>
    /// <param name="height">Left out, it is as the eye sees it. A larger one unrolls the map while things still stand on it.</param>
    public static SKBitmap Paint(SKBitmap map, IReadOnlyList<PlacedMesh> meshes, int width, int? height = null)
    {
        var pixelsPerUnit = width / MapPlan.Width;
        var picture = Pixels.NewPicture(width, height ?? (int)(MapPlan.Height * MathF.Sin(Tilt * MathF.PI / 180) * pixelsPerUnit));
        var pixelsDown = picture.Height / MapPlan.Height;
        using var canvas = new SKCanvas(picture);
        using (var ground = map.Scaled(width, picture.Height))
            canvas.DrawBitmap(ground, 0, 0);

        var sprites = new (SKBitmap Picture, Vector2 Corner)[meshes.Count];
        Parallel.For(0, meshes.Count, i =>
        {
            var world = meshes[i].World;
            var foot = world.Translation;
            world.Translation = Vector3.Zero;
            var (sprite, pivot) = MeshPainter.Paint([meshes[i] with { World = world }], Tilt, pixelsPerUnit);
            sprites[i] = (sprite, new(
                (foot.X + MapPlan.Width / 2) * pixelsPerUnit - pivot.X * sprite.Width,
                (MapPlan.Height / 2 - foot.Z) * pixelsDown - (1 - pivot.Y) * sprite.Height));
        });

        // What is farther away is drawn first.
        foreach (var i in Enumerable.Range(0, meshes.Count).OrderByDescending(i => meshes[i].World.Translation.Z))
        {
            canvas.DrawBitmap(sprites[i].Picture, sprites[i].Corner.X, sprites[i].Corner.Y);
            sprites[i].Picture.Dispose();
        }

        return picture;
    }
}
