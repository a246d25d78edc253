/*
 * Offers the moves that can open an action and starts the one that is chosen. AddPossiblility
 * lists attacks, schemes and the maneuver, and Performe turns the chosen move into phases. Phases
 * work as a stack: what is added last is played first, so the code adds the end of the action
 * first and the next question last. state.Begun may already fix the card or the fighter, which
 * narrows the list until Performe clears it.
 */
namespace Orvane.AI;

/// <summary>The choice of an action: an attack, a scheme or a maneuver.</summary>
internal sealed class ActionDecision : Decision
{
    /// <summary>What follows the choice of the cards in a fight, up to the comparison of their values.</summary>
    public static void AddMomentsBeforeResolution(AIGameState state)
    {
        ref var battle = ref state.Battle;
        // Read from the bottom up: the defender's immediate effects come first, then the
        // attacker's, then the defender's and the attacker's effects before the comparison. The
        // players are read from state.Battle, so the fight must be set before this call.
        state.Phases.AddAsCurrent(GameState.BattleBefore, battle.Attacker.Player);
        state.Phases.AddAsCurrent(GameState.BattleBefore, battle.Defender.Player);
        state.Phases.AddAsCurrent(GameState.BattleImmidietly, battle.Attacker.Player);
        state.Phases.AddAsCurrent(GameState.BattleImmidietly, battle.Defender.Player);
    }

    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        int player = phase.VertexOwner;
        var deck = state.Cards.Decks[player];
        var begun = state.Begun;
        var hand = state.Player(player).cardsInHand & ~deck.BarredFor(state.Player(player).SpecialActionData);
        // A begun card leaves only itself to play, and the maneuver below is then not offered
        // either.
        if (begun.Card >= 0)
            hand &= BitOf(begun.Card);
        var fighters = begun.Fighter >= 0 ? Bits.Of(begun.Fighter) : state.Standing(player);

        if ((hand & deck.Attacks) != 0)
            AddAttacks(state, player, fighters, hand & deck.Attacks, moves);
        foreach (var card in state.Cards.Designs(player, hand & deck.Schemes))
            AddScheme(state, player, fighters, card, moves);
        if (begun.Card < 0)
            moves.Add(MANEUVER_START);
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        int player = phase.VertexOwner;
        // Left in place, the begun card would narrow the player's next action as well.
        state.Begun = BegunMove.None;
        state.Phases.AddAsCurrent(GameState.EndAction, player);
        if (move.Id == MoveId.Attack)
        {
            Attack(state, player, state.TakeFromHand(move[0]), move[1], move[2]);
        }
        else if (move.Id == MoveId.Scheme)
        {
            // The card leaves the hand before any effect runs, and FinishScheme lies under the
            // effects, so it comes after them.
            state.Phases.AddAsCurrent(GameState.FinishScheme, player, state.TakeFromHand(move[0]));
            state.Phases.AddEffects(state.Cards[move[0]].Scheme, player);
        }
        else
        {
            StartManeuver(state, player);
        }
    }

    /// <summary>Each design is tried once against each enemy, by the first fighter who can.</summary>
    private static void AddAttacks(AIGameState state, int player, ulong fighters, uint attacks, MoveList moves)
    {
        var deck = state.Cards.Decks[player];
        ulong reachedByHero = 0;
        ulong reachedBySidekicks = 0;
        foreach (var fighter in new Bits(fighters))
        {
            // Sidekicks stand in for one another, so a space that an earlier one reached is
            // skipped.
            var targets = state.GetAllEnemyInRange(fighter) & ~reachedBySidekicks;
            foreach (var space in new Bits(targets))
            {
                // Where the hero reaches the space too, a sidekick adds only cards outside
                // HeroCards. If the hero and two sidekicks all reach one enemy, the hero offers
                // his attacks, the first sidekick those the hero can't play, and the second none.
                var cards = attacks & deck.CardsFor(fighter) & ~(Bits.Has(reachedByHero, space) ? deck.HeroCards : 0);
                foreach (var card in state.Cards.Designs(player, cards))
                    moves.Add(new AIMoveTypeSkirmora(MoveId.Attack, card.Design, fighter, state.FighterOn(space)));
            }

            if (IsHero(fighter))
                reachedByHero = targets;
            else
                reachedBySidekicks |= targets;
        }
    }

    private static void AddScheme(AIGameState state, int player, ulong fighters, AICard card, MoveList moves)
    {
        foreach (var fighter in new Bits(fighters))
        {
            if ((state.Cards.Decks[player].CardsFor(fighter) & card.Copies) == 0)
                continue;
            // A begun card skips both tests, because the player is already bound to it.
            if (state.Begun.Card >= 0 || HasTargets(state, player, card) && IsOfUse(state, player, card))
                moves.Add(new AIMoveTypeSkirmora(MoveId.Scheme, card.Design, fighter));
            // The tests don't depend on the fighter, so the first who may play the card settles
            // it, even when no move was added.
            return;
        }
    }

    private static bool HasTargets(AIGameState state, int player, AICard card)
    {
        foreach (var effect in card.Scheme)
        {
            // One effect without a target rules out the scheme, while IsOfUse is content with one
            // useful effect. A card without effects passes here.
            if (!effect.HasTarget(state, player))
                return false;
        }

        return !card.IsWingedFrenzy || state.Hero(player).IsAlive && state.FallenSidekick(player) >= 0;
    }

    /// <summary>
    /// A scheme that changes nothing is only a way to pass: for a player whom a maneuver would hurt. Little Red's fill her basket.
    /// </summary>
    private static bool IsOfUse(AIGameState state, int player, AICard card)
    {
        // StartManeuver draws a card and hurts Hyde. With an empty draw pile, or as Hyde, the
        // player may therefore use any scheme with targets to avoid it.
        if (!card.IsSchemeKnown || player == state.Cards.BasketPlayer || state.Player(player).cardsAtDraw.Count == 0
            || state.Player(player) is { Character: FighterCharacterType.JekyllHyde, SpecialActionData: AIPlayerState.Hyde })
            return true;
        foreach (var effect in card.Scheme)
        {
            if (effect.AreConditionsMet(state, player) && effect.IsWorthACard(state, player))
                return true;
        }

        return false;
    }

    private static void Attack(AIGameState state, int player, int card, int attacker, int defender)
    {
        ref var battle = ref state.Battle;
        // battle refers to state.Battle itself, so this replaces the last fight, and the boosts
        // below must come after it or they would be lost.
        battle = new AIBattle(attacker, card, defender);
        if (IsAlice(state, attacker, AIPlayerState.Big))
            battle.Attacker.Raise(LogicConst.AliceAbilityAttackBoost);
        if (IsAlice(state, defender, AIPlayerState.Small))
            battle.Defender.Raise(LogicConst.AliceAbilityDefenseBoost);
        if (state.Player(battle.Defender.Player).Character == FighterCharacterType.InvisibleMan
            && AICondition.IsOnFog(state, battle.Defender.Player))
            battle.Defender.Raise(LogicConst.InvisibleManAbilityDefenseBoost);

        // Played in reverse: King Arthur's boost if there is one, the defence, the moments before
        // the comparison, the comparison, and the finish. EndAction, added earlier by Performe,
        // follows them all.
        state.Phases.AddAsCurrent(GameState.FinishFight, player);
        state.Phases.AddAsCurrent(GameState.Battle, player);
        AddMomentsBeforeResolution(state);
        state.Phases.AddAsCurrent(GameState.Defensive, battle.Defender.Player);
        // The attack card has already left the hand, so an Arthur who attacks with his last card
        // isn't asked for a boost.
        if (IsHero(attacker) && state.Player(player) is { Character: FighterCharacterType.KingArthur, cardsInHand: not 0 })
            state.Phases.AddAsCurrent(GameState.BoostAttack, player, BoostAttackDecision.KingArthursAbility);
    }

    private static bool IsAlice(AIGameState state, int fighter, int size)
    {
        ref var player = ref state.Player(PlayerOfFighter(fighter));
        // Her size counts only while she fights herself; her sidekick gets neither bonus.
        return player.Character == FighterCharacterType.Alice && IsHero(fighter) && player.SpecialActionData == size;
    }

    private static void StartManeuver(AIGameState state, int player)
    {
        if (state.Player(player) is { Character: FighterCharacterType.JekyllHyde, SpecialActionData: AIPlayerState.Hyde })
            state.DealDamage(HeroOf(player), LogicConst.HydeSpecialAbilityDaage);
        state.DrawCard(player);
        // Range and standing fighters are read after the damage and the draw, so the movement
        // starts from the state that these leave. Voyages add one space each to the basic range.
        var range = state.Player(player).basicMovementRange + state.VoyagesOf(player);
        state.AskToMove(player, new ManeuverHelper(state.Standing(player), MostFighters, range) { CanUseBoost = true, CanUseDoors = true });
    }
}
