namespace ContentBuilder;

/// <summary>Strews trees, rocks and houses over the free places of a map, the same at every run.</summary>
public sealed class SceneryPlacer(MapPlan plan, Land land, Coast coast)
{
    private const int Attempts = 12000;

    /// <summary>Few enough that each can have its own sprite.</summary>
    private const int Turns = 3;

    /// <summary>From the frame of the map; more at the far edge, where tall things would reach over the frame.</summary>
    private const float Margin = 1.4f, FarMargin = 2;

    /// <summary>From the middle of a starting place to its number on the near rim.</summary>
    private static readonly Vector2 StartNumber = new(0, 1.2f);

    private readonly List<(Vector2 Place, float Room)> _taken =
    [
        .. plan.Land.Landmarks.Select(landmark => (new Vector2(landmark.X, -landmark.Z), 1.9f * landmark.Scale)),
        .. Land.OrnamentPlaces.Select(place => (place, 1.9f)),
    ];

    private readonly List<LandmarkRecord> _scenery = [.. plan.Land.Landmarks];

    /// <summary>The landmarks first, then everything that was strewn.</summary>
    public IReadOnlyList<LandmarkRecord> Place()
    {
        var growths = land.Growths.SelectMany(growth => Enumerable.Repeat(growth, growth.Share)).ToLookup(growth => growth.IsOutside);
        var inside = growths[false].ToArray();
        var outside = growths[true].ToArray();
        for (var i = 0; i < Attempts; i++)
        {
            var place = new Vector2(
                (Noise.Cell(i, 1, 101) - 0.5f) * (MapPlan.Width - 2 * Margin),
                (Noise.Cell(i, 2, 101) - 0.5f) * (MapPlan.Height - 2 * Margin));
            if (place.Y < FarMargin - MapPlan.Height / 2)
                continue;
            var distance = coast.At(place);
            if (distance < -0.55f)
            {
                // In groves, with quiet ground between them.
                if (Noise.Layered(place.X * 0.33f, place.Y * 0.33f, 2, 103) > land.Openness)
                    TryAdd(i, place, inside, land.GrowthDistance);
            }
            else if (distance > 0.7f && outside.Length > 0)
                TryAdd(i, place, outside, land.OutsideDistance);
        }

        return _scenery;
    }

    private void TryAdd(int attempt, Vector2 place, Growth[] growths, float room)
    {
        // Scenery hides what lies behind it, so its head must keep clear of discs and paths as well as its foot.
        var head = place - new Vector2(0, 0.5f);
        if (plan.Spaces.Any(space => Vector2.Distance(place, space.Place) < 1.95f || Vector2.Distance(head, space.Place) < 1.85f)
            || plan.Lines.Any(line => line.DistanceTo(place) < 0.72f || line.DistanceTo(head) < 0.6f)
            || plan.Walls.Any(wall => wall.DistanceTo(place) < 0.8f)
            || plan.Spaces.Any(space => space.Start is not null
                && Vector2.Distance(place, space.Place + StartNumber) < land.StartNumberDistance)
            || _taken.Any(other => Vector2.Distance(place, other.Place) < MathF.Max(room, other.Room)))
            return;
        var growth = growths[(int)(Noise.Cell(attempt, 3, 101) * growths.Length) % growths.Length];
        _taken.Add((place, room));
        _scenery.Add(new LandmarkRecord(
            growth.Model,
            MathF.Round(place.X, 2),
            MathF.Round(-place.Y, 2),
            MathF.Round(growth.Scale * (0.86f + 0.28f * Noise.Cell(attempt, 4, 101)), 2),
            growth.Turn ?? 360f / Turns * (int)(Noise.Cell(attempt, 5, 101) * Turns)));
    }
}
