/*
 * Checks the world in three dimensions: cameras, rays against colliders, mesh files and particles.
 * The camera tests turn points into screen positions and back, in a window of 1920 by 1080 whose
 * middle is (960, 540) and whose y counts upwards. The collider tests build objects and ask World
 * about them at once, without a frame in between. The mesh test goes through bytes in memory, and
 * the particle test is the one that steps frames, since it is about time.
 */
namespace Engine.Tests;

public sealed class WorldTests : EngineTest
{
    private static Camera Camera(Vector3 position, Vector3 angles, Action<Camera>? configure = null)
    {
        Camera camera = null!;
        SceneObject.New("Camera", null, o =>
        {
            o.Place.Position = position;
            o.Place.Angles = angles;
            camera = o.Add<Camera>(c => configure?.Invoke(c));
        });
        return camera;
    }

    /// <summary>
    /// Compares by distance, because positions that went through matrices or a file come back with
    /// small rounding errors.
    /// </summary>
    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"expected {expected}, found {actual}");

    [Fact]
    public void A_camera_finds_points_on_the_screen_and_back()
    {
        // Ten up, ten back and tilted down by 45 degrees, the camera looks straight at the origin.
        // Its distance is the root of 200, 14.142, which ToScreen gives as the third number.
        var camera = Camera(new Vector3(0, 10, -10), new Vector3(45, 0, 0));
        var origin = camera.ToScreen(Vector3.Zero);
        Near(new Vector3(960, 540, 14.142f), origin);
        Assert.True(camera.ToScreen(Vector3.UnitX).X > 960);
        Assert.True(camera.ToScreen(Vector3.UnitZ).Y > 540);

        var ray = camera.ToRay(new Vector2(960, 540));
        // Solves for the place where the ray reaches height zero. From the middle of the window
        // that has to be the origin again.
        Near(Vector3.Zero, ray.At(-ray.Origin.Y / ray.Direction.Y));

        foreach (var orthographic in new[] { false, true })
        {
            camera.Orthographic = orthographic;
            var point = new Vector3(3, -1, 4);
            Near(point, camera.ToWorld(camera.ToScreen(point)));
            var towards = camera.ToRay(new Vector2(camera.ToScreen(point).X, camera.ToScreen(point).Y));
            // The dot product is the length along the ray to the spot nearest to the point. This
            // needs a direction of length one.
            Near(point, towards.At(Vector3.Dot(point - towards.Origin, towards.Direction)));
        }
    }

    [Fact]
    public void The_drawn_picture_agrees_with_the_camera()
    {
        var camera = Camera(new Vector3(1, 8, -9), new Vector3(40, 20, 0), c => c.FieldOfView = 35);
        var point = new Vector3(2, 0.5f, 3);
        // Vectors are rows here, so the view comes first in the product. Dividing by W gives -1 to
        // 1, and adding 1 and multiplying by half the window gives pixels. Depth has to end up
        // between 0 and 1.
        var drawn = Vector4.Transform(new Vector4(point, 1), camera.View * camera.Projection);
        var screen = camera.ToScreen(point);
        Assert.Equal(screen.X, (drawn.X / drawn.W + 1) * 960, 0.05f);
        Assert.Equal(screen.Y, (drawn.Y / drawn.W + 1) * 540, 0.05f);
        Assert.InRange(drawn.Z / drawn.W, 0, 1);
    }

    /// <summary>
    /// Shape, start of the ray and expected distance, null for a miss. Scaled by 2, box and sphere
    /// reach 1 from their centre: 5 - 1 = 4. The disc is flat at height 0, and (0.9, 0.9) is 1.27
    /// from its centre, so it misses. The drum's top lies at 2, its height of 1 times the scale,
    /// which gives 3. A ray from -5 points away from it.
    /// </summary>
    public static TheoryData<string, Vector3, float?> Shots => new()
    {
        // from above straight down, at x
        { "box", new Vector3(0.9f, 5, 0), 4 },
        { "box", new Vector3(1.1f, 5, 0), null },
        { "sphere", new Vector3(0, 5, 0), 4 },
        { "sphere", new Vector3(1.1f, 5, 0), null },
        { "disc", new Vector3(0.9f, 5, 0), 5 },
        { "disc", new Vector3(0.9f, 5, 0.9f), null },
        { "drum", new Vector3(0.9f, 5, 0), 3 },
        { "drum", new Vector3(0.9f, -5, 0), null },
    };

    [Theory]
    [MemberData(nameof(Shots))]
    public void Rays_hit_simple_shapes(string shape, Vector3 from, float? distance)
    {
        SceneObject.New("Shape", null, o =>
        {
            o.Place.LocalScale = new Vector3(2); // shapes follow the scale of their object
            _ = shape switch
            {
                "box" => o.Add<BoxCollider>(),
                "sphere" => (Collider)o.Add<SphereCollider>(),
                "disc" => o.Add<DiscCollider>(),
                _ => o.Add<DiscCollider>(c => c.Height = 1),
            };
        });
        Assert.Equal(distance is not null, World.Cast(new Ray(from, -Vector3.UnitY), out var hit));
        // After a miss the distance has to be 0, not a value left over from some shape that was
        // tried.
        Assert.Equal(distance ?? 0, hit.Distance, 0.001f);
    }

    [Fact]
    public void The_nearest_shape_wins_and_overlaps_come_in_order()
    {
        Collider Ball(string name, float x)
        {
            Collider ball = null!;
            SceneObject.New(name, null, o =>
            {
                o.Place.Position = new Vector3(x, 0, 0);
                ball = o.Add<SphereCollider>();
            });
            return ball;
        }

        // Made in an order other than that of their distance, so that a result in order of
        // creation would fail.
        Collider far = Ball("Far", 6), near = Ball("Near", 2), middle = Ball("Middle", 4);
        var ray = new Ray(new Vector3(-5, 0, 0), Vector3.UnitX);
        Assert.True(World.Cast(ray, out var hit));
        Assert.Same(near, hit.Collider);

        // Room for two while three balls are in reach: the nearest two have to be kept, nearest
        // first, and the count is what was written.
        Span<Collider> found = new Collider[2];
        Assert.Equal(2, World.Overlap(Vector3.Zero, 10, found));
        Assert.Equal([near, middle], found.ToArray());

        // Two ways to take a shape out of the world, through its object and through the collider
        // alone. Both have to leave the ray free to reach the far ball.
        near.Object.SetActive(false);
        middle.Enabled = false;
        Assert.True(World.Cast(ray, out hit));
        Assert.Same(far, hit.Collider);
    }

    [Fact]
    public void A_mesh_file_keeps_its_shape_and_a_damaged_one_is_refused()
    {
        var mesh = new Mesh([new(new Vector3(-1, 0, 2), Vector3.UnitY, Color.Hex("C82C33"), new Vector2(0.25f, 3)),
            new(new Vector3(3, 1, 2), Vector3.UnitX, Color.White), new(default, -Vector3.UnitZ, Color.Black)], [2, 0, 1]);
        var file = MeshFile.Write(mesh);
        var read = MeshFile.Read(file);
        Assert.Equal(mesh.Indices, read.Indices);
        for (var i = 0; i < 3; i++)
        {
            // Positions and normals may lose a little in the file, but colours and texture
            // coordinates have to come back exactly.
            Near(mesh.Vertices[i].Position, read.Vertices[i].Position);
            Near(mesh.Vertices[i].Normal, read.Vertices[i].Normal);
            Assert.Equal((mesh.Vertices[i].Color, mesh.Vertices[i].Uv), (read.Vertices[i].Color, read.Vertices[i].Uv));
        }

        Assert.Throws<InvalidDataException>(() => MeshFile.Read(file[..^3]));
        // Neither the mesh nor Write objects to index 7 with three corners. Read has to check
        // indices against the number of corners.
        var damaged = MeshFile.Write(new Mesh(mesh.Vertices, [0, 1, 7])); // an index that no corner has
        Assert.Throws<InvalidDataException>(() => MeshFile.Read(damaged));
    }

    [Fact]
    public void Particles_end_without_a_window()
    {
        Particles particles = null!;
        SceneObject.New("Puff", null, o => particles = o.Add<Particles>(p =>
        {
            p.Duration = 0.5f;
            p.Lifetime = 0.3f;
            p.Burst = 1000;
        }));
        Assert.True(particles.IsPlaying);
        // 31 frames are 0.52 s, just past the duration of 0.5 s: nothing new starts, but the
        // effect is still alive. It may last 0.5 + 0.3 = 0.8 s, or 48 frames, and the next 20 make
        // 51.
        EngineHost.Step(31);
        Assert.True(particles is { IsStopped: true, IsAlive: true });
        EngineHost.Step(20);
        Assert.False(particles.IsAlive);
    }
}
