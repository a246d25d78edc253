/*
 * Narrows the offered answers down to a short list, and returns an empty one where the quick
 * player should decide. Find sends the movement of a fighter to FindMoves and the boost of a
 * maneuver to FindBoost; for other choices worth a thought it draws random answers and keeps one
 * of each kind. The order of these checks matters, as each one returns at once.
 */
using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>Picks the answers that are worth a playout. Where there is none, those of a quick player will do.</summary>
public sealed class AnswersToTry(QuickPlayer quick, Random chance)
{
    private const int Samples = 24, SpacesToStrikeFrom = 6;

    public List<PerformedActionData_core> Find(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        // The list must not be empty; its first entry tells whose answer is wanted.
        var owner = expected[0].OwnerPlayerId;
        if (expected.OfType<MoveFighterEAD>().FirstOrDefault() is { } reach)
            return FindMoves(game, reach);
        // One action worth a thought is enough: then all open ones are sampled, even those that
        // IsWorthThought doesn't name. The boost has to be named there too, or its branch below
        // would not be reached.
        if (owner == LogicConsts_core.ControllerActionPlayerID || !expected.Any(IsWorthThought))
            return [];
        if (expected.OfType<SelectCardToBoostManeuverEAD>().FirstOrDefault() is { } boost)
            return FindBoost(game, expected, boost);
        // Each open action is drawn 24 times; draws that give no answer fall out through OfType.
        var answers = expected.Where(RandomPlayer.IsOpen)
            .SelectMany(action => Enumerable.Range(0, Samples).Select(_ => OfferedAnswers.PickTo(action, game, chance.Next)))
            .OfType<PerformedActionData_core>();
        if (game.IsCurrentActionSkippable(owner) == ActionStatus_core.Ok)
            answers = answers.Append(new SkipPAD_Core(owner));
        // The first of several answers with the same key stays. For a fight the key is the card
        // alone, whatever else differs.
        return [.. answers.DistinctBy(KeyOf)];
    }

    private static bool IsWorthThought(ExpectedActionData_core action) => action is StartManeuverEAD or SelectCardForDefenceEAD
        or SelectFighterAsDefenderEAD or SelectOptionsFromListEAD or SelectCardAsFightExtraBoostEAD or DiscardCardsToIncreaseFightValueEAD
        or SelectJekyllAndHydePersonalityEAD or SelectFighterToDealDamageEAD or MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD
        or RestlessSpiritsSelectSpaceEAD or RestlessSpiritsSelectAdjacentSpaceEAD or SelectNewAttackCardForOpponentEAD
        or SelectTargetForRaveningSeductionEAD or SelectCardToBoostManeuverEAD
        or BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD or TeleportToFogEAD or MakeChoiceDiscardOrLetMoveFogsEAD;

    /// <summary>Copies of a card are one answer.</summary>
    private static object KeyOf(PerformedActionData_core answer) => answer switch
    {
        StartFightWithCardPAD fight => ("fight", fight.CardID.IndexAtDeck),
        StartSchemeWithCardPAD scheme => ("scheme", scheme.SchemeCard.IndexAtDeck),
        SelectCardForDefencePAD defence => ("defence", defence.DefenceCard.IndexAtDeck),
        StartManeuverPAD => "maneuver",
        _ => StateText.Of(answer),
    };

    /// <summary>A hero sets out as he is, or with the boost that costs least.</summary>
    private static List<PerformedActionData_core> FindBoost(
        GameModel game, IReadOnlyList<ExpectedActionData_core> expected, SelectCardToBoostManeuverEAD boost)
    {
        // Only when the hero, index 0, heads the list of fighters; otherwise the quick player
        // decides.
        if (expected.OfType<SelectFighterToStartMoveEAD>().FirstOrDefault() is not { Fighters: [{ FighterIndex: 0 } hero, ..] })
            return [];
        // Half the card's worth is set against its boost: boost 3 with worth 4 gives 1, boost 2
        // with worth 1 gives 1.5 and is chosen. At least one card must be on offer.
        var card = boost.CardsToSelect.Select(game.CardManager.GetCardWithIdOrNULL).OfType<Card>()
            .MaxBy(card => card.PrintedBoostValue - 0.5f * QuickPlayer.WorthOf(card))!;
        return [new SelectFighterToStartMovePAD(hero, boost.OwnerPlayerId), new SelectCardToBoostManeuverPAD(card.ID, boost.OwnerPlayerId)];
    }

    /// <summary>For a hero: the best spaces to strike from, the farthest one, a fog token of his, and staying.</summary>
    private List<PerformedActionData_core> FindMoves(GameModel game, MoveFighterEAD reach)
    {
        var (move, owner) = (game.CurrentMovementData!.CurrentFighterData!, reach.OwnerPlayerId);
        var fighter = game.GetFighterOfId(move.fighterID)!;
        // Only the first step of a hero's move is thought over; later steps and sidekicks are left
        // to the quick player.
        if (move.Moves.Count > 0 || fighter.Type != FighterType.Hero)
            return [];
        var fields = reach.Fields.Except(fighter.PlacesOnBoard).OrderByDescending(field => quick.Rate(game, fighter, field)).ToList();
        var fog = game.Players[owner].GetFirstComponentOfType<InvisibleManFogComponent>()?.GetFoggedFields() ?? [];
        // The six best rated spaces, the worst rated one and the best rated one with his fog.
        // Union drops repeats, so there are at most eight, and finishing the move makes nine.
        var tried = fields.Take(SpacesToStrikeFrom).Union(fields.TakeLast(1)).Union(fields.Intersect(fog).Take(1));
        return [.. tried.Select(field => new MoveFighterPAD(field, owner)), new FinishCurrentFighterMovePAD(owner)];
    }
}
