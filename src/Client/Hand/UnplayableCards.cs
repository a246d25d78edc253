/*
 * Tells a player why a card can't be played now: FindReason turns the state of the game into a
 * short reason, and GetReason appends it to a localization key and fills in the fighter's name.
 * The first reason that fits wins, so the order of the tests matters.
 */
namespace Client;

/// <summary>Finds the words for why the rules don't offer a card of the hand.</summary>
public static class UnplayableCards
{
    public static string GetReason(GameplayHelper helper, CardID id)
    {
        var game = helper.GameModel;
        var card = game.CardManager.GetCardWithIdOrNULL(id)!;
        return LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Refused " + FindReason(helper, card),
            LocalizationHelper.NameFighter(game.GetPlayerWithId(id.PlayerID), card.FighterType));
    }

    private static string FindReason(GameplayHelper helper, Card card)
    {
        var game = helper.GameModel;
        var owner = card.ID.PlayerID;
        if (game.IsTutorialMode)
            return "Not Now";
        // Comes before the question of whose turn it is: a player asked to defend outside his own
        // turn would otherwise only be told "Not Your Turn".
        if (helper.Expects<SelectCardForDefenceEAD>())
            return card.IsTypeOf(CardType.Defense, game) ? "Other Defender" : "No Defense";
        if (game.TurnOwnerPlayerId != owner)
            return "Not Your Turn";
        if (!helper.Expects<StartManeuverEAD>())
            return helper.Expects<ConfirmEndTurnEAD>() ? "No Action Left" : "Not Now";
        if (!card.IsTypeOf(CardType.Attack | CardType.Scheme, game))
            return "Only Defense";
        if (game.GetAvalibleFighters(card.ID, owner).Count == 0)
            return "Defeated";
        if (!game.HasCasterFromCardOnBoard(owner, card.ID))
            return "Other Personality";
        // By now the card has a caster on the board, so an attack fails for reach, worded for one
        // fighter or for all.
        return card.IsTypeOf(CardType.Scheme, game) ? "Not Now"
            : card.FighterType is FighterType.Hero or FighterType.Sidekick ? "Out of Reach"
            : "All Out of Reach";
    }
}
