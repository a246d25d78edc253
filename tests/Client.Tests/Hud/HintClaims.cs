using System.Globalization;
using System.Text.RegularExpressions;

namespace Client.Tests.Hud;

/// <summary>What the sentences of the hint line claim, in English, and how to find out whether it is true.</summary>
internal static class HintClaims
{
    /// <summary>Who reads the hints.</summary>
    public const int Me = 0;

    /// <summary>What a sentence tells: whether it holds after another step of the game, or null while that can't be told yet.</summary>
    public static readonly (string Words, Func<Moment, string[], bool?> Holds)[] Told =
    [
        ("(.+) draws? ([0-9]+) cards?", (moment, said) => moment.Now.GetFirstExpected() is DrawCardEAD ? null
            : moment.Changed(said[0], player => player.cardInHand.Count) == Number(said[1])),
        ("(.+) takes? ([0-9]+) cards? back", (moment, said) =>
            moment.Changed(said[0], player => player.cardInHand.Count) is > 0 and var taken ? taken == Number(said[1]) : null),
        ("(.+) discards? a random card", (moment, said) => moment.Find<DiscardRandomCardEAD>() is not null
            ? moment.Changed(said[0], player => player.cardInHand.Count) == -1 : null),
        ("(.+) discards? a random card. (.+) adds? its boost", (moment, said) => moment.Find<DiscardRandomCardEAD>() is not null
            ? moment.Changed(said[0], player => player.cardInHand.Count) == -1 && moment.Opponent(said[0]) == moment.Player(said[1])
            : null),
        ("(.+) discards? the top card of (?:the|your) deck and adds? its boost", (moment, said) =>
            moment.Changed(said[0], player => player.Deck.CardsOnDrawPile.Count) == -1),
        ("(.+) looks? at (.+) hand", (moment, said) => moment.Find<MarkOpponentHandAsSeenEAD>() is not null
            ? moment.Player(said[1])!.cardInHand.All(card => moment.Now.CardManager.WasSeenBy(card, moment.Player(said[0])!.Id)) : null),
        ("(.+) cancels? all effects of (.+) card", (moment, said) => moment.Find<CancelAllOponentFightEffectsEAD>() is not null
            ? moment.Side(said[1])!.CardsEffectsCancelled && moment.Opponent(said[1]) == moment.Player(said[0]) : null),
        ("(.+) card counts as 0. Nothing can raise it", (moment, said) => moment.Find<IgnoreOpponentsCardsValueEAD>() is not null
            ? moment.Value(said[0]) == 0 : null),
        ("(.+) card now counts as ([0-9]+)", (moment, said) => moment.Find<SetCombatValueEAD>() is not null
            ? moment.Now.CalculateBattlePoints(moment.Side(said[0])).CardValue == Number(said[1]) : null),
        ("(.+) card gets \\+([0-9]+)", (moment, said) => moment.Value(said[0]) - moment.ValueBefore(said[0]) is > 0 and var more
            ? more == Number(said[1]) : null),
        ("The attack deals no damage", (moment, _) => moment.Find<ActivateDamageShieldToTheEndOfTheBattleEAD>() is not null ? true : null),
        ("(.+) deals ([0-9]+) damage to (.+)", (moment, said) => moment.Find<DealDamageEAD>() is { } damage
            ? damage.Damage == Number(said[1]) && moment.IsNamed(damage.FighterID, said[2])
                // Only fighters hurt their own side. What the game itself does to somebody is no blow of his own.
                && (damage.DamageSource.Type != DamageSource.DamageSourceType.Game
                    || moment.Player(said[0])?.Id != damage.FighterID.PlayerID) : null),
        ("(.+) deck is empty: (.+) takes ([0-9]+) damage", (moment, said) => moment.Find<DealDamageEAD>() is { } damage
            ? damage.Damage == Number(said[2]) && moment.IsNamed(damage.FighterID, said[1])
                && moment.Player(said[0]) is { Deck.CardsOnDrawPile.Count: 0 } player && player.Id == damage.FighterID.PlayerID : null),
        ("A maneuver costs Mr. Hyde 1 health", (moment, _) => moment.Find<DealDamageEAD>() is { Damage: 1, FighterID: var hurt }
            ? moment.IsNamed(hurt, "Mr. Hyde") : null),
        ("(.+) recovers ([0-9]+) health", (moment, said) => moment.Find<RecoverHealthEAD>() is { } recovery
            ? moment.IsNamed(recovery.FighterID, said[0]) && Number(said[1]) == moment.Now.GetFighterOfId(recovery.FighterID)!.HitPointsLeft
                - moment.Before.GetFighterOfId(recovery.FighterID)!.HitPointsLeft : null),
        ("(.+) gains ([0-9]+) rage", (moment, said) => moment.Find<IncreaseRageEAD>() is not null
            ? moment.Changed(said[0], player => Part<RageComponent>(player)!.Rage) == Number(said[1]) : null),
        ("(.+) (grows|shrinks)", (moment, said) => moment.Find<SwapAliceSizeEAD>() is not null
            ? Part<AliceSizeComponent>(moment.Player(said[0])!)!.Size == (said[1] == "grows" ? AliceSize.Big : AliceSize.Small) : null),
        ("(.+) takes over", (moment, said) => moment.Find<SwapJekyllHydePersonalityEAD>() is not null
            ? moment.Player(said[0]) is not null : null),
        ("(.+) is defeated", (moment, said) => moment.Find<DefeatFighterEAD>() is { FighterToRemove: var fallen }
            ? moment.IsNamed(fallen, said[0]) : null),
    ];

    /// <summary>What a question says, and whether the rules ask just that.</summary>
    public static readonly (string Words, Func<GameModel, ExpectedActionData_core, string[], bool> Holds)[] Asked =
    [
        ("Move a fog token up to ([0-9]+) spaces?", (game, _, said) =>
            game.CurrentFogMovementData is { HowManyFogsCanMakeMove.Value: 1, HowManyMovePoints.value: var steps }
            && steps == Number(said[0])),
        ("Move (?:a fog token to any space|the fog tokens to any spaces)", (game, _, _) =>
            game.CurrentFogMovementData is { HowManyMovePoints.type: not HowManyFogMovePoints.MovePointType.Concrete }),
        ("Move your fog tokens up to ([0-9]+) spaces? each", (game, _, said) =>
            game.CurrentFogMovementData is { HowManyFogsCanMakeMove.Value: 0, HowManyMovePoints.value: var steps }
            && steps == Number(said[0])),
        ("Move (.+) up to ([0-9]+) spaces?", (game, _, said) => Offers(game, said[0]) && Steps(game) == Number(said[1])),
        ("Move your (fighters|sidekicks) up to ([0-9]+) spaces? each", (game, _, said) => Steps(game) == Number(said[1])
            && Movers(game) is { Count: > 1 } movers && movers.All(fighter => fighter.PlayerID == Me)
            && movers.All(fighter => game.GetFighterOfId(fighter)!.Type == FighterType.Sidekick) == (said[0] == "sidekicks")),
        ("Move any fighters up to ([0-9]+) spaces? each, opposing ones too", (game, _, said) => Steps(game) == Number(said[0])
            && Movers(game).Exists(fighter => fighter.PlayerID != Me)),
        ("Move up to ([0-9]+) spaces?. Discard a card to add its boost", (game, _, said) => Steps(game) == Number(said[0])
            && game.GetCardsToBoostManeuver().Count > 0),
        ("Move (.+) to any space", (game, _, said) => Offers(game, said[0])),
        ("Move (.+) to any space in the same zone", (game, _, said) => Offers(game, said[0])),
        ("Move (.+) to a space next to (.+)", (game, _, said) => Offers(game, said[0])),
        ("Move (.+) to a free fog token", (game, question, said) =>
            question is TeleportToFogEAD && IsNamed(game, new FighterID(Me, 0), said[0])),
        ("Choose a fighter next to (.+) to take ([0-9]+) damage", (game, question, said) =>
            question is SelectFighterToDealDamageEAD choice && choice.DealDamage == Number(said[1])
            && Own(game).Find(own => IsNamed(game, own.fighterID, said[0])) is { } own
            && choice.Fighters.All(fighter => AreNeighbours(game, own, fighter))),
        ("Choose an opposing fighter in (.+) zone to take ([0-9]+) damage", (game, question, said) =>
            question is SelectFighterToDealDamageEAD choice && choice.DealDamage == Number(said[1])
            && choice.Fighters.All(fighter => fighter.PlayerID != Me) && IsNamed(game, new FighterID(Me, 0), Bare(said[0]))),
        ("Choose who takes ([0-9]+) damage", (_, question, said) =>
            question is SelectFighterToDealDamageEAD choice && choice.DealDamage == Number(said[0])),
        ("Confirm to deal ([0-9]+) damage to every fighter next to (.+), friend or foe", (game, question, said) =>
            question is RemnantOfValorCardEAD && Number(said[0]) == LogicConst.RemnantOfValorDamage
            && IsNamed(game, new FighterID(Me, 1), said[1])),
        ("Discard ([0-9]+) cards?", (_, question, said) => question is SelectCardToDiscardEAD discard
            && discard.HowManyCardToDiscard == Number(said[0]) && discard.CardList.All(card => card.PlayerID == Me)),
        ("Choose ([0-9]+) cards? that (.+) discards", (game, question, said) => question is SelectCardToDiscardEAD discard
            && discard.HowManyCardToDiscard == Number(said[0])
            && discard.CardList.All(card => card.PlayerID != Me && IsNamed(game, new FighterID(card.PlayerID, 0), said[1]))),
        ("You may keep only 7 cards", (game, question, _) => question is SelectCardToDiscardEAD && game.Players[Me].cardInHand.Count > 7),
        ("Discard any number of cards. Each adds ([0-9]+) to your card", (game, question, said) =>
            question is DiscardCardsToIncreaseFightValueEAD discard && discard.ValuePerCard == Number(said[0])
            && discard.AvailableCards.Count == game.Players[Me].cardInHand.Count),
        ("Discard any number of Dr. Jekyll’s cards. Each adds ([0-9]+) to your card", (game, question, said) =>
            question is DiscardCardsToIncreaseFightValueEAD discard && discard.ValuePerCard == Number(said[0])
            && discard.AvailableCards.All(card => game.CardManager.GetCardWithIdOrNULL(card)!
                .GetFirstComponentOfType<JekyllAndHydeCardComponent>()!.RequiredPersonality == JekyllAndHydePersonality.Jekyll)),
        ("Discard a card of value ([0-9]+). Your hero takes damage equal to its boost", (game, question, said) =>
            question is DiscardCardAndTakeDamageEqualToItsBoostEAD discard
            && discard.CardsToSelectFrom.All(card => game.CardManager.GetCardWithIdOrNULL(card)!.PrintedValue == Number(said[0]))),
        ("Confirm to move ([0-9]+) more spaces?", (game, question, said) => question is ConfirmCardToBoostManeuverEAD boost
            && game.CardManager.GetCardWithIdOrNULL(boost.BoostCard)!.PrintedBoostValue == Number(said[0])),
        ("Confirm the boost of ([0-9]+)", (game, question, said) => question is ConfirmAttackCardBoostEAD
            && game.GetFightSideOf(Me)!.CombatValueChangers[^1].BoostValue == Number(said[0])),
        ("Choose ([0-9]+) effects", (game, question, said) => question is SelectOptionsFromListEAD list
            && list.MinToActionsToChoose == Number(said[0]) && list.MaxActionsToChoose == Number(said[0])),
        ("Choose up to ([0-9]+) effects", (_, question, said) => question is SelectOptionsFromListEAD list
            && list.MaxActionsToChoose >= Number(said[0])),
        ("Take ([0-9]+) cards?", (_, question, said) => question is DrawCardFromRevealEAD && Number(said[0]) is 1 or 2),
        ("Put ([0-9]+) cards? back on top of your deck", (_, question, said) =>
            question is SelectCardFromHandToPutBackEAD && Number(said[0]) is 1 or 2),
        ("Place ([0-9]+) (sidekick|fog token)s? in your starting zone", (game, question, said) => question is SelectStartPositionEAD
            && (said[1] == "sidekick"
                ? game.Players[Me].GetAllFighterNotOnBoard().Count
                : game.Players[Me].GetFirstComponentOfType<InvisibleManFogComponent>()!.FogFields.Count(fog => fog.FieldId == -1))
            == Number(said[0])),
        ("Choose where (.+) returns", (game, question, said) => question is RespawnSidekickEAD respawn
            && IsNamed(game, respawn.FighterID, said[0])),
        ("(.+) and (.+) may swap places", (game, question, said) => question is SwapFightersEAD swap
            && IsNamed(game, swap.Fighter1, said[0]) && IsNamed(game, swap.Fighter2, said[1])),
        ("Choose a space in Merlin’s zone", (_, question, _) => question is RestlessSpiritsSelectSpaceEAD),
        ("Choose the hero that Holmes swaps places with", (_, question, _) => question is MasterOfDisguiseCardEAD),
        ("Choose who you are this turn: Dr. Jekyll or Mr. Hyde", (_, question, _) => question is SelectJekyllAndHydePersonalityEAD),
        ("You stay (.+)", (game, _, said) => IsNamed(game, new FighterID(Me, 0), said[0])),
    ];

    /// <summary>Questions that have a number, or may concern one's own side, must say so.</summary>
    public static readonly Dictionary<Type, string> MustSay = new()
    {
        [typeof(SelectFighterToDealDamageEAD)] = "damage",
        [typeof(DiscardCardsToIncreaseFightValueEAD)] = "Each adds",
        [typeof(ContinueMovementEAD)] = "^Move ",
        [typeof(ContinueFogMovementEAD)] = "^Move .*fog token",
        [typeof(SelectCardToDiscardEAD)] = "discard|Discard",
    };

    public static (T Holds, string[] Said)? Understand<T>((string Words, T Holds)[] sentences, string line)
    {
        foreach (var (words, holds) in sentences)
        {
            var found = Regex.Match(line, $"^{words}\\.$");
            List<string> said = [.. found.Groups.Values.Skip(1).Select(part => part.Value)];
            // A name does not reach into the next sentence.
            if (found.Success && !said.Exists(part => Regex.IsMatch(part, "(?<!Dr|Mr)\\. ")))
                return (holds, [.. said]);
        }

        return null;
    }

    public static IEnumerable<string> AllNames() => EnumsLogic.GetAllPlayerCharacterTypes()
        .SelectMany(hero => new[] { LocalizationHelper.GetHeroName(hero), LocalizationHelper.GetSidekickName(hero) })
        .Where(name => name != "").Select(Regex.Escape);

    public static int Number(string said) => int.Parse(said, CultureInfo.InvariantCulture);

    public static string Bare(string owner) => owner.EndsWith("’s", StringComparison.Ordinal) ? owner[..^2] : owner;

    public static bool IsNamed(GameModel game, FighterID fighter, string name) =>
        name.Equals(LanguageManager.GetLocalized($"{LocalizationHelper.NameFighter(fighter, game).Text}:subject"),
            StringComparison.OrdinalIgnoreCase);

    private static T? Part<T>(Player player) where T : Component_core =>
        player.GetAllFighters().Select(fighter => fighter.GetFirstComponentOfType<T>()).FirstOrDefault(part => part is not null);

    private static List<Fighter> Own(GameModel game) => game.Players[Me].GetAllFighterOnBoard();

    private static bool AreNeighbours(GameModel game, Fighter own, FighterID other) =>
        game.GetNeighboursOf(own.PlacesOnBoard[0]).Any(field => field.IsOccupied && field.fighterId == other);

    private static int Steps(GameModel game) =>
        game.CurrentMovementData is { HowManyMovePoints.value: var steps, CurrentBoostValue: var boost } ? steps + boost : -1;

    private static List<FighterID> Movers(GameModel game) => game.CurrentMovementData is not { } movement ? []
        : [.. movement.StillAvailableFighters, .. movement.MovedFightersData.Select(moved => moved.fighterID),
            .. movement.CurrentFighterData is { fighterID: var current } ? [current] : (FighterID[])[]];

    /// <param name="said">"the Harpy", or "the Harpy or Dracula".</param>
    private static bool Offers(GameModel game, string said)
    {
        var movement = game.CurrentMovementData!;
        var offered = movement is { CurrentFighterData.fighterID: var chosen, HowManyFightersCanMakeMove.Value: 1 }
            ? [chosen]
            : Movers(game);
        var names = said.Split(" or ");
        return names.Length == offered.Count && offered.All(fighter => names.Any(name => IsNamed(game, fighter, name)));
    }
}
