using System.Globalization;
using System.Text.RegularExpressions;
using TooltipBoostType = Client.HintHelper.TooltipBoostType;

namespace Client.Tests.Hud;

/// <summary>
/// Holds what hints say against what the rules then do, in games of all heroes. Nothing here knows how a hint is found: a sentence with a
/// name or a number that no line below understands is a fault, too.
/// </summary>
public sealed class HintTruthTests : ClientFixture
{
    private const int Me = 0;

    /// <summary>What a sentence tells: whether it holds after another step of the game, or null while that can't be told yet.</summary>
    private static readonly (string Words, Func<Moment, string[], bool?> Holds)[] Told =
    [
        ("(.+) draws? ([0-9]+) cards?", (moment, said) => moment.Now.GetFirstExpected() is DrawCardEAD ? null
            : moment.Changed(said[0], player => player.cardInHand.Count) == Number(said[1])),
        ("(.+) takes? ([0-9]+) cards? back", (moment, said) =>
            moment.Changed(said[0], player => player.cardInHand.Count) is > 0 and var taken ? taken == Number(said[1]) : null),
        ("(.+) discards? a random card", (moment, said) => moment.Find<DiscardRandomCardEAD>() is not null
            ? moment.Changed(said[0], player => player.cardInHand.Count) == -1 : null),
        ("(.+) discards? a random card. (.+) adds? its boost", (moment, said) => moment.Find<DiscardRandomCardEAD>() is not null
            ? moment.Changed(said[0], player => player.cardInHand.Count) == -1 && moment.Opponent(said[0]) == moment.Player(said[1]) : null),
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
            ? damage.Damage == Number(said[1]) && moment.IsNamed(damage.FighterID, said[2]) : null),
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
        ("(.+) takes over", (moment, said) => moment.Find<SwapJekyllHydePersonalityEAD>() is not null ? moment.Player(said[0]) is not null : null),
        ("(.+) falls", (moment, said) => moment.Find<DefeatFighterEAD>() is { FighterToRemove: var fallen } ? moment.IsNamed(fallen, said[0]) : null),
    ];

    /// <summary>What a question says, beside the kinds of questions that must say it; what it names and counts comes from the rules.</summary>
    private static readonly (string Words, Func<GameModel, ExpectedActionData_core, string[], bool> Holds)[] Asked =
    [
        ("Move a fog token up to ([0-9]+) spaces?", (game, _, said) =>
            game.CurrentFogMovementData is { HowManyFogsCanMakeMove.Value: 1, HowManyMovePoints.value: var steps } && steps == Number(said[0])),
        ("Move (?:a fog token to any space|the fog tokens to any spaces)", (game, _, _) =>
            game.CurrentFogMovementData is { HowManyMovePoints.type: not HowManyFogMovePoints.MovePointType.Concrete }),
        ("Move your fog tokens up to ([0-9]+) spaces? each", (game, _, said) =>
            game.CurrentFogMovementData is { HowManyFogsCanMakeMove.Value: 0, HowManyMovePoints.value: var steps } && steps == Number(said[0])),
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
        ("Move (.+) to a free fog token", (game, question, said) => question is TeleportToFogEAD && IsNamed(game, new FighterID(Me, 0), said[0])),
        ("Choose a fighter next to (.+) to take ([0-9]+) damage", (game, question, said) =>
            question is SelectFighterToDealDamageEAD choice && choice.DealDamage == Number(said[1])
            && choice.Fighters.All(fighter => Own(game).Exists(own => IsNamed(game, own.fighterID, said[0]) && AreNeighbours(game, own, fighter)))),
        ("Choose an opposing fighter in (.+) zone to take ([0-9]+) damage", (game, question, said) =>
            question is SelectFighterToDealDamageEAD choice && choice.DealDamage == Number(said[1])
            && choice.Fighters.All(fighter => fighter.PlayerID != Me) && IsNamed(game, new FighterID(Me, 0), Bare(said[0]))),
        ("Choose who takes ([0-9]+) damage", (_, question, said) =>
            question is SelectFighterToDealDamageEAD choice && choice.DealDamage == Number(said[0])),
        ("Confirm to deal ([0-9]+) damage to every fighter next to (.+), friend or foe", (game, question, said) =>
            question is RemnantOfValorCardEAD && Number(said[0]) == LogicConst.RemnantOfValorDamage && IsNamed(game, new FighterID(Me, 1), said[1])),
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
        ("Confirm to move ([0-9]+) more", (game, question, said) => question is ConfirmCardToBoostManeuverEAD boost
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
    private static readonly Dictionary<Type, string> MustSay = new()
    {
        [typeof(SelectFighterToDealDamageEAD)] = "damage",
        [typeof(DiscardCardsToIncreaseFightValueEAD)] = "Each adds",
        [typeof(ContinueMovementEAD)] = "^Move ",
        [typeof(ContinueFogMovementEAD)] = "^Move .*fog token",
        [typeof(SelectCardToDiscardEAD)] = "discard|Discard",
    };

    public static TheoryData<string> Heroes => [.. AllHeroes];

    private static IEnumerable<string> AllHeroes => Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid)
        .Select(EnumsLogic.GetPlayerCharacterTypeAsHeroNameString);

    [Theory]
    [MemberData(nameof(Heroes))]
    public void A_hint_says_what_is_asked_and_what_then_happens(string hero)
    {
        var faults = new SortedSet<string>();
        foreach (var other in AllHeroes.Where(other => other != hero))
        {
            var run = new GameMoment(GameScenes.ReadSetUp($"{hero},{other},Sarpedon,{other.Length}"), []).PlayUpTo(0);
            var helper = new GameplayHelper(run.Game);
            run = new GameRun(run.Game, [new RandomPlayer(hero.Length), new RandomPlayer(other.Length)]);
            var fight = new WatchedFight(helper);
            while (run.Result is null)
            {
                if ((FindFault(run.Game, helper.HintHelper) ?? fight.FindFault()) is { } fault)
                    faults.Add(fault);
                run.Step();
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Random players seldom come to these questions.</summary>
    [Theory]
    [InlineData("JekyllHyde,Sinbad", typeof(DiscardCardsToIncreaseFightValueEAD), "Discard any number of Dr. Jekyll’s cards. Each adds 2 to your card.")]
    [InlineData("Dracula,Sinbad", typeof(DiscardCardsToIncreaseFightValueEAD), "Discard any number of cards. Each adds 1 to your card.")]
    [InlineData("Alice,InvisibleMan", typeof(ContinueFogMovementEAD), "Move a fog token up to 2 spaces.")]
    [InlineData("Bigfoot,Sinbad", typeof(SelectFighterToDealDamageEAD), "Choose a fighter next to the Jackalope to take 2 damage.")]
    public void A_rare_question_is_asked_in_its_own_words(string heroes, Type question, string hint)
    {
        var moment = GameMoment.Find($"{heroes},Sarpedon,1", (game, _) => game.GetFirstExpected() is { OwnerPlayerId: Me } first
            && first.GetType() == question && AutomaticAnswers.For(game, [first], Me) is null);
        var game = moment.PlayUpTo(moment.Answers.Count).Game;
        var hints = new GameplayHelper(game).HintHelper;
        Assert.Equal(hint, hints.GetLocalizedHintMessageForCurrentGameModelState(out _));
        Assert.Null(FindFault(game, hints));
    }

    private static string? FindFault(GameModel game, HintHelper hints)
    {
        var first = game.GetFirstExpected()!;
        var text = hints.GetLocalizedHintMessageForCurrentGameModelState(out _);
        var owner = GameModel.GetEffectTargetPlayerID(first);
        // The words for several draws stay until the last one. Of a result there is a test of its own.
        if (text == "" || first is ShowFightSummaryEAD or FinishFightEAD or EndGameEAD
            || first is DrawCardEAD && game.Timeline.GetLastDoneTimelineElement()?.EAD is DrawCardEAD last
                && GameModel.GetEffectTargetPlayerID(last) == owner)
            return null;
        var isAutomatic = AutomaticAnswers.For(game, [first], first.OwnerPlayerId) is not null;
        foreach (var line in text.Split('\n'))
        {
            // Who waits reads for whom; whoever is told to act is the one who acts.
            if (line.StartsWith("Waiting for", StringComparison.Ordinal) || line.EndsWith("chooses your attack card.", StringComparison.Ordinal)
                ? owner == Me && !isAutomatic
                : !IsTrue(game, line, isAutomatic, owner))
                return $"{first.GetType().Name} of {owner}: {line}";
        }

        return !isAutomatic && owner == Me && MustSay.TryGetValue(first.GetType(), out var needed) && !Regex.IsMatch(text, needed)
            ? $"{first.GetType().Name} does not say \"{needed}\": {text}"
            : null;
    }

    private static bool IsTrue(GameModel game, string line, bool isAutomatic, int owner)
    {
        if (!isAutomatic && owner == Me && game.GetFirstExpected() is var question && Understand(Asked, line) is { } asked)
            return asked.Holds(game, question!, asked.Said);
        if (Understand(Told, line) is { } told)
            return Happens(game, moment => told.Holds(moment, told.Said));
        // An effect that leads to a question tells it already.
        if (isAutomatic && Understand(Asked, line) is { } later)
            return Happens(game, moment => AutomaticAnswers.For(moment.Now, [moment.Now.GetFirstExpected()!], moment.Now.GetFirstExpectedOwnerId())
                is null ? later.Holds(moment.Now, moment.Now.GetFirstExpected()!, later.Said) : null);
        return !Regex.IsMatch(line, "[0-9]|" + string.Join('|', AllNames())) && (isAutomatic || owner == Me);
    }

    /// <summary>Lets a copy of the game go on, until the sentence has come true or somebody is asked.</summary>
    private static bool Happens(GameModel game, Func<Moment, bool?> holds)
    {
        var now = game.GetCopy();
        for (var steps = 0; steps < 12; steps++)
        {
            var first = now.GetFirstExpected()!;
            if (steps > 0 && holds(new Moment(game, now, steps)) is { } answer)
                return answer;
            // The screen takes this step, though it is none that the rules answer by themselves.
            var pad = first is TakeCardsFomDiscardEAD
                ? new TakeCardsFomDiscardPAD(first.OwnerPlayerId)
                : AutomaticAnswers.For(now, [first], first.OwnerPlayerId);
            if (pad is null || now.PerformAction(pad, PerformType_Core.Automatically) != ActionStatus_core.Ok)
                return false;
        }

        return false;
    }

    private static (T Holds, string[] Said)? Understand<T>((string Words, T Holds)[] sentences, string line)
    {
        foreach (var (words, holds) in sentences)
        {
            if (Regex.Match(line, $"^{words}\\.$") is { Success: true } found && !found.Groups.Values.Skip(1).Any(part => Regex.IsMatch(part.Value, "(?<!Dr|Mr)\\. ")))
                return (holds, [.. found.Groups.Values.Skip(1).Select(part => part.Value)]);
        }

        return null;
    }

    private static IEnumerable<string> AllNames() => Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid)
        .SelectMany(hero => new[] { LocalizationHelper.GetHeroName(hero), LocalizationHelper.GetSidekickName(hero) })
        .Where(name => name != "").Select(Regex.Escape);

    private static int Number(string said) => int.Parse(said, CultureInfo.InvariantCulture);

    private static string Bare(string owner) => owner.EndsWith("’s", StringComparison.Ordinal) ? owner[..^2] : owner;

    private static bool IsNamed(GameModel game, FighterID fighter, string name) =>
        name.Equals(LanguageManager.GetLocalized($"{LocalizationHelper.NameFighter(fighter, game).Text}:subject"), StringComparison.OrdinalIgnoreCase);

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
        var offered = movement is { CurrentFighterData.fighterID: var chosen, HowManyFightersCanMakeMove.Value: 1 } ? [chosen] : Movers(game);
        var names = said.Split(" or ");
        return names.Length == offered.Count && offered.All(fighter => names.Any(name => IsNamed(game, fighter, name)));
    }

    /// <summary>Counts what each fighter loses in a fight, under the name that he has then, and holds its result against that.</summary>
    private sealed class WatchedFight(GameplayHelper helper)
    {
        private readonly Dictionary<string, int> _lost = [];
        private string? _winner;

        private GameModel Game => helper.GameModel;

        public string? FindFault()
        {
            if (Game.CurrentFightInfo is not { } fight)
            {
                _lost.Clear();
                _winner = null;
                return null;
            }

            if (fight.WinnerID != -1)
                _winner ??= NameOf(Game.GetFightSideOf(fight.WinnerID)!.FighterID);
            if (Game.GetFirstExpected() is DealDamageEAD { Damage: > 0 } damage)
                _lost[NameOf(damage.FighterID)] = _lost.GetValueOrDefault(NameOf(damage.FighterID)) + damage.Damage;
            return Game.GetFirstExpected() is FinishFightEAD ? FindFaultInResult() ?? FindFaultInValue(fight.Attacker!)
                ?? FindFaultInValue(fight.Defender!) : null;
        }

        private string? FindFaultInResult()
        {
            var hints = helper.HintHelper;
            var text = $"{hints.GetLocalizedHintMessageForCurrentGameModelState(out _)}\n{hints.GetLocalizedMessageForLossesToEffects()}";
            var told = Regex.Matches(text, "deals (?<n>[0-9]+) damage to (?<who>.+)\\.|(?<who>.+) loses (?<n>[0-9]+) health to")
                .GroupBy(found => found.Groups["who"].Value.ToUpperInvariant())
                .ToDictionary(found => found.Key, found => found.Sum(loss => Number(loss.Groups["n"].Value)));
            foreach (var (name, lost) in _lost)
            {
                if (told.GetValueOrDefault(name) != lost && !text.Contains($"{name} falls", StringComparison.OrdinalIgnoreCase))
                    return $"{name} lost {lost}, and the result says: {text}";
            }

            var caption = hints.GetLocalizedMessageForShowFightSummaryWinner();
            return told.Keys.Except(_lost.Keys).Any() ? $"Nobody but {string.Join(", ", _lost.Keys)} was hurt: {text}"
                : caption.Equals($"{_winner} wins the combat.", StringComparison.OrdinalIgnoreCase) ? null
                : $"{_winner} has won: {caption}";
        }

        /// <summary>An effect is that of the card which was played. What was only discarded, or lay on a pile, has boosted it.</summary>
        private string? FindFaultInValue(PlayerFightInfo side)
        {
            var lines = helper.HintHelper.GetLocalizedMessagesForBoost(side);
            var own = NameOf(side.SelectedCardID);
            var played = new[] { own, NameOf(Game.GetFightSideAgainst(side.FighterID.PlayerID)!.SelectedCardID) };
            var text = string.Join(", ", lines.Select(line => $"{line.LocalizedMessage} {line.Value}"));
            var total = lines.FindLast(line => line.Type is not (TooltipBoostType.Add or TooltipBoostType.Decrease))?.Value
                + lines.Sum(line => line.Type == TooltipBoostType.Add ? line.Value : line.Type == TooltipBoostType.Decrease ? -line.Value : 0);
            if (side.SelectedCardID != CardID.Invalid && !side.HasComponentOfType<IgnoreCardValueTagComponent>()
                && total != Game.CalculateBattlePoints(side).TotalValue)
                return $"The value of {own} does not come about by {text}";
            return lines.Exists(line => Names(line, "Effect of ") is { } effect && effect != own
                || Names(line, "Value set by ") is { } setter && !played.Contains(setter)
                || Names(line, "Boost: ") is { } boost && side.CombatValueChangers.Any(changer =>
                    NameOf(changer.SourceCardID) == boost && changer.SourceCardID == side.SelectedCardID))
                ? $"Beside {own}: {text}"
                : null;
        }

        private static string? Names(HintHelper.TooltipBoostData line, string words) =>
            line.LocalizedMessage.StartsWith(words, StringComparison.Ordinal) ? line.LocalizedMessage[words.Length..] : null;

        private string NameOf(CardID card) => LocalizationHelper.GetLocalizedCardName(Game.CardManager.GetCardWithIdOrNULL(card), Game);

        private string NameOf(FighterID fighter) =>
            LanguageManager.GetLocalized($"{LocalizationHelper.NameFighter(fighter, Game).Text}:subject").ToUpperInvariant();
    }

    /// <summary>A game some steps after a hint.</summary>
    private sealed record Moment(GameModel Before, GameModel Now, int Steps)
    {
        /// <summary>The first step of this kind since the hint.</summary>
        public T? Find<T>() where T : ExpectedActionData_core =>
            Now.Timeline.DoneActions.Skip(Before.Timeline.DoneActions.Count).Select(step => step.EAD).OfType<T>().FirstOrDefault();

        /// <param name="said">"You", "your", "Sinbad" or "Sinbad’s".</param>
        public Player? Player(string said) => said is "You" or "you" or "Your" or "your"
            ? Now.Players[Me]
            : Now.Players.Where(player => player.Id != Me || Now.GetFightSideAgainst(Me) is null)
                .FirstOrDefault(player => IsNamed(new FighterID(player.Id, 0), Bare(said)))
              ?? Now.Players.FirstOrDefault(player => IsNamed(new FighterID(player.Id, 0), Bare(said)));

        public Player? Opponent(string said) => Player(said) is { } player ? Now.GetBattleOpponent(player.Id) : null;

        public PlayerFightInfo? Side(string said) => Player(said) is { } player ? Now.GetFightSideOf(player.Id) : null;

        public int Value(string said) => Now.CalculateBattlePoints(Side(said)).TotalValue;

        public int ValueBefore(string said) => Before.CalculateBattlePoints(Before.GetFightSideOf(Player(said)!.Id)).TotalValue;

        public int Changed(string said, Func<Player, int> count) =>
            Player(said) is { } player ? count(player) - count(Before.Players[player.Id]) : int.MinValue;

        public bool IsNamed(FighterID fighter, string said) => HintTruthTests.IsNamed(Now, fighter, said);
    }
}
