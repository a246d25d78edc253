using static Client.TutorialCast;

namespace Workbench;

/// <summary>Plays the tutorial's script through the rules without a screen, and holds it against decks and board.</summary>
public static class TutorialRehearsal
{
    /// <summary>The cards whose names, numbers or effects the dialogs tell, as they tell them.</summary>
    private static readonly (CardID Card, string Name, int Value, int Boost, string Effects)[] Quoted =
    [
        (Excalibur, "Excalibur", 7, 4, ""),
        (AidTheChosenOne, "Aid the Chosen One", 4, 2, "FightAfter FightAfter"),
        (Regroup, "Regroup", 2, 2, "FightAfter FightAfter"),
        (Skirmish, "Skirmish", 4, 1, "FightAfter"),
        (HolyGrail, "The Holy Grail", 4, 3, "FightAfter"),
        (LadyOfTheLake, "The Lady of the Lake", 0, 2, "Scheme"),
        (EatMe, "Eat Me", 0, 2, "Scheme Scheme"),
        (LookingGlass, "Looking Glass", 2, 3, "FightAfter"),
        (MaxnomeFoe, "Maxnome Foe", 4, 1, "FightDurning"),
        (MomentousShift, "Momentous Shift", 3, 1, "FightDurning"),
    ];

    public static IEnumerable<ScriptableTutorialElement_core> Steps => TutorialChapters.All.SelectMany(chapter => chapter.TutorialElements);

    /// <summary>The game as the tutorial hands it over.</summary>
    /// <exception cref="GameFaultException">The script shows something that the rules would not allow.</exception>
    public static GameModel Play(ContentFolder content)
    {
        var game = new GameModel(TutorialController.GetTutorialNewGameData(TutorialChapters.Arc, 1)!, new StandardDeckLoader(content));
        game.CreateGame(new BoardReader(content).Load(game.MapType).GetBoardModel());
        game.StartGame();
        foreach (var (card, name, value, boost, effects) in Quoted)
        {
            var real = game.CardManager.GetCardWithIdOrNULL(card);
            if ((real?.Name, real?.PrintedValue, real?.PrintedBoostValue) != (name.ToUpperInvariant(), value, boost)
                || string.Join(' ', real!.Effects.Select(effect => effect.Timming)) != effects)
                throw new GameFaultException($"The dialogs know {name} with value {value}, boost {boost} and effects at \"{effects}\".");
        }

        foreach (var (number, step) in Steps.Index())
        {
            var (expected, answer) = (step.GetEAD(), step.GetPAD()!);
            game.FeedTimelineWithPreparedTimeline([expected]);
            var fault = FindFault(game, expected, answer);
            if (fault is null && game.PerformAction(answer, PerformType_Core.Automatically) is var status && status != ActionStatus_core.Ok)
                fault = $"the rules answer {status}";
            if (fault is not null)
                throw new GameFaultException($"At step {number}, {step.Name}: {fault}.");
        }

        return game;
    }

    private static string? FindFault(GameModel game, ExpectedActionData_core expected, PerformedActionData_core answer) =>
        (expected, answer) switch
        {
            (TutorialMoveEAD move, _) when !CanWalk(game, move) => "the fighter can't walk there",
            (_, TutorialStartFightPAD fight) when !game.GetDefendersInRange(new FighterID(fight.attackerId, fight.attackerFighterIndex))
                .Contains(new FighterID(fight.defenderId, fight.defenderFighterIndex)) => "the target is out of range",
            (DealDamageEAD hit, _) when hit.Damage != game.CurrentFightInfo?.DealtDamage =>
                $"the rules deal {game.CurrentFightInfo?.DealtDamage} damage",
            (DealDamageEAD hit, _) when hit.Damage >= game.GetFighterOfId(hit.FighterID)!.HitPointsLeft => "the fighter would fall",
            (RecoverHealthEAD healing, _) when !OffersLookingGlass(game, healing.HowMuch) => "Looking Glass offers something else",
            (TutorialEndTurnEAD end, _) when game.Players[end.OwnerPlayerId].cardInHand.Count > LogicConst.MaxCards =>
                "the hand is over its limit",
            (StartActionEAD start, _) when game.GetFighterMoveValue(game.Players[start.OwnerPlayerId], out _) != MoveValue =>
                $"the move value is not {MoveValue}",
            _ => null,
        };

    private static bool OffersLookingGlass(GameModel game, int health) =>
        game.CardManager.GetCardWithIdOrNULL(LookingGlass)!.Effects[0].ExpectedToInvoke is SelectOptionsFromListEAD
        {
            ActionsToChooseFrom: [[DrawCardEAD, DrawCardEAD], [RecoverHealthTriggerEAD healing], _],
        }
        && healing.HowMuch == health;

    private static bool CanWalk(GameModel game, TutorialMoveEAD move) =>
        game.GetFighterOfId(move.fighterID) is { PlacesOnBoard: [var place] } fighter && place == move.startPosition
        && game.GenerateMoveFighterData(fighter, false, HowManyMovePoints.MovePointType.Concrete, move.range,
            BreadthFirstSearch.DoorMode.BlockMove).Fields.Contains(move.expectedPosition);
}
