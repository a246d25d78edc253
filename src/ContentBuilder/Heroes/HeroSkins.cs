using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>The skins: the same carving under another coat of paint.</summary>
public static class HeroSkins
{
    /// <summary>Pairs of loud colors for cloth; heroes take them in turn, so that neighbours differ.</summary>
    private static readonly (uint Cloth, uint Second, uint Hair)[] Neon =
    [
        (0xFF2E93, 0x19E3E6, 0x7A2BE2), (0x19C8F0, 0xFFE83D, 0xFF4FA8), (0x9B30FF, 0x2CF5B0, 0xFF2E93), (0xFF5A1F, 0x8A2BE2, 0x19E3E6),
    ];

    public static HeroDesign Paint(HeroDesign hero, SkinType skin) => skin switch
    {
        SkinType.Monocolor => hero with { Paints = [.. hero.Paints.Select(GetPlainWood)] },
        SkinType.EarlyAccessSpecial => hero with { Paints = Gild(hero.Paints) },
        SkinType.Eighties => hero with { Paints = Light(hero) },
        _ => hero,
    };

    /// <summary>Nearly white, because the game colors it; dark paints stay a little darker, or faces would vanish.</summary>
    private static uint GetPlainWood(uint paint)
    {
        var light = Vector3.Dot(Rgb(paint), new(0.3f, 0.59f, 0.11f));
        return ToRgb(new Vector3(1, 0.97f, 0.92f) * (light < 0.12f ? 0.32f : 0.74f + 0.24f * light));
    }

    /// <summary>Ivory and gold, with the cloth in dark enamel of the hero's color.</summary>
    private static uint[] Gild(IReadOnlyList<uint> paints)
    {
        var result = paints.ToArray();
        result[Coat.Skin] = 0xF7E9CF;
        result[Coat.Blush] = 0xEBCFA8;
        result[Coat.Lips] = 0xB8862E;
        result[Coat.Cloth] = ToRgb(Rgb(paints[Coat.Cloth]) * 0.5f);
        result[Coat.SecondCloth] = 0xF2C14A;
        result[Coat.ThirdCloth] = 0xA8741E;
        result[Coat.Hair] = 0xC98F24;
        result[Coat.Fur] = 0xE0B04A;
        result[Coat.Leather] = 0x7A4E14;
        result[Coat.Wood] = 0x8E5E1A;
        result[Coat.Steel] = 0xFFE9A8;
        result[Coat.Gold] = 0xFFD257;
        result[Coat.White] = 0xFFF3D6;
        return result;
    }

    private static uint[] Light(HeroDesign hero)
    {
        var (cloth, second, hair) = Neon[hero.Name.Sum(letter => letter) % Neon.Length];
        var result = hero.Paints.ToArray();
        result[Coat.Cloth] = cloth;
        result[Coat.SecondCloth] = second;
        result[Coat.ThirdCloth] = 0x2A1A5E;
        result[Coat.Hair] = hair;
        result[Coat.Fur] = hair;
        result[Coat.Leather] = 0x2A1A5E;
        result[Coat.Wood] = 0x3B2A7A;
        result[Coat.Accent] = 0xFFE83D;
        result[Coat.Gold] = 0xFFE83D;
        result[Coat.Steel] = 0x9FF6FF;
        result[Coat.Glow] = 0x3DFF8A;
        return result;
    }
}
