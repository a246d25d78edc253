/*
 * Picks an answer straight from the state of the game, without any search. For looks at the first
 * expected action and its owner, and the helpers below it compare card values or look for
 * unoccupied fog. Null leaves the question to the search, which is also what happens to revealed
 * cards while a prophecy is being resolved.
 */
namespace Orvane.AI;

/// <summary>Answers by a rule of thumb the few questions that have no phase in the simulation.</summary>
public static class PlainAnswers
{
    /// <returns>Null when what the game expects first is a matter for the search.</returns>
    public static PerformedActionData_core? For(GameModel game)
    {
        // Also null when the question's owner is no player of the game.
        if (game.GetFirstExpected() is not { } question || game.GetPlayerWithId(question.OwnerPlayerId) is not { } player)
            return null;
        var owner = player.Id;
        // The two arms for revealed cards apply only outside a prophecy; during one they fall
        // through to null. Among equally low cards in hand, the one with the smaller IndexAtDeck
        // goes back.
        return question switch
        {
            MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD => SwapIfLower(game, owner),

            // The Invisible Man stays in his fog.
            MakeChoiceDiscardOrLetMoveFogsEAD =>
                new MakeChoiceDiscardOrLetMoveFogsPAD(MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption.MoveFogs, owner),
            MakeChoiceMoveFogOrInvisibleManEAD => new MakeChoiceMoveFogOrInvisibleManPAD(
                FreeFog(game, player).Any()
                    ? MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption.MoveInvisibleMan
                    : MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption.MoveFog,
                owner),
            TeleportToFogEAD jump => new TeleportToFogPAD(FreeFogAmong(game, player, jump.FieldsID), owner),
            SelectNewPositionEAD place => new SelectNewPositionPAD(FreeFogAmong(game, player, place.FieldsID), owner),

            // Look at the most cards, keep the highest, put back the lowest.
            ChooseHowManyCardsDrawToTakeAndPutBackEAD look => new ChooseHowManyCardsDrawToTakeAndPutBackPAD(owner, look.MaxToChoose),
            DrawCardFromRevealEAD when !IsProphecy(game) => new DrawCardFromRevealPAD(player.Deck.CardsRevealed.MaxBy(ValueOf), owner),
            SelectCardFromRevealToPutBackEAD when !IsProphecy(game) =>
                new SelectCardFromRevealToPutBackPAD(player.Deck.CardsRevealed.MinBy(ValueOf), owner),
            SelectCardFromHandToPutBackEAD => new SelectCardFromHandToPutBackPAD(
                player.cardInHand.MinBy(card => (ValueOf(card), card.IndexAtDeck)), owner),
            _ => null,
        };

        // Relies on the card manager knowing the card.
        int ValueOf(CardID card) => game.CardManager.GetCardWithIdOrNULL(card)!.PrintedValue;
    }

    /// <summary>
    /// Swaps only if that lowers the opponent's card: printed 4 with boost 2 is swapped, 3 with 3
    /// is kept. Without a card both sides of the comparison are null, which makes it false, so the
    /// values are kept.
    /// </summary>
    private static PerformedActionData_core SwapIfLower(GameModel game, int owner)
    {
        var card = game.CardManager.GetCardWithIdOrNULL(game.GetFightSideAgainst(owner)?.SelectedCardID ?? CardID.Invalid);
        return new MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD(owner, card?.PrintedBoostValue < card?.PrintedValue
            ? MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD.SelectedOption.SwapValues
            : MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD.SelectedOption.KeepValues);
    }

    /// <summary>
    /// Looks for the effect on the card of the current scheme. Without a scheme or card the chain
    /// gives null, which the comparison turns into false.
    /// </summary>
    private static bool IsProphecy(GameModel game) => game.CardManager.GetCardWithIdOrNULL(game.CurrentSchemeInfo?.CardID ?? CardID.Invalid)
        ?.Effects.Any(effect => effect.ExpectedToInvoke is KingArthurProphecyEAD) == true;

    /// <summary>
    /// Ascending by id, so the same position gives the same choice. A player without the fog
    /// component has none.
    /// </summary>
    private static IEnumerable<int> FreeFog(GameModel game, Player player) =>
        (player.GetFirstComponentOfType<InvisibleManFogComponent>()?.GetFoggedFields() ?? [])
        .Where(space => game.Board.GetFieldByFieldID(space) is { IsOccupied: false }).Order();

    /// <summary>
    /// Takes the lowest free fog space that is allowed, else the first allowed space, fog or not.
    /// With free fog on 3, 7 and 9, the spaces 9 and 7 give 7, while 1 and 2 give 1. The list must
    /// not be empty, since its first entry is read in either case.
    /// </summary>
    private static int FreeFogAmong(GameModel game, Player player, IReadOnlyList<int> spaces) =>
        FreeFog(game, player).FirstOrDefault(spaces.Contains, spaces[0]);
}
