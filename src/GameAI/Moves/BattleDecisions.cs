/*
 * Offers and carries out the choices of a fight: boosting the attack, defending, the cards'
 * effects, the comparison of values and the exchange of an attack card. In a decision, one method
 * lists the moves on offer and the other applies the chosen one. They pass results on through
 * state.Battle, which holds both sides' cards and the outcome. Whatever comes next is put on
 * state.Phases; a phase has already ended when its move is performed, so it comes back only if it
 * is added again.
 */
namespace Orvane.AI;

// The course of a fight after the attack is declared.

/// <summary>One more card for its boost, or none.</summary>
internal sealed class BoostAttackDecision : Decision
{
    /// <summary>In the phase: the card stays face down with the attack, and a cancel takes it too.</summary>
    public const int KingArthursAbility = 1;

    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        moves.Add(new AIMoveTypeSkirmora(MoveId.BoostAttack, InvalidID));
        moves.AddEach(MoveId.BoostAttack, state.Cards.Designs(phase.VertexOwner, state.Player(phase.VertexOwner).cardsInHand));
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        if (move.Declines)
            return;
        // With this argument the card leaves the hand but is kept in BoostCard, and no value is
        // raised here. Otherwise it is discarded at once and its boost raises the owner's side.
        if (phase.Argument == KingArthursAbility)
            state.Battle.BoostCard = (sbyte)state.TakeFromHand(move[0]);
        else
            state.SideOf(phase.VertexOwner).Raise(state.Cards.BoostOf(state.Discard(move[0])));
    }
}

internal sealed class DefenceDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        int player = phase.VertexOwner;
        var deck = state.Cards.Decks[player];
        var hand = state.Player(player).cardsInHand & deck.CardsFor(state.Battle.Defender.Fighter);
        // A defence already begun leaves only that card to choose and no way to decline. A
        // negative Begun.Card means that none is begun.
        if (state.Begun.Card >= 0)
            hand &= BitOf(state.Begun.Card);
        else
            moves.Add(CARD_MOVE_DEFENSE_NO_CARD);

        // Cards that defend only with the right basket are let in here and tested again below
        // against the basket as it is now.
        foreach (var card in state.Cards.Designs(player, hand & (deck.Defences | deck.ChangingWithBasket)))
        {
            if (card.GuessesTheAttack)
            {
                // The guess is part of the move, so a guessing card is offered once for each
                // possible value: with attacks of 2, 3 and 5 it gives three moves.
                foreach (var value in new Bits(ValuesOfAttacks(state)))
                    moves.Add(new AIMoveTypeSkirmora(MoveId.Defense, card.Design, value));
            }
            else if ((card.Copies & deck.Defences) != 0 || (card.DefendsWithBasket & state.Basket) != 0)
            {
                moves.Add(new AIMoveTypeSkirmora(MoveId.Defense, card.Design));
            }
        }
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        // If the begun card stayed set, the next defence would be limited to it.
        state.Begun = BegunMove.None;
        if (!move.Declines)
            state.Battle.Defender.Card = (sbyte)state.TakeFromHand(move[0]);
        if (move.Count > 1)
            state.Battle.Guess = (sbyte)move[1];
    }

    /// <summary>Any attack that this fighter can play and that isn't discarded may lie face down.</summary>
    private static ulong ValuesOfAttacks(AIGameState state)
    {
        // The values come from the attacker's deck, the attacking fighter and the discard pile.
        // Neither the attacker's hand nor the card lying face down is read, so the list of guesses
        // gives nothing away.
        ref var attacker = ref state.Battle.Attacker;
        var deck = state.Cards.Decks[attacker.Player];
        var attacks = deck.Attacks & deck.CardsFor(attacker.Fighter) & ~state.Player(attacker.Player).cardsAtDiscard.Mask;
        return state.Cards.ValuesOf(attacker.Player, attacks);
    }
}

/// <summary>No choice: one side's card does what it does at this moment of the fight.</summary>
internal sealed class BattleMoment(int moment, Func<AICard, AICardEffect[]> effectsOf) : Decision
{
    /// <summary>
    /// The number tells this move from the others that share MoveId.BattleState: 1 to 3 are handed
    /// out in Decisions.Create, and 4 belongs to EndBattleDecision.
    /// </summary>
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves) =>
        moves.Add(new AIMoveTypeSkirmora(MoveId.BattleState, moment));

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        // A side that played no card has a negative one. The pattern tests this before the card is
        // used as an index, and such a side adds no effects.
        if (state.SideOf(phase.VertexOwner).Card is >= 0 and var card)
            state.Phases.AddEffects(effectsOf(state.Cards[card]), phase.VertexOwner);
    }
}

/// <summary>No choice: the values are compared, and a tie goes to the defender.</summary>
internal sealed class EndBattleDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves) =>
        moves.Add(new AIMoveTypeSkirmora(MoveId.BattleState, 4));

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        ref var battle = ref state.Battle;
        // Attack 5 against defence 3 deals 2, and 3 against 5 deals 0 instead of a negative
        // amount. A shield makes it 0 whatever the values are.
        var damage = battle.Defender.IsShielded ? 0 : Math.Max(0, state.AttackValue - state.DefenceValue);
        battle.DealtDamage = (sbyte)damage;
        // Damage alone settles the winner, so a shielded defender wins even against a higher
        // attack.
        battle.winnerID = damage > 0 ? battle.Attacker.Player : battle.Defender.Player;
        state.DealDamage(battle.Defender.Fighter, damage);

        ref var attacker = ref state.Player(battle.Attacker.Player);
        // A feint is wasted on a defender without a card, or with one not marked as good to feint.
        // The negative card has to be tested first, because it can't be an index.
        if (state.Cards[battle.Attacker.Card].IsFeint && (battle.Defender.Card < 0 || !state.Cards[battle.Defender.Card].IsGoodToFeint))
            attacker.WastedFeint = true;
        // The phase added last becomes the current one, so these run in reverse: the defender's
        // effects after combat, then the attacker's, then Robin's special.
        if (attacker.Character == FighterCharacterType.RobinHood)
            state.Phases.AddAsCurrent(GameState.RobinSpecial, battle.Attacker.Player);
        state.Phases.AddAsCurrent(GameState.BattleAfter, battle.Attacker.Player);
        state.Phases.AddAsCurrent(GameState.BattleAfter, battle.Defender.Player);
    }
}

/// <summary>Cards are discarded one by one, each for the value that the phase names, until the player has enough.</summary>
internal sealed class BeastformDecision : Decision
{
    /// <summary>Hyde feeds only on Jekyll's cards.</summary>
    public static uint Candidates(AIGameState state, int player) => state.Player(player).cardsInHand
        & (state.Player(player).Character == FighterCharacterType.JekyllHyde ? state.Cards.Decks[player].JekyllCards : uint.MaxValue);

    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        moves.Add(new AIMoveTypeSkirmora(MoveId.Beastform, InvalidID));
        moves.AddEach(MoveId.Beastform, state.Cards.Designs(phase.VertexOwner, Candidates(state, phase.VertexOwner)));
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        if (move.Declines)
            return;
        state.Discard(move[0]);
        state.SideOf(phase.VertexOwner).Raise(phase.Argument);
        // The same phase with the same argument asks again: with an argument of 2, three discards
        // raise the value by 2 three times. Declining returns before this step and so ends the
        // series.
        state.Phases.AddAsCurrent(phase);
    }
}

/// <summary>The card with which the attacker has to attack; it may be the same again.</summary>
internal sealed class DoMyBiddingDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        ref var attacker = ref state.Battle.Attacker;
        var deck = state.Cards.Decks[attacker.Player];
        // The cards are the attacker's, whoever owns the phase. Each must be in hand, be an
        // attack, suit the attacking fighter and not be barred by the player's SpecialActionData.
        var cards = state.Player(attacker.Player).cardsInHand & deck.Attacks & deck.CardsFor(attacker.Fighter)
            & ~deck.BarredFor(state.Player(attacker.Player).SpecialActionData);
        moves.AddEach(MoveId.DoMyBidding, state.Cards.Designs(attacker.Player, cards));
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        state.Battle.Attacker.Card = (sbyte)state.TakeFromHand(move[0]);
        state.Battle.WasCardExchanged = true;
    }
}
