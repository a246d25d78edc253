/*
 * Builds a game from the data of chapter 1, compares its cards and board with what the dialogs
 * state, then goes through the steps of the chapters in order. The expected action of a step is
 * fed to the timeline, checked against the state at that moment and then answered. The steps share
 * one GameModel, so a later step depends on what the earlier ones left behind. The first mismatch
 * ends the run with a GameFaultException that names it; otherwise the caller gets the game as the
 * last step left it.
 */
using static Client.TutorialCast;

namespace Workbench;

/// <summary>Plays the tutorial's script through the rules without a screen, and holds it against decks and board.</summary>
public static class TutorialRehearsal
{
    /// <summary>
    /// Types are compared for equality, so a card quoted with this must have exactly these two
    /// flags, not just one of them.
    /// </summary>
    private const CardType Versatile = CardType.Attack | CardType.Defense;

    /// <summary>The cards whose names, colors, numbers or effects the dialogs tell, as they tell them.</summary>
    private static readonly Quote[] Quoted =
    [
        new(Excalibur, "Excalibur", CardType.Attack, FighterType.Hero, 7, 4, ""),
        new(AidTheChosenOne, "Aid the Chosen One", CardType.Attack, FighterType.Any, 4, 2, "FightAfter FightAfter"),
        new(Regroup, "Regroup", Versatile, FighterType.Any, 2, 2, "FightAfter FightAfter"),
        new(Skirmish, "Skirmish", Versatile, FighterType.Any, 4, 1, "FightAfter"),
        new(HolyGrail, "The Holy Grail", CardType.Defense, FighterType.Hero, 4, 3, "FightAfter"),
        new(LadyOfTheLake, "The Lady of the Lake", CardType.Scheme, FighterType.Hero, 0, 2, "Scheme"),
        new(EatMe, "Eat Me", CardType.Scheme, FighterType.Hero, 0, 2, "Scheme Scheme"),
        new(LookingGlass, "Looking Glass", CardType.Defense, FighterType.Any, 2, 3, "FightAfter"),
        new(MaxnomeFoe, "Maxnome Foe", Versatile, FighterType.Any, 4, 1, "FightDurning"),
        new(MomentousShift, "Momentous Shift", Versatile, FighterType.Any, 3, 1, "FightDurning"),
    ];

    /// <summary>The spaces that the dialogs tell to lie in a zone.</summary>
    private static readonly (TerrainType Zone, int[] Spaces)[] Zones = [(RedZone, [0, 5]), (PurpleZone, [5]), (SandZone, [27, 14])];

    /// <summary>
    /// Evaluated anew on each enumeration. The chapters are joined without a break, so the step
    /// number in a fault message counts from 0 across them and not within one chapter.
    /// </summary>
    public static IEnumerable<ScriptableTutorialElement_core> Steps => TutorialChapters.All.SelectMany(chapter => chapter.TutorialElements);

    /// <summary>The game as the tutorial hands it over.</summary>
    /// <exception cref="GameFaultException">The script shows something that the rules would not allow.</exception>
    public static GameModel Play(ContentFolder content)
    {
        var game = new GameModel(TutorialController.GetTutorialNewGameData(TutorialChapters.Arc, 1)!, new StandardDeckLoader(content));
        game.CreateGame(new BoardReader(content).Load(game.MapType).GetBoardModel());
        game.StartGame();
        CheckQuotes(game);
        foreach (var (number, step) in Steps.Index())
        {
            var (expected, answer) = (step.GetEAD(), step.GetPAD()!);
            game.FeedTimelineWithPreparedTimeline([expected]);
            // The checks must run before the answer is performed, because they compare the script
            // with the state that the answer is about to change, such as start position, hit
            // points or piles. A fault found here also keeps the answer from being performed.
            var fault = FindFault(game, expected, answer);
            if (fault is null && game.PerformAction(answer, PerformType_Core.Automatically) is var status && status != ActionStatus_core.Ok)
                fault = $"the rules answer {status.Name}";
            if (fault is not null)
                throw new GameFaultException($"At step {number}, {step.Name}: {fault}.");
        }

        return game;
    }

    private static void CheckQuotes(GameModel game)
    {
        // A missing card becomes null, which differs from any quote and so fails too. The quoted
        // name is put in capitals before the comparison, as the model's names are expected that
        // way: "Eat Me" has to meet "EAT ME".
        foreach (var quote in Quoted)
        {
            var real = game.CardManager.GetCardWithIdOrNULL(quote.Card) is { } card
                ? new Quote(card.ID, card.Name, card.GetCardType(game), card.FighterType, card.PrintedValue, card.PrintedBoostValue,
                    string.Join(' ', card.Effects.Select(effect => effect.Timming)))
                : null;
            if (real != quote with { Name = quote.Name.ToUpperInvariant() })
                throw new GameFaultException($"The dialogs know {quote}, the deck has {real?.ToString() ?? "no such card"}.");
        }

        foreach (var (zone, spaces) in Zones)
        {
            // Only the listed spaces are tested, so a zone may hold more than these. HasFlag lets
            // a space belong to several zones, as space 5 must lie in both the red and the purple
            // one.
            if (spaces.Except(game.Board.Fields.Where(field => field.defaultType.HasFlag(zone)).Select(field => field.Id)).Any())
                throw new GameFaultException($"The dialogs know {zone} as the zone of the spaces {string.Join(", ", spaces)}.");
        }
    }

    /// <summary>
    /// The first arm whose type and guard both match gives the fault; a step that passes its guard
    /// falls through to null. Damage is first held against the current fight, where no fight counts
    /// as a mismatch, and only then against the hit points: 3 damage to a fighter with 3 left is a
    /// fault. A hand of exactly MaxCards still passes.
    /// </summary>
    private static string? FindFault(GameModel game, ExpectedActionData_core expected, PerformedActionData_core answer) =>
        (expected, answer) switch
        {
            (TutorialMoveEAD move, _) when !CanWalk(game, move) => "the fighter can't walk there",
            (_, TutorialStartFightPAD fight) when !game.GetDefendersInRange(new FighterID(fight.attackerId, fight.attackerFighterIndex))
                .Contains(new FighterID(fight.defenderId, fight.defenderFighterIndex)) => "the target is out of range",
            (DealDamageEAD hit, _) when hit.Damage != game.CurrentFightInfo?.DealtDamage =>
                $"the rules deal {game.CurrentFightInfo?.DealtDamage} damage",
            (DealDamageEAD hit, _) when hit.Damage >= game.GetFighterOfId(hit.FighterID)!.HitPointsLeft => "the fighter would fall",
            (GetSpecificCardsFromDeckAndDiscardEAD draw, _) when draw.Cards.Any(card => !IsOnPile(game, card)) =>
                "a card that is drawn lies on no pile",
            (RecoverHealthEAD healing, _) when !OffersLookingGlass(game, healing.HowMuch) => "Looking Glass offers something else",
            (TutorialEndTurnEAD end, _) when game.Players[end.OwnerPlayerId].cardInHand.Count > LogicConst.MaxCards =>
                "the hand is over its limit",
            (StartActionEAD start, _) when game.GetFighterMoveValue(game.Players[start.OwnerPlayerId]) != MoveValue =>
                $"the move value is not {MoveValue}",
            _ => null,
        };

    private static bool IsOnPile(GameModel game, CardID card) => game.Players[card.PlayerID].Deck is var deck
        && (deck.CardsOnDrawPile.Contains(card) || deck.CardsOnDiscard.Contains(card));

    /// <summary>
    /// Reads the card's own effect: three options, of which the first draws two cards, the second
    /// heals by the given amount and the third may be anything. CheckQuotes has already proved that
    /// the card exists with one effect, so the lookup and the index hold.
    /// </summary>
    private static bool OffersLookingGlass(GameModel game, int health) =>
        game.CardManager.GetCardWithIdOrNULL(LookingGlass)!.Effects[0].ExpectedToInvoke is SelectOptionsFromListEAD
        {
            ActionsToChooseFrom: [[DrawCardEAD, DrawCardEAD], [RecoverHealthTriggerEAD healing], _],
        }
        && healing.HowMuch == health;

    /// <summary>
    /// The fighter must stand on exactly one space, the scripted start, and the target must be
    /// among the spaces reachable within the scripted range.
    /// </summary>
    private static bool CanWalk(GameModel game, TutorialMoveEAD move) =>
        game.GetFighterOfId(move.fighterID) is { PlacesOnBoard: [var place] } fighter && place == move.startPosition
        && game.GenerateMoveFighterData(fighter, false, HowManyMovePoints.MovePointType.Concrete, move.range,
            BreadthFirstSearch.DoorMode.BlockMove).Fields.Contains(move.expectedPosition);

    /// <summary>
    /// The comparison relies on the record's value equality. The effects are therefore kept as one
    /// joined string, since an array would be compared by reference.
    /// </summary>
    private sealed record Quote(CardID Card, string Name, CardType Type, FighterType Fighter, int Value, int Boost, string Effects)
    {
        public override string ToString() => $"{Name} ({Type}; for {Fighter}; value {Value}; boost {Boost}; effects at \"{Effects}\")";
    }
}
