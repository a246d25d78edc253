using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>
/// What the board scene lays on spaces and lines: rings, badges, doors, route, particles, the digits of badges. A unit of the board has 100
/// pixels. White marks take the color that the game gives them; their ink stays dark.
/// </summary>
public static class BoardMarks
{
    private const int DiscSize = (int)(DiscPainter.Width * 100);

    /// <summary>Radius of the colored face of a disc, in units of a hundredth.</summary>
    private const float Face = DiscSize / 2f * 0.9f * 0.825f;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        AddRings(atlas);
        AddBadges(atlas);
        AddDoors(atlas);
        FighterSigns.AddAll(atlas);
        AddParticles(atlas);
        AddChangedZones(atlas, new BoardReader(output.Content).Load(MapType.Zovevu).File.Zones);
        atlas.Save(output, "Board");

        var digits = new AtlasWriter();
        for (var digit = 0; digit <= 9; digit++)
        {
            AddDigit(digits, $"digit_{digit}", digit, 94);
            AddDigit(digits, $"digit_din_{digit}", digit, 70);
        }

        digits.Save(output, "Digits", width: 512);
    }

    private static void AddRings(AtlasWriter atlas)
    {
        atlas.Add("space_fill", DiscSize, DiscSize, c => c.DrawCircle(DiscSize / 2f, DiscSize / 2f, Face, Fill(0xFFFFFF)));
        atlas.Add("space_shadow", DiscSize, DiscSize,
            c => c.DrawCircle(DiscSize / 2f, DiscSize / 2f, Face, Fill(0x180C1E, 0.8f).Blurred(14)));

        // Light around the disc with sixteen rays of a gouge.
        const float size = 385, middle = size / 2, radius = middle * 0.655f;
        atlas.Add("space_stroke", size, size, c =>
        {
            c.Translate(middle, middle);
            // No light falls on the face of the disc, where it would change the colors of the zones.
            using var face = new SKPath();
            face.AddCircle(0, 0, Face + 3);
            c.ClipPath(face, SKClipOperation.Difference, true);
            c.DrawCircle(0, 0, radius * 1.01f, Line(0xFFFFFF, middle * 0.09f, 0.95f).Blurred(middle * 0.10f));
            c.DrawCircle(0, 0, radius * 1.01f, Line(0xFFFFFF, middle * 0.09f, 0.95f).Blurred(middle * 0.10f));
            c.DrawCircle(0, 0, radius, Line(0xFFFFFF, middle * 0.055f));
            for (var i = 0; i < 16; i++)
            {
                using var ray = new SKPath();
                ray.AddPoly([new(-middle * 0.018f, -middle * 0.74f), new(0, -middle * (i % 2 == 0 ? 0.90f : 0.83f)),
                    new(middle * 0.018f, -middle * 0.74f)]);
                c.DrawPath(ray, Fill(0xFFFFFF));
                c.RotateDegrees(22.5f);
            }
        });

        // Turns slowly around the chosen space.
        atlas.Add("space_selected", size, size, c =>
        {
            c.Translate(middle, middle);
            c.DrawCircle(0, 0, radius, Line(0xFFFFFF, middle * 0.028f));
            for (var i = 0; i < 8; i++)
            {
                using var notch = new SKPath();
                notch.AddPoly([new(-9, -radius - 3), new(0, -radius - 19), new(9, -radius - 3)]);
                c.DrawPath(notch, Fill(0xFFFFFF));
                c.RotateDegrees(45);
            }
        });
    }

    private static void AddBadges(AtlasWriter atlas)
    {
        // A boot and a number on a tag, so that nobody takes the cost of a move for health.
        atlas.Add("badge", 136, 78, c =>
        {
            var tag = new SKRect(5, 5, 129, 69);
            c.DrawRoundRect(SKRect.Create(7, 9, 124, 64), 32, 32, Fill(Ink, 0.5f).Blurred(3));
            c.DrawRoundRect(tag, 32, 32, Fill(Ink));
            c.DrawRoundRect(tag.Inset(5), 27, 27, Fill(0xFFFFFF));
            Icons.Draw(c, "walking-boot", new(43, 36), 46, Ink);
        });
        var (fog, foot) = MeshPainter.Paint([new(Mesher.Build(Fog.Bank, 0.03f), Matrix4x4.Identity)], BoardView.Tilt, 100);
        atlas.Add("fog", fog, pivot: new(foot.X, foot.Y));
        AddStamp(atlas, "move_cost", "walking-boot", 80, Cream);

        // Three cuts of a gouge, printed in red: somebody is hurt.
        atlas.Add("damage", 230, 230, c =>
        {
            c.Translate(115, 115);
            c.RotateDegrees(38);
            foreach (var (x, length, width) in ((float, float, float)[])[(-44, 74, 15), (0, 100, 20), (44, 70, 14)])
            {
                using var cut = new SKPath();
                cut.MoveTo(x - 6, -length);
                cut.QuadTo(x + width, 0, x + 5, length);
                cut.QuadTo(x - width * 0.7f, 0, x - 6, -length);
                cut.Close();
                c.DrawPath(cut, Line(Ink, 15));
                c.DrawPath(cut, Line(Cream, 6));
                c.DrawPath(cut, Fill(0xC82C33));
            }
        });
    }

    private static void AddStamp(AtlasWriter atlas, string name, string icon, float size, uint color) => atlas.Add(name, size, size, c =>
    {
        Icons.Draw(c, icon, new(size / 2, size / 2), size * 0.88f, Line(Ink, 44));
        Icons.Draw(c, icon, new(size / 2, size / 2), size * 0.88f, color);
    });

    /// <summary>Two wings of planks between posts; they stand upright on the line.</summary>
    private static void AddDoors(AtlasWriter atlas)
    {
        const float width = 190, height = 190;
        using var arch = new SKPath();
        arch.AddPoly([new(24, 186), new(24, 74), new(52, 34), new(95, 18), new(138, 34), new(166, 74), new(166, 186)]);

        atlas.Add("door", width, height, c =>
        {
            c.DrawPath(arch, Fill(0xD9A566));
            c.DrawPath(arch, Line(Ink, 7));
            using var wings = new SKPath();
            wings.AddPoly([new(42, 184), new(42, 80), new(64, 50), new(95, 38), new(126, 50), new(148, 80), new(148, 184)]);
            c.DrawPath(wings, Fill(0x8A5430));
            c.Save();
            c.ClipPath(wings, SKClipOperation.Intersect, true);
            for (var x = 42; x < 150; x += 18)
                c.DrawLine(x, 30, x, 186, Line(0x4A2A1A, 3));
            for (var i = 0; i < 34; i++)
            {
                float x = 44 + 104 * Chance(i, 1), y = 50 + 130 * Chance(i, 2);
                c.DrawLine(x, y, x, y + 14 + 16 * Chance(i, 3), Line(Ink, 1.4f, 0.35f));
            }

            foreach (var y in (float[])[92, 150])
            {
                c.DrawLine(42, y, 148, y, Line(Ink, 13));
                c.DrawLine(42, y, 148, y, Line(0x5F6B74, 8));
                for (var x = 52; x < 148; x += 18)
                    c.DrawCircle(x, y, 2.6f, Fill(0xC9D2D6));
            }

            c.Restore();
            c.DrawPath(wings, Line(Ink, 5));
            c.DrawLine(95, 38, 95, 184, Line(Ink, 5));
            c.DrawCircle(85, 124, 5, Fill(0xE0A93A));
            c.DrawCircle(105, 124, 5, Fill(0xE0A93A));
            c.DrawLine(20, 187, 170, 187, Line(Ink, 5));
        }, pivot: new(0.5f, 0.02f));

        // The same arch with both wings swung outwards; the path is seen through it.
        atlas.Add("door_open", width + 60, height, c =>
        {
            c.Translate(30, 0);
            using var frame = new SKPath(arch) { FillType = SKPathFillType.EvenOdd };
            frame.AddPoly([new(42, 186), new(42, 80), new(64, 50), new(95, 38), new(126, 50), new(148, 80), new(148, 186)]);
            c.DrawPath(frame, Fill(0xD9A566));
            c.DrawPath(frame, Line(Ink, 6));
            foreach (var side in (float[])[-1, 1])
            {
                using var wing = new SKPath();
                wing.AddPoly([new(95 + side * 62, 84), new(95 + side * 104, 66), new(95 + side * 104, 176), new(95 + side * 62, 184)]);
                c.DrawPath(wing, Fill(0x8A5430));
                foreach (var y in (float[])[106, 156])
                    c.DrawLine(95 + side * 62, y, 95 + side * 104, y - 13, Line(0x5F6B74, 8));
                c.DrawPath(wing, Line(Ink, 5));
            }
        }, pivot: new(0.5f, 0.02f));
        // The same light as around a space; it must be seen past the frame and the wings of an open door.
        const float air = 60;
        atlas.Add("door_glow", width + 2 * air, height + 2 * air, c =>
        {
            c.Translate(air, air);
            c.DrawPath(arch, Line(0xFFFFFF, 62, 0.95f).Blurred(11));
            c.DrawPath(arch, Line(0xFFFFFF, 40));
            c.Translate(width / 2, 92);
            for (var i = -4; i <= 4; i++)
            {
                c.Save();
                c.RotateDegrees(i * 22.5f);
                using var ray = new SKPath();
                ray.AddPoly([new(-5, -92), new(0, i % 2 == 0 ? -136 : -126), new(5, -92)]);
                c.DrawPath(ray, Fill(0xFFFFFF));
                c.Restore();
            }
        }, pivot: new(0.5f, (air + 4) / (height + 2 * air)));
    }

    /// <summary>Chips of wood, drops of ink, flakes of paper: what flies about when something happens.</summary>
    private static void AddParticles(AtlasWriter atlas)
    {
        Add("particle_chip", c => c.AddPoly([new(8, 36), new(24, 12), new(56, 20), new(48, 40), new(22, 50)]));
        Add("particle_spark",
            c => c.AddPoly([new(32, 2), new(37, 27), new(62, 32), new(37, 37), new(32, 62), new(27, 37), new(2, 32), new(27, 27)]));
        atlas.Add("particle_glow", 64, 64, c => c.DrawCircle(32, 32, 13, Fill(0xFFFFFF).Blurred(8)));
        atlas.Add("particle_smoke", 96, 96, c =>
        {
            foreach (var (x, y, r) in ((float, float, float)[])[(40, 52, 22), (60, 44, 20), (50, 34, 16)])
                c.DrawCircle(x, y, r, Fill(0xFFFFFF, 0.55f).Blurred(5));
        });
        atlas.Add("particle_drop", 64, 64, c =>
        {
            c.DrawCircle(32, 38, 16, Fill(0xFFFFFF));
            c.DrawCircle(44, 16, 6, Fill(0xFFFFFF));
            c.DrawCircle(14, 22, 4, Fill(0xFFFFFF));
        });

        void Add(string name, Action<SKPath> outline) => atlas.Add(name, 64, 64, c =>
        {
            using var path = new SKPath();
            outline(path);
            path.Close();
            c.DrawPath(path, Fill(0xFFFFFF));
        });
    }

    /// <summary>
    /// The zones that spaces take while a door is closed, under the numbers that the game gives to them. The sixth is another picture of
    /// the fifth.
    /// </summary>
    private static void AddChangedZones(AtlasWriter atlas, IReadOnlyList<ZoneRecord> zones)
    {
        TerrainType[] shown =
        [
            TerrainType.Terrain1, TerrainType.Terrain8, TerrainType.Terrain2, TerrainType.Terrain3, TerrainType.Terrain4,
            TerrainType.Terrain4
        ];
        for (var i = 0; i < shown.Length; i++)
        {
            var zone = zones.First(zone => zone.Type == shown[i]);
            atlas.Add($"zovevu_space_full_{i + 1}", DiscPainter.PaintOverlay(zone, DiscSize, half: false));
            atlas.Add($"zovevu_space_half_{i + 1}", DiscPainter.PaintOverlay(zone, DiscSize, half: true));
        }
    }

    private static void AddDigit(AtlasWriter atlas, string name, int digit, float size) =>
        atlas.Add(name, size * 0.86f, size * 1.05f, c => Lettering.DrawDigits(c, $"{digit}", new(size * 0.43f, size * 0.525f), size));
}
