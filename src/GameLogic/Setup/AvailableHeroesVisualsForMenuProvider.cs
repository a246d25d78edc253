namespace Orvane.Logic;

/// <summary>The heroes that the menus show moving; a client with other pictures gives its own list.</summary>
public class AvailableHeroesVisualsForMenuProvider
{
    public virtual List<PlayerCharacterType> GetAvailableHeroes() =>
    [
        PlayerCharacterType.SinbadPlayer,
        PlayerCharacterType.AlicePlayer,
        PlayerCharacterType.MedusaPlayer,
        PlayerCharacterType.KingArthurPlayer,
        PlayerCharacterType.BeowulfPlayer,
        PlayerCharacterType.LittleRedPlayer,
    ];
}
