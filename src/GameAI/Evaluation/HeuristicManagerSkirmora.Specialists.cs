/*
 * Adds the part of the score that depends on the player's character. CalculateHeuristic asks
 * SpecialistTerms for it only when useSpecialistHeurystics is set, and the character decides which
 * distance terms are summed. In a rollout the terms for keeping away and for sidekicks near their
 * hero are 0, while closeness to enemies still counts a tenth.
 */
namespace Orvane.AI;

// The terms that only some heroes have: archers keep away, fighters close in.
public sealed partial class HeuristicManagerSkirmora
{
    private const int PenaltyForBoosting = -50;
    private const int PointsForRage = 25;

    private int SpecialistTerms(bool rollout)
    {
        var hero = HeroOf(player);
        // Fighter ids of a player follow his hero's, so this is his first sidekick; only
        // SidekickDistance looks at more than one.
        var sidekick = hero + 1;
        return state.Player(player).Character switch
        {
            FighterCharacterType.Medusa or FighterCharacterType.RobinHood =>
                DistanceFromHeuristic(hero, rollout) + (state.Player(player).boosted ? PenaltyForBoosting : 0) + SidekickDistance(rollout),
            FighterCharacterType.KingArthur or FighterCharacterType.LittleRed or FighterCharacterType.SherlockHolmes =>
                DistancesToEnemiesHeuristic(hero, rollout) + DistanceFromHeuristic(sidekick, rollout),
            FighterCharacterType.Beowulf => DistancesToEnemiesHeuristic(hero, rollout) + DistancesToEnemiesHeuristic(sidekick, rollout)
                + state.Player(player).SpecialActionData * PointsForRage,
            FighterCharacterType.Sinbad or FighterCharacterType.Alice or FighterCharacterType.Bigfoot =>
                DistancesToEnemiesHeuristic(hero, rollout) + DistancesToEnemiesHeuristic(sidekick, rollout),
            _ => 0,
        };
    }

    /// <summary>The farther from the enemies, the better.</summary>
    private int DistanceFromHeuristic(int fighter, bool rollout)
    {
        if (rollout || !state.Fighter(fighter).IsOnBoard)
            return 0;
        var points = 0;
        foreach (var space in new Bits(state.EnemiesOf(player)))
        {
            var distance = state.Board.GetDistance(space, state.Fighter(fighter).currentFieldID);
            // NoWay is tested first, so that the marker isn't taken for a number of steps. An
            // enemy 1 space away gives 0, at 3 spaces 30, and one who can't get here as much as
            // one at 10.
            points += distance == AIBoard.NoWay ? 100 : distance < 2 ? 0 : 10 * distance;
        }

        return points;
    }

    /// <summary>The nearer to the enemies, the better, unless one could strike next and there is no card to defend with.</summary>
    private int DistancesToEnemiesHeuristic(int fighter, bool rollout)
    {
        if (!state.Fighter(fighter).IsOnBoard)
            return 0;
        // With an action left the player could still step away or strike first, so only a fighter
        // without both an action and a usable defence is in danger.
        var isHelpless = !HasActionLeft() && (CardsInHandFor(fighter) & state.Cards.Decks[player].Defences) == 0;
        var points = 0;
        foreach (var space in new Bits(state.EnemiesOf(player)))
        {
            var distance = state.Board.GetDistance(space, state.Fighter(fighter).currentFieldID);
            // The penalty replaces the points for closeness: an adjacent enemy gives 50, or -120
            // if he holds an attack he can use. At 11 spaces an enemy gives 0.
            points += distance == 1 && isHelpless && CanAttack(state.FighterOn(space)) ? -120 : 55 - 5 * distance;
        }

        return (int)(points * values.agroMultiplier * (rollout ? 0.1f : 1));
    }

    /// <summary>The nearer the sidekicks are to their hero, the better.</summary>
    private int SidekickDistance(bool rollout)
    {
        if (rollout || !state.Hero(player).IsOnBoard)
            return 0;
        float points = 0;
        // A sidekick 4 spaces away adds nothing, and a farther one costs points. With Medusa's
        // Closeness of 75, one at 1 space adds 225, which makes 2250 in the result.
        foreach (var space in new Bits(state.SpacesOf(state.StandingSidekicks(player))))
            points += Weights.Closeness * (4 - state.Board.GetDistance(state.Hero(player).currentFieldID, space));
        return (int)(points * 10);
    }

    private bool CanAttack(int fighter) => (CardsInHandFor(fighter) & state.Cards.Decks[PlayerOfFighter(fighter)].Attacks) != 0;

    private uint CardsInHandFor(int fighter)
    {
        var owner = PlayerOfFighter(fighter);
        // Hand and deck masks number the cards within one owner's deck, so both must come from the
        // same player.
        return state.Player(owner).cardsInHand & state.Cards.Decks[owner].CardsFor(fighter);
    }
}
