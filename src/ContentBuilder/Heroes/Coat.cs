namespace ContentBuilder;

/// <summary>The paints of a hero, numbered as the carvings name them. A skin is another set of colors for the same numbers.</summary>
public static class Coat
{
    public const int Skin = 0, Cloth = 1, SecondCloth = 2, Gold = 3, Hair = 4, Ink = 5, White = 6, Accent = 7, Steel = 8, Leather = 9;
    public const int Wood = 10, Blush = 11, Lips = 12, ThirdCloth = 13, Glow = 14, Fur = 15;
}
