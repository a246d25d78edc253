/*
 * Builds a hero's voice id by joining an occasion prefix to a hero suffix, which has to match the
 * ids that SoundType spells out.
 */
namespace Client;

/// <summary>The ids of what a hero says; none without a hero.</summary>
public static class HeroVoices
{
    public static string? StartOfTurn(PlayerCharacterType hero) => Find("SOUND_START_TURN_", hero);

    public static string? Victory(PlayerCharacterType hero) => Find("SOUND_END_GAME_WIN_", hero);

    public static string? Death(PlayerCharacterType hero) => Find("SOUND_FIGHTER_DEATH_", hero);

    /// <summary>
    /// SinbadPlayer gives "SINDBAD", as in SOUND_END_GAME_WIN_SINDBAD; heroes without a case use
    /// their upper-cased name.
    /// </summary>
    private static string? Find(string occasion, PlayerCharacterType hero) => hero switch
    {
        PlayerCharacterType.Invalid => null,
        PlayerCharacterType.SinbadPlayer => occasion + "SINDBAD",
        PlayerCharacterType.JekyllHydePlayer => occasion + "JEKKYLLHYDE",
        _ => occasion + EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero).ToUpperInvariant(),
    };
}
