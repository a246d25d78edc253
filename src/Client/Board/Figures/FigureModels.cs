namespace Client;

/// <summary>A mesh in full, and with fewer corners for machines that draw a picture of it.</summary>
internal readonly record struct Carving(Mesh Near, Mesh Far);

/// <summary>The meshes of the pieces: carved figures by name, and the turned wood below them.</summary>
internal static class FigureModels
{
    private const string BasePaint = "7A4A2A", TopPaint = "A8784A";

    private static readonly Dictionary<(string, Color), Mesh> Turned = [];

    /// <summary>Old meshes belong to an old scene.</summary>
    public static void Forget() => Turned.Clear();

    /// <summary>
    /// Both meshes of a model. The one with fewer corners is named "Sinbad Far Model"; without it the full one serves twice.
    /// </summary>
    /// <param name="format">The path, with {0} for the name.</param>
    /// <param name="name">"Sinbad".</param>
    /// <param name="find">Loads a path; the name tells which one.</param>
    public static Carving? FindBoth(string format, string name, Func<string, string, Mesh?> find)
    {
        if (find(string.Format(format, name), name) is not { } near)
            return null;
        var far = string.Format(format, name + " Far");
        return new Carving(near, new ContentFolder(App.ContentFolder).Exists(far.Replace("/Monocolor/", "/Basic/") + ".mesh")
            ? find(far, name + " Far") ?? near
            : near);
    }

    /// <summary>A carved figure; none when there is no such model.</summary>
    /// <param name="path">"Prefabs/Models/Monocolor/..." gives the figure of the folder Basic in plain wood, to be tinted.</param>
    public static Mesh? Find(string path)
    {
        const string plain = "/Monocolor/";
        if (!path.Contains(plain))
            return Resources.Mesh(path);
        return Resources.Mesh(path.Replace(plain, "/Basic/")) is { } painted ? GetTurned(path, Color.White, () => Unpaint(painted)) : null;
    }

    /// <summary>The same with lighter paint, for small pieces, which look dark from afar.</summary>
    public static Mesh? FindBright(string path) => Find(path) is not { } mesh ? null : GetTurned(path, Color.Black, () =>
        new Mesh([.. mesh.Vertices.Select(v => v with { Color = Brighten(v.Color) })], mesh.Indices, mesh.Name));

    /// <summary>
    /// The foot of a piece with the ring of its side. The rings of foes are notched, so that they differ without color.
    /// </summary>
    public static Mesh GetBase(Color ring, bool notched) => GetTurned(notched ? "notched base" : "base", ring, () =>
    {
        var paints = new Dictionary<string, string> { ["RING"] = ToHex(ring) };
        var mesh = TurnedWood.Turn("base", paints, (Ring[])[
            new(0.01f, 0, BasePaint), new(0.94f, 0, "RING"), new(1.02f, 0.05f, "RING"), new(1.03f, 0.1f, "RING"), new(1.02f, 0.17f, "RING"),
            new(0.94f, 0.25f, "RING"), new(0.82f, 0.28f, "RING"), new(0.8f, 0.28f, TopPaint), new(0.01f, 0.28f, TopPaint)]);
        return notched ? Notch(mesh) : mesh;
    });

    /// <summary>The same with the land of a hero on top.</summary>
    public static Carving GetBase(Color ring, bool notched, FighterCharacterType hero)
    {
        var wood = GetBase(ring, notched);
        return FindBoth("Prefabs/Models/Grounds/{0} Ground", $"{hero}", (path, name) =>
            GetTurned($"base {name} {notched}", ring, () => Resources.Mesh(path) is { } ground ? Join(wood, ground) : wood))
                ?? new Carving(wood, wood);
    }

    /// <summary>The same wood under another coat of paint: three bytes of color for each corner.</summary>
    /// <returns>The mesh itself when there is no such paint, or it was made for another mesh.</returns>
    public static Mesh Repaint(Mesh mesh, string material) => GetTurned(material, Color.White, () =>
    {
        var file = material + ".paint";
        var content = new ContentFolder(App.ContentFolder);
        var paint = content.Exists(file) ? content.ReadBytes(file) : [];
        return paint.Length != mesh.Vertices.Length * 3
            ? mesh
            : new Mesh([.. mesh.Vertices.Select((v, i) =>
                v with { Color = Color.Bytes(paint[i * 3], paint[i * 3 + 1], paint[i * 3 + 2], 255) })], mesh.Indices, mesh.Name);
    });

    /// <summary>What stands in for a sidekick: a thick coin that looks up to the player.</summary>
    public static Mesh GetCoin(Color rim) => GetTurned("coin", rim, () =>
    {
        var coin = TurnedWood.Turn("coin", new Dictionary<string, string> { ["RIM"] = ToHex(rim) },
            (Ring[])[new(0.01f, -0.13f, "RIM"), new(0.6f, -0.13f, "RIM"), new(0.66f, -0.08f, "RIM"), new(0.66f, 0.08f, "RIM"),
                new(0.6f, 0.13f, "0B1620"), new(0.53f, 0.13f, "F3E4C2"), new(0.01f, 0.13f, "F3E4C2")]);
        var lean = Matrix4x4.CreateScale(1.18f) * Matrix4x4.CreateRotationX(-0.95f) * Matrix4x4.CreateTranslation(0, 0.92f, 0);
        return new Mesh([.. coin.Vertices.Select(v => v with { Position = Vector3.Transform(v.Position, lean),
            Normal = Vector3.TransformNormal(v.Normal, lean) })], coin.Indices, "coin");
    });

    private static Mesh GetTurned(string name, Color paint, Func<Mesh> turn)
    {
        if (!Turned.TryGetValue((name, paint), out var mesh))
            Turned[(name, paint)] = mesh = turn();
        return mesh;
    }

    private static Mesh Join(Mesh first, Mesh second) =>
        new([.. first.Vertices, .. second.Vertices],
            [.. first.Indices, .. second.Indices.Select(corner => corner + first.Vertices.Length)], first.Name);

    // Cream bites all around the ring.
    private static Mesh Notch(Mesh mesh) => new([.. mesh.Vertices.Select(v =>
    {
        var isRing = v.Position.Y > 0.03f && new Vector2(v.Position.X, v.Position.Z).Length() > 0.93f;
        var isBite = (int)MathF.Floor((MathF.Atan2(v.Position.Z, v.Position.X) / MathF.Tau + 1) * 36 + 0.25f) % 3 == 0;
        return isRing && isBite ? v with { Color = Theme.Cream } : v;
    })], mesh.Indices, mesh.Name);

    private static Mesh Unpaint(Mesh mesh) => new([.. mesh.Vertices.Select(v =>
    {
        var light = 0.45f + 0.55f * (v.Color.R * 0.35f + v.Color.G * 0.5f + v.Color.B * 0.15f);
        return v with { Color = new Color(light, light, light) };
    })], mesh.Indices, mesh.Name);

    private static Color Brighten(Color c) => new(MathF.Pow(c.R, 0.68f), MathF.Pow(c.G, 0.68f), MathF.Pow(c.B, 0.68f));

    private static string ToHex(Color c) => $"{(int)(c.R * 255):X2}{(int)(c.G * 255):X2}{(int)(c.B * 255):X2}";
}
