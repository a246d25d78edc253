/*
 * Cuts pieces out of two map pictures, marks spaces on them, and adds painted signs. The spaces
 * come from the board data and the ground from the JPEG of the same map, both read through the
 * output, so the maps have to be there before Build runs. AddBoards chooses what to show and where
 * the centre lies; DrawCutting turns units of the board into pixels. Save packs the results.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The atlas "Rulebook": cuttings from printed maps and small signs that explain the rules.</summary>
public static class RulebookPictures
{
    /// <summary>
    /// A cutting's height in units follows from its width: 10.5 units across show 10.5 * 300 / 560
    /// = 5.6 units down.
    /// </summary>
    private const int Width = 560, Height = 300;

    /// <summary>Pixels of a map's picture for a unit of the board.</summary>
    private const float Fine = 2048 / BoardFile.Width;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        AddBoards(atlas, output);
        AddSigns(atlas);
        atlas.Save(output, "Rulebook", 1200, AtlasWriter.PaintedSteps);
    }

    private static void AddBoards(AtlasWriter atlas, ContentOutput output)
    {
        var board = new BoardReader(output.Content).Load(MapType.Sarpedon);
        // The callbacks below capture this bitmap. They run inside atlas.Add, before it is
        // disposed; painting put off until Save would find it gone.
        using var ground = output.ReadPicture($"atlases/Maps/{MapType.Sarpedon}.jpg");

        // The line nearest to the middle joins two neighbours.
        var line = board.Lines.MinBy(line => line.ConnectionBetween.Sum(end => end.X * end.X + end.Z * end.Z))!;
        // The chosen line has the smallest sum of squared distances of its two ends from the
        // origin, so a short line is favoured too. The picture is centred halfway between them.
        var (first, second) = (line.ConnectionBetween[0], line.ConnectionBetween[1]);
        Add("rulebook_spaces_connected", (first.X + second.X) / 2, (first.Z + second.Z) / 2, 10.5f, [first, second]);

        var shared = board.Fields.Where(space => CountZones(space) > 1).MinBy(space => MathF.Abs(space.X) + MathF.Abs(space.Z))!;
        Add("rulebook_multiple_zones", shared.X, shared.Z, 8.5f, [shared]);

        // The zone with the most room of its own.
        var zone = board.Fields.Where(space => CountZones(space) == 1).GroupBy(space => space.Type).MaxBy(group => group.Count())!;
        // The zone was chosen by its unshared fields, but the bit test also brings in shared ones:
        // for zone 4, a field of type 6 is a member and one of type 2 is not.
        var members = board.Fields.Where(space => (space.Type & zone.Key) != 0).ToArray();
        Add("rulebook_zone", (members.Min(s => s.X) + members.Max(s => s.X)) / 2,
            (members.Min(s => s.Z) + members.Max(s => s.Z)) / 2, 19, members);

        atlas.Add("rulebook_zovevu_doors", Width, Height, c =>
        {
            var zovevu = new BoardReader(output.Content).Load(MapType.Zovevu);
            using var sand = output.ReadPicture($"atlases/Maps/{MapType.Zovevu}.jpg");
            var door = zovevu.Lines.First(line => line.Door is not null).ConnectionBetween;
            // No space is marked. The centre lies halfway between the door's two spaces, so a sign
            // in the middle of the picture lands on the door.
            DrawCutting(c, sand, (door[0].X + door[1].X) / 2, (door[0].Z + door[1].Z) / 2, 10, [], () =>
            {
                Icons.Draw(c, "closed-doors", new(Width / 2f, Height / 2f), 92, Line(Ink, 60));
                Icons.Draw(c, "closed-doors", new(Width / 2f, Height / 2f), 92, 0xE0A860);
            });
        });

        // A zone is one bit of the type: 6 counts as two zones, 0 as none.
        static int CountZones(SpaceAuthoring space) => System.Numerics.BitOperations.PopCount((uint)space.Type);

        void Add(string name, float x, float z, float units, IReadOnlyList<SpaceAuthoring> marked) =>
            atlas.Add(name, Width, Height, c => DrawCutting(c, ground, x, z, units, marked));
    }

    /// <param name="units">Units of the board in the width of the picture.</param>
    private static void DrawCutting(SKCanvas c, SKBitmap ground, float x, float z, float units, IReadOnlyList<SpaceAuthoring> marked,
        Action? draw = null)
    {
        var frame = new SKRect(0, 0, Width, Height);
        c.DrawPath(Plate(frame, 12), Fill(Ink));
        // Leaves a rim of 4 pixels of ink, and holds for everything drawn afterwards, the caller's
        // sign included.
        c.ClipPath(Plate(frame.Inset(4), 9), SKClipOperation.Intersect, true);
        var scale = Width / units;
        var high = Height / scale;
        // The board has its origin in the middle and z upwards, the picture its origin at the top
        // left and y downwards; so x is added and z subtracted.
        var part = SKRect.Create((x + BoardFile.Width / 2 - units / 2) * Fine, (BoardFile.Depth / 2 - z - high / 2) * Fine,
            units * Fine, high * Fine);
        c.DrawImage(SKImage.FromBitmap(ground), part, frame, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        foreach (var space in marked)
        {
            // Same centre and scale as the cutting, or the rings would miss their spaces. At 10
            // units across, a space 1 unit up in z lies 56 pixels above the middle.
            var at = new SKPoint(Width / 2f + (space.X - x) * scale, Height / 2f - (space.Z - z) * scale);
            c.DrawCircle(at, 1.62f * scale, Line(Chosen, 0.34f * scale, 0.6f).Blurred(0.12f * scale));
            c.DrawCircle(at, 1.56f * scale, Line(Chosen, 0.16f * scale));
        }

        draw?.Invoke();
    }

    private static void AddSigns(AtlasWriter atlas)
    {
        atlas.Add("rulebook_health", 120, 130, c =>
        {
            using var shield = SKPath.ParseSvgPathData("M14,16 Q60,0 106,16 L106,66 Q104,100 60,124 Q16,100 14,66 Z");
            // Wide strokes go first: the narrower one and the fill cover their inner parts, which
            // leaves 3 pixels of ink around 3 of cream.
            c.DrawPath(shield, Line(Ink, 12));
            c.DrawPath(shield, Line(Cream, 6));
            c.DrawPath(shield, Fill(0xF67A37));
            c.DrawPath(shield, Shade(4, 124, 0.1f, 0.35f));
            Lettering.DrawDigits(c, "15", new(60, 60), 56);
        });
        atlas.Add("rulebook_move_value", 160, 120, c =>
        {
            // The stroke is scaled with the icon: 50 * 104 / 512 is about 10 pixels, half of it
            // outside the boot.
            Icons.Draw(c, "walking-boot", new(64, 62), 104, Line(Ink, 50));
            Icons.Draw(c, "walking-boot", new(64, 62), 104, Cream);
            Lettering.DrawDigits(c, "2", new(118, 78), 68);
        });
        atlas.Add("rulebook_maneuver_button", 120, 120, c => Counters.Draw(c, 120, "walking-boot", 0x747090, true, rim: Cream));
    }
}
