namespace Orvane.AI;

// What is decided about cards outside the course of a fight.

/// <summary>The next card of the discard under way.</summary>
internal sealed class DiscardDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        ref var discard = ref state.DiscardHelper;

        // Little Red's last card sets her basket, so any may be the last.
        var mayBeAny = discard.CardToDiscardCounter == 1 && discard.Player == state.Cards.BasketPlayer;
        var open = discard.cardsToDiscard & uint.MaxValue << (mayBeAny ? 0 : discard.FirstOpen);
        foreach (var card in state.Cards.Designs(discard.Player, open))
        {
            if (Bits.Count(open >> card.Design % MostCards) >= discard.CardToDiscardCounter)
                moves.Add(new AIMoveTypeSkirmora(MoveId.Discard, card.Design));
        }
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        ref var discard = ref state.DiscardHelper;
        discard.cardsToDiscard &= ~BitOf(state.Discard(move[0]));
        discard.FirstOpen = (byte)(move[0] % MostCards);
        if (--discard.CardToDiscardCounter > 0)
            state.Phases.AddAsCurrent(phase);
    }
}

/// <summary>The cards turned over: first those to take, then the rest back on the pile, the last on top.</summary>
internal sealed class ProphecyDecision : Decision
{
    public const int Take = 0;
    private const int PutBack = 1;

    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        foreach (var card in state.Cards.Designs(phase.VertexOwner, state.ProphecyHelper.prophecyCards))
            moves.Add(new AIMoveTypeSkirmora(MoveId.Prophecy, state.ProphecyHelper.ToTake > 0 ? Take : PutBack, card.Design));
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        ref var prophecy = ref state.ProphecyHelper;
        var card = state.Cards.TakeCopy(move[1], ref prophecy.prophecyCards);
        if (prophecy.ToTake-- > 0)
            state.PutCardInHand(card);
        else
            state.Player(phase.VertexOwner).cardsAtDraw.Push(card);
        if (prophecy.prophecyCards != 0)
            state.Phases.AddAsCurrent(phase);
    }
}

/// <summary>The options of the effect that the phase names.</summary>
internal sealed class OptionsDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        var list = (SelectOptions)state.Cards.Effects[phase.Argument];
        var choices = list.ChoicesFor(state, phase.VertexOwner);

        // Nobody plays a scheme, or a card that grants several options, to take none.
        if (choices == 0 || state.Battle.IsOn && list.Least < 2)
            moves.Add(new AIMoveTypeSkirmora(MoveId.Options, InvalidID, phase.VertexOwner));
        foreach (var choice in new Bits(choices))
            moves.Add(new AIMoveTypeSkirmora(MoveId.Options, choice, phase.VertexOwner));
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        if (!move.Declines)
            ((SelectOptions)state.Cards.Effects[phase.Argument]).Take(state, phase.VertexOwner, move[0]);
    }
}

/// <summary>The opponent for the effect that the phase names.</summary>
internal sealed class SelectOpponentDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves) =>
        moves.AddEach(MoveId.SelectOpponent, ((OpponentEffect)state.Cards.Effects[phase.Argument]).Opponents(state, phase.VertexOwner));

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move) =>
        ((OpponentEffect)state.Cards.Effects[phase.Argument]).Against(state, phase.VertexOwner, move[0]);
}

/// <summary>The robbed player discards, or declines and lets the thief draw, whom the phase names.</summary>
internal sealed class StealFromTheRichDecision() : YesOrNoDecision(MoveId.Steal)
{
    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        if (move.Declines)
            state.DrawCard(phase.Argument);
        else
            state.AskToDiscard(phase.VertexOwner, phase.VertexOwner, 1);
    }
}

/// <summary>A printed value that the opponent whom the phase names is thought to hold.</summary>
internal sealed class NameValueDecision : Decision
{
    public static ulong Values(AIGameState state, int opponent)
    {
        var deck = state.Cards.Decks[opponent];
        return state.Cards.ValuesOf(opponent, (deck.Attacks | deck.Defences) & ~state.Player(opponent).cardsAtDiscard.Mask) & ~Bits.Of(0);
    }

    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves) =>
        moves.AddEach(MoveId.NameValue, Values(state, phase.Argument));

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        int opponent = phase.Argument;
        var hand = state.Player(opponent).cardsInHand;
        uint matching = 0;
        foreach (var card in state.Cards.Designs(opponent, hand))
        {
            if (card.atkDefValue == move[0])
                matching |= card.Copies & hand;
        }

        state.DiscardHelper = new AIDiscardHelper(opponent, matching, 1);
        if (matching != 0)
            state.Phases.AddAsCurrent(GameState.ConfirmSuspicion, opponent);
    }
}

/// <summary>The card of the named value that is discarded; its boost hurts the player's own hero.</summary>
internal sealed class ConfirmSuspicionDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves) =>
        moves.AddEach(MoveId.ConfirmSuspicion, state.Cards.Designs(phase.VertexOwner, state.DiscardHelper.cardsToDiscard));

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move) =>
        state.DealDamage(HeroOf(phase.VertexOwner), state.Cards.BoostOf(state.Discard(move[0])));
}
