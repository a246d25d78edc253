using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The atlas "CrossPromotion": a picture and an icon that a list of other games may name when it has none of its own.</summary>
public static class PromotionPictures
{
    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        atlas.Add("game_picture", 880, 495, c => Draw(c, 880, 495));
        atlas.Add("game_icon", 140, 140, c => Draw(c, 140, 140));
        atlas.SaveOpaque(output, "CrossPromotion", 1040, 84);
    }

    private static void Draw(SKCanvas c, int width, int height)
    {
        using var ground = Rays.Print(width, height, new(0.5f, 0.5f), 0.3f, 0x0E2A38, 0x2F7A70, 0xBFE0C8, 11, 52);
        c.DrawBitmap(ground, 0, 0);
        Icons.Draw(c, "perspective-dice-six-faces-random", new(width / 2f, height / 2f), height * 0.46f, Ink);
    }
}
