namespace ContentBuilder;

/// <summary>
/// Draws the carved pieces side by side, to look at: from near, or as the board's camera sees them from its greatest height.
/// </summary>
public static class PiecesCommand
{
    /// <summary>Pixels for a unit of the board when the camera is 28 units high and the window 1080 pixels.</summary>
    private const float FromAbove = 53;

    private const float Scale = 1.3f, Lean = 0.22f;

    public static int Run(Arguments arguments)
    {
        var file = arguments.Word(0, "The file");
        var only = arguments.Text("--only")?.Split(',');
        var isNear = arguments.Has("--near");

        var pieces = HeroFigures.All.Concat(HeroFigures.Sidekicks).Where(piece => only is null || only.Contains(piece.Name)).ToArray();
        var pictures = pieces.Select(piece => (piece.Name, Draw(piece, isNear))).ToArray();
        ContactSheet.Save(file, pictures, isNear ? 5 : 9, isNear ? 960 : 200);
        Console.WriteLine($"pieces {pictures.Length}");
        return ExitCode.Ok;
    }

    private static SKBitmap Draw(HeroDesign piece, bool isNear)
    {
        var isHero = HeroFigures.All.Contains(piece);
        var size = isHero ? Scale : 0.92f;
        var body = isNear ? HeroPainter.GetMesh(piece) : Mesher.Build(HeroFigures.Carve(piece), 0.026f);
        List<PlacedMesh> parts = [new(body, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationX(isNear ? 0 : Lean))];
        if (isHero)
            parts.Add(new(Mesher.Build(HeroGrounds.Carve(piece.Name), 0.02f, ground: 0), Matrix4x4.CreateScale(1.12f)));
        return MeshPainter.Paint(parts, isNear ? 18 : 60, isNear ? 240 : FromAbove).Picture;
    }
}
