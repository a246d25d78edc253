namespace Orvane.AI;

/// <summary>Values the position of a state for one player, as a sum of terms: the higher, the better for him.</summary>
public sealed partial class HeuristicManagerSkirmora(AIGameState state, int player, AIStaticValues values)
{
    private const int PointsForWinning = 500;

    /// <summary>Cards count in a finished game too, so without these a player would first draw some and only then win.</summary>
    private const int PointsForWinningAtOnce = 1000;
    private const int PenaltyForWastedCard = -500;

    /// <summary>With a partner the game goes on without a hero, but half of it is lost.</summary>
    private const int PointsForHeroOfTeam = 750;

    private readonly int _otherTeam = TeamOf(player) ^ 1;

    public HeuristicValues Weights { get; } = values.OptimizationValues ?? HeuristicValues.Of(state.Player(player).Character);

    /// <param name="rollout">The position is the end of a rollout, where cards count more and places less.</param>
    public int CalculateHeuristic(bool rollout) =>
        DamageDealtHeuristic() + DamageReceivedHeuristic() + Winner() + FallenHeroesOfTeams() + CardHeuristic(rollout) + WastedCards()
        + AttackRangeHeuristic(rollout) + CardsInDeckHeuristic(rollout) + (values.useSpecialistHeurystics ? SpecialistTerms(rollout) : 0);

    /// <summary>One of a crowd counts as its share of it.</summary>
    private float SidekickFactor(int owner) => state.Player(owner).Character switch
    {
        FighterCharacterType.Medusa => 1 / 3f,
        FighterCharacterType.RobinHood => 0.25f,
        _ => 1,
    };

    private bool HasActionLeft() => state.Turn.turnOwner == player && state.Turn.movesLeft > 0;

    private int DamageDealtHeuristic()
    {
        float dealt = 0;
        for (var enemy = _otherTeam; enemy < state.PlayerCount; enemy += 2)
        {
            foreach (var id in state.FightersOf(enemy))
            {
                if (state.Fighter(id) is { StartHP: > 0 } fighter)
                    dealt += (fighter.StartHP - fighter.hp) * 100f / fighter.StartHP * WeightOf(id);
            }
        }

        return (int)(dealt * Weights.Aggression);

        float WeightOf(int fighter) => IsHero(fighter) ? values.attackingHeroMultiplier : SidekickFactor(PlayerOfFighter(fighter));
    }

    private int DamageReceivedHeuristic()
    {
        const int pointsForReturning = 33;

        // A hero in danger thinks little of his sidekicks.
        var hero = state.Hero(player);
        var sidekickWeight = SidekickFactor(player) * Weights.SidekickHealth * (hero.hp < hero.maxHP / 2 ? 0.2f : 1);
        float health = 0;
        foreach (var id in state.FightersOf(player))
        {
            var fighter = state.Fighter(id);
            if (fighter.StartHP > 0)
                health -= (fighter.StartHP - fighter.hp) * 100 / fighter.StartHP * (IsHero(id) ? Weights.HeroHealth : sidekickWeight);
            else if (fighter.IsAlive)
                health += pointsForReturning;
        }

        return (int)(health * Weights.Defence);
    }

    private int Winner()
    {
        var winner = SkirmoraWinCondition.WinnerID(state, player);
        if (winner == InvalidID)
            return 0;
        var points = values.newHeuristicsCalculation
            ? values.PointsForWinning ?? PointsForWinning
            : (values.PointsForWinning ?? (int)((Weights.Aggression + Weights.Defence) * 550)) / (state.Turn.endTurns + 1);
        if (!state.Turn.HasActionEnded)
            points += PointsForWinningAtOnce;
        return winner == _otherTeam ? -points : points;
    }

    private int FallenHeroesOfTeams()
    {
        if (state.PlayerCount == LogicConst.MinPlayers)
            return 0;
        var points = 0;
        for (var anyone = 0; anyone < state.PlayerCount; anyone++)
        {
            if (!state.Hero(anyone).IsAlive)
                points += TeamOf(anyone) == _otherTeam ? PointsForHeroOfTeam : -PointsForHeroOfTeam;
        }

        return points;
    }

    /// <summary>The cards that somebody is left to play; five of them are the best hand.</summary>
    private int CardHeuristic(bool rollout)
    {
        const int bestHand = 5;
        uint playable = 0;
        foreach (var fighter in state.FightersOf(player))
            playable |= state.Fighter(fighter).IsAlive ? state.Cards.Decks[player].CardsFor(fighter) : 0;
        playable &= state.Player(player).cardsInHand;

        var count = Bits.Count(playable);
        var worth = 0;
        foreach (var card in new Bits(playable))
            worth += state.Cards[player * MostCards + card].Worth;
        if (!values.newHeuristicCardValues)
            worth = (int)(Weights.Card * Math.Min(count, bestHand - 1));
        var size = (int)(Weights.Card * (bestHand - Math.Abs(count - bestHand)));
        return (int)((rollout ? 1 : 0.2f) * (values.heuristicCardValuesMultiplier * (worth + size)));
    }

    private int WastedCards() =>
        (state.Player(player).WastedFeint ? PenaltyForWastedCard : 0)
            + (state.Player(player).BoostedWithGoodCard ? PenaltyForWastedCard : 0);

    /// <summary>Whoever acts next is glad of targets, the more so with a full hand.</summary>
    private int AttackRangeHeuristic(bool rollout)
    {
        if (!values.newHeuristicsCalculation)
            return 0;
        var isOwnTurn = HasActionLeft();
        float reach = 0;
        for (var acting = isOwnTurn ? TeamOf(player) : _otherTeam; acting < state.PlayerCount; acting += 2)
        {
            float cards = Bits.Count(state.Player(acting).cardsInHand);
            foreach (var fighter in state.FightersOf(acting))
            {
                foreach (var space in new Bits(state.GetAllEnemyInRange(fighter)))
                    reach += cards / (IsHero(state.FighterOn(space)) ? 7 : 21);
            }
        }

        return (int)(reach * (isOwnTurn ? 20 : -20) * (rollout ? 1 : 3));
    }

    private int CardsInDeckHeuristic(bool rollout)
    {
        if (!values.cardsInDeckHeuristics)
            return 0;
        var points = 0;
        for (var anyone = 0; anyone < state.PlayerCount; anyone++)
            points += state.Player(anyone).cardsAtDiscard.Count * (TeamOf(anyone) == _otherTeam ? 70 : -30);
        return rollout ? points : points / 5;
    }
}
