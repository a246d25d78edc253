/*
 * Words the sentences that say who may move and how far, for fighters and for fog. Ask calls
 * AskForMove when a movement goes on, and FindQuestion calls AskForFog for the fog; each reads the
 * movement data from the game, which must be set by then. FindMove first gathers the fighters
 * concerned, then picks a sentence by the kind of movement and by how many fighters there are to
 * name.
 */
namespace Client;

// Who may move, and how far.
internal sealed partial class HintWriter
{
    /// <summary>Whoever may open or close a door beside him is told so.</summary>
    private IEnumerable<Sentence> AskForMove()
    {
        yield return FindMove(game.CurrentMovementData!);
        if (game.GenerateExpectedActionsList(reader).Exists(choice => choice is ChangeDoorStateEAD))
            yield return Say("LKey_Hint Doors");
    }

    private Sentence FindMove(MovementData movement)
    {
        var reach = movement.HowManyMovePoints;
        // Printed points and boost are told as one sum: 2 points and a boost of 3 read as 5.
        var steps = reach.value + movement.CurrentBoostValue;
        // While a boost card may still be chosen, the general maneuver sentence comes first and no
        // fighter is named.
        if (game.GenerateExpectedActionsList(reader).Exists(choice => choice is SelectCardToBoostManeuverEAD))
            return Say("LKey_Maneuver", steps);

        var isOne = !movement.HowManyFightersCanMakeMove.AllowsMoreThan(1);
        // If only one may move and he is chosen, he alone is named. Otherwise the list runs from
        // those who have moved, through the current one, to those still available; OfType drops a
        // current one that is null.
        IReadOnlyList<FighterID> fighters = isOne && movement.CurrentFighterData is { } current
            ? [current.fighterID]
            : [.. movement.MovedFightersData.Append(movement.CurrentFighterData).OfType<SingleFighterMovementData>()
                .Select(moved => moved.fighterID), .. movement.StillAvailableFighters];
        // One name is tried before two, and two before many, so a lone fighter is named even where
        // several could move. Three candidates of whom one may move fall to the general sentence
        // at the end. Among many, a fighter of another player decides first, then a hero of the
        // reader's own; only sidekicks are left after that.
        return (reach.type, fighters) switch
        {
            (HowManyMovePoints.MovePointType.Concrete, [var only]) => Say("LKey_Move One", NameOf(only), steps),
            (HowManyMovePoints.MovePointType.Concrete, [var first, var second]) when isOne =>
                Say("LKey_Move One Of Two", NameOf(first), NameOf(second), steps),
            (HowManyMovePoints.MovePointType.Concrete, _) when !isOne => Say(
                fighters.Any(fighter => fighter.PlayerID != reader) ? "LKey_Move Any"
                : fighters.Any(fighter => game.GetFighterOfId(fighter)!.Type == FighterType.Hero) ? "LKey_Move Own"
                : "LKey_Move Own Sidekicks", steps),
            (HowManyMovePoints.MovePointType.AnySpace, [var only]) => Say("LKey_Move Anywhere", NameOf(only)),
            (HowManyMovePoints.MovePointType.AnySpaceInFightersZone, [var only]) => Say("LKey_Move In Zone", NameOf(only)),
            (HowManyMovePoints.MovePointType.AnyAdjacentToHero, [var only]) when game.GetHeroOfPlayerID(only.PlayerID) is { } hero =>
                Say("LKey_Move Beside", NameOf(only), NameOf(hero.fighterID)),
            (HowManyMovePoints.MovePointType.AnyAdjacentToFightOpponent, [var only])
                when game.GetFightSideAgainst(only.PlayerID) is { FighterID: var opponent } =>
                Say("LKey_Move Beside", NameOf(only), NameOf(opponent)),
            _ => Say("LKey_Hint Choose Fighter To Move"),
        };
    }

    private Sentence AskForFog()
    {
        var movement = game.CurrentFogMovementData!;
        var isOne = !movement.HowManyFogsCanMakeMove.AllowsMoreThan(1);
        // The number is told only for a concrete distance, and no boost is added to it as it is
        // for fighters.
        return movement.HowManyMovePoints.type == HowManyFogMovePoints.MovePointType.Concrete
            ? Say(isOne ? "LKey_Move Fog Token" : "LKey_Move Fog Tokens", movement.HowManyMovePoints.value)
            : Say(isOne ? "LKey_Move Fog Token Anywhere" : "LKey_11_01_Help");
    }
}
