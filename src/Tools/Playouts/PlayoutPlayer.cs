using Orvane.Logic.ObjectCore;

namespace Tools.Play;

/// <summary>
/// Measures decks. It knows no card: it tries its answers on copies of the real game, with the hidden cards dealt anew, lets quick
/// players play on to the end of the next turn but one, and takes the answer after which it stands best.
/// </summary>
public sealed class PlayoutPlayer(int seed) : IDecider
{
    private const int PlayoutsOfDecision = 36, FewestPlayoutsOfAnswer = 3, TurnsAhead = 3, SpacesTried = 4, Samples = 24;

    private readonly Random _chance = new(seed);
    private Ranges? _ranges;
    private QuickPlayer? _quick;

    public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        _ranges ??= new Ranges(game.Board);
        _quick ??= new QuickPlayer(seed, _ranges);
        var answers = FindAnswers(game, expected);
        if (answers.Count < 2)
            return answers.FirstOrDefault() ?? _quick.Decide(game, expected);

        var player = expected[0].OwnerPlayerId;
        var worth = new float[answers.Count];
        for (var deal = Math.Max(FewestPlayoutsOfAnswer, PlayoutsOfDecision / answers.Count); deal > 0; deal--)
        {
            // All answers meet the same cards and the same chance, so that few playouts tell them apart.
            var (world, chance) = (DealAnew(game, player), _chance.Next());
            for (var i = 0; i < answers.Count; i++)
                worth[i] += PlayOut(world.GetCopy(), answers[i].GetCopy(), player, chance);
        }

        return answers[Array.IndexOf(worth, worth.Max())];
    }

    /// <summary>The answers that are worth a try; none where the quick player's will do.</summary>
    private List<PerformedActionData_core> FindAnswers(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        var owner = expected[0].OwnerPlayerId;
        if (expected.OfType<MoveFighterEAD>().FirstOrDefault() is { } reach)
            return FindMoves(game, reach);
        if (owner == LogicConsts_core.ControllerActionPlayerID || !expected.Any(IsWorthThought))
            return [];
        var answers = expected.Where(RandomPlayer.IsOpen)
            .SelectMany(action => Enumerable.Range(0, Samples).Select(_ => OfferedAnswers.PickTo(action, game, _chance.Next)))
            .OfType<PerformedActionData_core>();
        if (game.IsCurrentActionSkippable(owner) == ActionStatus_core.Ok)
            answers = answers.Append(new SkipPAD_Core(owner));
        return [.. answers.DistinctBy(KeyOf)];
    }

    private static bool IsWorthThought(ExpectedActionData_core action) => action is StartManeuverEAD or SelectCardForDefenceEAD
        or SelectFighterAsDefenderEAD or SelectOptionsFromListEAD or SelectCardAsFightExtraBoostEAD or DiscardCardsToIncreaseFightValueEAD
        or SelectJekyllAndHydePersonalityEAD or SelectFighterToDealDamageEAD or MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD
        or RestlessSpiritsSelectSpaceEAD or RestlessSpiritsSelectAdjacentSpaceEAD or SelectNewAttackCardForOpponentEAD
        or SelectTargetForRaveningSeductionEAD or TeleportToFogEAD or MakeChoiceDiscardOrLetMoveFogsEAD;

    // Copies of a card are one answer.
    private static object KeyOf(PerformedActionData_core answer) => answer switch
    {
        StartFightWithCardPAD fight => ("fight", fight.CardID.IndexAtDeck),
        StartSchemeWithCardPAD scheme => ("scheme", scheme.SchemeCard.IndexAtDeck),
        SelectCardForDefencePAD defence => ("defence", defence.DefenceCard.IndexAtDeck),
        StartManeuverPAD => "maneuver",
        _ => StateText.Of(answer),
    };

    // For a hero: the best spaces to strike from, the farthest one, a fog token of his, and staying.
    private List<PerformedActionData_core> FindMoves(GameModel game, MoveFighterEAD reach)
    {
        var (move, owner) = (game.CurrentMovementData!.CurrentFighterData!, reach.OwnerPlayerId);
        var fighter = game.GetFighterOfId(move.fighterID)!;
        if (move.Moves.Count > 0 || fighter.Type != FighterType.Hero)
            return [];
        var fields = reach.Fields.Except(fighter.PlacesOnBoard).OrderByDescending(field => _quick!.Rate(game, fighter, field)).ToList();
        var fog = game.Players[owner].GetFirstComponentOfType<InvisibleManFogComponent>()?.GetFoggedFields() ?? [];
        var tried = fields.Take(SpacesTried - 2).Union(fields.TakeLast(1)).Union(fields.Intersect(fog).Take(1));
        return [.. tried.Select(field => new MoveFighterPAD(field, owner)), new FinishCurrentFighterMovePAD(owner)];
    }

    private GameModel DealAnew(GameModel game, int viewer)
    {
        var world = game.GetCopy();
        world.Randomizer.SetSeed(_chance.Next(1 << 24));
        foreach (var player in world.Players)
        {
            // Cards of the running fight are tied to it. What the quick player makes of them tells little.
            var side = world.GetFightSideOf(player.Id);
            var known = player.cardInHand.Where(card => player.Id == viewer || world.CardManager.WasSeenBy(card, viewer)
                || card == side?.SelectedCardID || side?.CombatValueChangers.Any(changer => changer.SourceCardID == card) == true).ToList();
            var hidden = player.cardInHand.Except(known).Concat(player.Deck.CardsOnDrawPile).ToArray();
            _chance.Shuffle(hidden);
            var dealt = player.cardInHand.Count - known.Count;
            player.cardInHand = [.. known, .. hidden[..dealt]];
            player.Deck.CardsOnDrawPile = hidden[dealt..];
            if (side is not null && player.Id != viewer)
                HideAttackCard(world, player, side, viewer);
        }

        return world;
    }

    // Whoever chooses a defence must not know the attack: any card that could have been played takes its place.
    private void HideAttackCard(GameModel world, Player attacker, PlayerFightInfo side, int viewer)
    {
        if (world.GetFirstExpected() is not SelectCardForDefenceEAD || world.CardManager.WasSeenBy(side.SelectedCardID, viewer))
            return;
        var type = world.GetFighterOfId(side.FighterID)!.Type;
        var others = attacker.Deck.CardsOnDrawPile.Append(side.SelectedCardID).Where(id => world.CardManager.GetCardWithIdOrNULL(id)
            is { } card && card.IsTypeOf(CardType.Attack, world) && card.FighterType.HasFlag(type)).ToList();
        if (others.Count == 0)
            return;
        var (real, guessed) = (side.SelectedCardID, others[_chance.Next(others.Count)]);
        attacker.Deck.CardsOnDrawPile = [.. attacker.Deck.CardsOnDrawPile.Select(card => card == guessed ? real : card)];
        attacker.cardInHand = [.. attacker.cardInHand.Select(card => card == real ? guessed : card)];
        side.SelectedCardID = guessed;
    }

    private float PlayOut(GameModel world, PerformedActionData_core answer, int player, int chance)
    {
        if (world.PerformAction(answer, PerformType_Core.Manually) != ActionStatus_core.Ok)
            return float.MinValue / PlayoutsOfDecision;
        var quick = new QuickPlayer(chance, _ranges);
        var run = new GameRun(world, [quick, quick, quick, quick]);
        for (var turns = 0; run.Result is null; run.Step())
        {
            if (world.GetFirstExpected() is StartYourTurnEAD && ++turns == TurnsAhead)
                return world.Players.Sum(other => (GameModel.ArePlayersAllies(other.Id, player) ? 1 : -1) * WorthOf(other));
        }

        return run.Result.Value.winnerTeam == GameModel.GetTeamIDForPlayer(player) ? 30 : -30;
    }

    /// <summary>What a player's position is worth, in points of a hero's health.</summary>
    private static float WorthOf(Player player) =>
        player.Heroes[0].HitPointsLeft
        + player.SideKicks.Sum(sidekick => sidekick.IsAlive ? 1 + 0.45f * sidekick.HitPointsLeft : 0)
        + 0.9f * Math.Min(player.cardInHand.Count, 4) + 0.3f * Math.Clamp(player.cardInHand.Count - 4, 0, 3)
        + 0.6f * Math.Min(player.Deck.CardsOnDrawPile.Count, 8);
}
