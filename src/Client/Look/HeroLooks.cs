using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client;

/// <summary>All that the screens know of one hero.</summary>
/// <param name="Color">As six digits, like those of his sidekicks and of his ability.</param>
/// <param name="Bundle">The first or the second: those that hold his special skins.</param>
/// <param name="WonStatistic">Counts the games that were won with him; the next number counts the lost ones.</param>
public sealed record HeroLook(
    PlayerCharacterType Hero, string Color, string SidekickColor, string AbilityColor, int Bundle, int WonStatistic);

/// <summary>The heroes as the screens know them.</summary>
public static class HeroLooks
{
    public static IReadOnlyList<HeroLook> All { get; } =
    [
        new(SinbadPlayer, "F67A37", "D47404", "683317", Bundle: 1, WonStatistic: 13),
        new(AlicePlayer, "5B99CF", "4C99C6", "2F4F6B", Bundle: 1, WonStatistic: 7),
        new(MedusaPlayer, "71A367", "649049", "2D4129", Bundle: 1, WonStatistic: 11),
        new(KingArthurPlayer, "DB3938", "B02E25", "621A19", Bundle: 1, WonStatistic: 9),
        new(BeowulfPlayer, "558C86", "22514C", "2C4A45", Bundle: 1, WonStatistic: 15),
        new(LittleRedPlayer, "AC2224", "791A20", "891C1D", Bundle: 1, WonStatistic: 17),
        new(BigfootPlayer, "3D1A05", "3D1A05", "3D1A05", Bundle: 2, WonStatistic: 23),
        new(RobinHoodPlayer, "23782B", "23782B", "104215", Bundle: 2, WonStatistic: 25),
        new(SherlockHolmesPlayer, "CFAC2D", "957A15", "CFAC2D", Bundle: 2, WonStatistic: 27),
        new(DraculaPlayer, "7C211A", "1C1C1D", "7C211A", Bundle: 2, WonStatistic: 29),
        new(JekyllHydePlayer, "59B859", "59B859", "59B859", Bundle: 2, WonStatistic: 31),
        new(InvisibleManPlayer, "5CADCE", "5CADCE", "5CADCE", Bundle: 2, WonStatistic: 33),
    ];

    private static readonly Dictionary<PlayerCharacterType, HeroLook> ByHero = All.ToDictionary(look => look.Hero);

    public static HeroLook? Find(PlayerCharacterType hero) => ByHero.GetValueOrDefault(hero);
}
