namespace ContentBuilder;

/// <summary>Finds pictures that a player could mix up: they are compared as small as an eye takes them in at a glance.</summary>
public static class Likeness
{
    private const int Size = 12;

    /// <returns>Pairs from the most similar on: 1 means the same picture, 0.5 is the usual distance between two cards.</returns>
    public static IReadOnlyList<(string One, string Other, float Likeness)> FindClosest(
        IReadOnlyList<(string Name, SKBitmap Picture)> pictures)
    {
        var glances = pictures.Select(picture => Glance(picture.Picture)).ToArray();
        var pairs = new List<(string, string, float)>();
        for (var i = 0; i < glances.Length; i++)
            for (var k = 0; k < i; k++)
                pairs.Add((pictures[k].Name, pictures[i].Name, MathF.Max(0, 1 - Difference(glances[i], glances[k]) * 2)));
        return [.. pairs.OrderByDescending(pair => pair.Item3)];
    }

    private static Vector3[] Glance(SKBitmap picture)
    {
        // Halved step by step, so that every line of the engraving has its share.
        using var half = picture.Scaled(Size * 8, Size * 8);
        using var small = half.Scaled(Size, Size);
        return Array.ConvertAll(small.Pixels, pixel => new Vector3(pixel.Red, pixel.Green, pixel.Blue) / 255);
    }

    private static float Difference(Vector3[] one, Vector3[] other) => one.Zip(other, Vector3.Distance).Average();
}
