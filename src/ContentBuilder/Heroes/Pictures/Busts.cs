namespace ContentBuilder;

/// <summary>Heroes and sidekicks from the hips up, grim, for the announcement of a fight. Their lower edge is that of a band.</summary>
public static class Busts
{
    private const int Width = 480, Height = 420;

    /// <summary>Pixels for a unit, and the height on the figure at which it is cut off.</summary>
    private const float Size = 158, Hips = 0.9f;

    public static void Build(HeroCast hero, ContentOutput output)
    {
        Save(hero.Word, pose => HeroPainter.GetMesh(hero.Design, pose), output);
        foreach (var (number, sidekick) in hero.Sidekicks.Distinct().Index())
            Save($"{hero.Word}_sidekick_{number}", pose => HeroPainter.GetMesh(sidekick, pose), output);
    }

    public static void Save(string name, Sculptor sculpt, ContentOutput output)
    {
        using var picture = Pixels.NewPicture(Width, Height);
        using var canvas = new SKCanvas(picture);
        var mesh = sculpt(usual => usual with { Mood = Mood.Angry });
        HeroPainter.Draw(canvas, mesh, new(Width / 2f, Height), Hips, Size, 0.1f, 4);
        output.Save($"Pictures/Busts/{name}.png", PalettePng.Encode(picture));
    }
}
