namespace Orvane.AI;

// How cards go from one place to another, and what they count in a fight.
public sealed partial class AIGameState
{
    public int AttackValue => ValueOf(Battle.Attacker, Battle.Attacker.effectDisabled ? InvalidID : Battle.BoostCard);
    public int DefenceValue => ValueOf(Battle.Defender, InvalidID);

    /// <summary>The symbol on top of Little Red's discard pile; all of them while it is empty.</summary>
    public LittleRedBasketItem Basket =>
        Cards.BasketPlayer >= 0 && Player(Cards.BasketPlayer).cardsAtDiscard.Top is >= 0 and var top
            ? Cards[top].basketItem
            : LittleRedBasketItem.Wild;

    public ref AIBattleSide SideOf(int player) => ref Battle.Attacker.Player == player ? ref Battle.Attacker : ref Battle.Defender;

    public ref AIBattleSide SideAgainst(int player) => ref Battle.Attacker.Player == player ? ref Battle.Defender : ref Battle.Attacker;

    /// <summary>False when the opponent's card has fixed the value of the player's side, or keeps all damage from his own.</summary>
    public bool CanValueStillCount(int player)
    {
        ref var side = ref SideOf(player);
        return !side.IsIgnored && !side.IsLocked && (Battle.Attacker.Player != player || !Battle.Defender.IsShielded);
    }

    public int VoyagesOf(int player) => Bits.Count(Player(player).cardsAtDiscard.Mask & Cards.Decks[player].Voyages);

    /// <summary>With an empty pile the player's fighters are exhausted instead.</summary>
    public void DrawCard(int player, int howMany = 1)
    {
        for (; howMany > 0 && !GameEnded; howMany--)
        {
            if (DrawCardNoDMG(player) == InvalidID)
                DealDamageOn(SpacesOf(Standing(player)), LogicConst.DamageWhenExhausted);
        }
    }

    /// <returns>The card that came to the hand, or <see cref="InvalidID"/>.</returns>
    public int DrawCardNoDMG(int player)
    {
        var card = Player(player).cardsAtDraw.Pop();
        PutCardInHand(card);
        return card;
    }

    public void PutCardInHand(int card)
    {
        if (card >= 0)
            Player(FindCardOwner(card)).cardsInHand |= BitOf(card);
    }

    public void PutCardOnDiscard(int card)
    {
        if (card >= 0)
            Player(FindCardOwner(card)).cardsAtDiscard.Push(card);
    }

    /// <summary>Moves name a design, and any copy of it will do.</summary>
    /// <returns>The copy that left the hand.</returns>
    public int TakeFromHand(int design) => Cards.TakeCopy(design, ref Player(FindCardOwner(design)).cardsInHand);

    /// <inheritdoc cref="TakeFromHand"/>
    public int Discard(int design)
    {
        var card = TakeFromHand(design);
        PutCardOnDiscard(card);
        return card;
    }

    /// <returns>The boost of the card; 0 when the hand was empty.</returns>
    public int DiscardAtRandom(int player)
    {
        ref var hand = ref Player(player).cardsInHand;
        if (hand == 0)
            return 0;
        var card = Random.PickDiscard(player, hand);
        hand &= ~BitOf(card);
        PutCardOnDiscard(card);
        return Cards[card].boostValue;
    }

    /// <summary>Lets somebody choose cards of a player's hand to discard, when there are any.</summary>
    public void AskToDiscard(int chooser, int player, int howMany)
    {
        DiscardHelper = new AIDiscardHelper(player, Player(player).cardsInHand, howMany);
        if (DiscardHelper.CardToDiscardCounter > 0)
            Phases.AddAsCurrent(GameState.Discard, chooser);
    }

    /// <summary>Lets the player hurt one of the fighters on the spaces, when there are any.</summary>
    public void AskToDealDamage(int player, ulong spaces, int damage, GameState phase = GameState.DealFighterDamage)
    {
        DamageHelper = new AIDealDamageToFighterHelper(spaces & Occupied, damage);
        if (DamageHelper.Spaces != 0)
            Phases.AddAsCurrent(phase, player);
    }

    /// <summary>Lets the player move fighters, when there are any.</summary>
    public void AskToMove(int player, in ManeuverHelper maneuver, GameState phase = GameState.Maneuver)
    {
        ManeuverHelper = maneuver;
        if (maneuver.UnMovedFighters != 0)
            Phases.AddAsCurrent(phase, player);
    }

    private int ValueOf(in AIBattleSide side, int boostCard) => side.Card < 0 || side.IsIgnored
        ? 0
        : (side.SetValue >= 0 ? side.SetValue : Cards[side.Card].atkDefValue) + side.Boost + Cards.BoostOf(boostCard);
}
