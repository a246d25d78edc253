/*
 * Holds what belongs to one player and gives uniform access to it. The card methods address the
 * hand and the three piles of the deck by CardHolderType: they read a list through GetStack and
 * store the changed one through SetStack. The fighter methods search or filter Heroes and
 * SideKicks, which stay empty until SetFighters is called. GetCopy and Describe carry the player
 * over to a copy and to StateFields.
 */
namespace Orvane.Logic;

/// <summary>One seat at the table: the hero it plays, its fighters, its hand and its piles.</summary>
public sealed class Player : Player_core
{
    /// <summary>
    /// Adds the hero's player ability as a component if HeroTable has one for this deck type;
    /// without an entry or an ability the player simply gets none.
    /// </summary>
    public Player(int playerID, PlayerType playerType, string playerName, Deck_core deck, PlayerCharacterType deckType)
        : base(playerID, playerType, playerName)
    {
        Deck = deck;
        PlayerCharacterType = deckType;
        if (HeroTable.Find(deckType)?.PlayerAbility?.Invoke() is { } ability)
            AddComponent(ability);
    }

    public Deck_core Deck { get; private set; }
    public PlayerCharacterType PlayerCharacterType { get; private set; }

    /// <summary>The hand, in the order in which the cards came.</summary>
    public IReadOnlyList<CardID> cardInHand { get; set; } = [];

    /// <summary>The hero, in a list because some rules go through all heroes of a player.</summary>
    public IReadOnlyList<Fighter> Heroes { get; private set; } = [];
    public IReadOnlyList<Fighter> SideKicks { get; private set; } = [];

    /// <summary>
    /// Replaces both lists and keeps the given ones without copying them.
    /// </summary>
    public void SetFighters(IReadOnlyList<Fighter> heroes, IReadOnlyList<Fighter> sideKicks)
    {
        Heroes = heroes;
        SideKicks = sideKicks;
    }

    /// <summary>
    /// Everyone who is not an ally counts as an opponent.
    /// </summary>
    public bool IsOpponentTo(int otherPlayerID) => !GameModel.ArePlayersAllies(Id, otherPlayerID);

    /// <summary>The heroes, then the sidekicks; all the lists of fighters have this order.</summary>
    public List<Fighter> GetAllFighters() => [.. Heroes, .. SideKicks];

    /// <summary>
    /// A new list that can be changed freely, but its fighters are the player's own objects, not
    /// copies.
    /// </summary>
    public List<Fighter> GetAllFighterOnBoard() => [.. GetAllFighters().Where(fighter => fighter.IsOnBoard)];

    public List<Fighter> GetAllFighterNotOnBoard() => [.. GetAllFighters().Where(fighter => !fighter.IsOnBoard)];

    /// <summary>
    /// Null when the fighter is not one of this player's.
    /// </summary>
    public Fighter? GetFighterOfID(FighterID fighterID) => Find(Heroes, fighterID) ?? Find(SideKicks, fighterID);

    public FighterType GetFighterType(FighterID fighterID) => GetFighterOfID(fighterID)?.Type ?? FighterType.Invalid;

    /// <summary>
    /// Also true while there are no heroes, so it means something only after SetFighters.
    /// </summary>
    public bool AreHeroesDefeated() => AreDefeated(Heroes);

    /// <summary>Also true for a player without sidekicks.</summary>
    public bool AreSideKicksDefeated() => AreDefeated(SideKicks);

    /// <summary>
    /// True without sidekicks as well, so for such a player this and AreSideKicksDefeated both
    /// hold.
    /// </summary>
    public bool IsEverySidekickAlive() => SideKicks.All(fighter => fighter.IsAlive);

    /// <summary>The cards in one of the player's places, the top card last.</summary>
    public IReadOnlyList<CardID> GetStack(CardHolderType holder) => holder switch
    {
        CardHolderType.Hand => cardInHand,
        CardHolderType.DrawPile => Deck.CardsOnDrawPile,
        CardHolderType.DiscardPile => Deck.CardsOnDiscard,
        CardHolderType.ReviledPile => Deck.CardsRevealed,
        _ => [],
    };

    /// <summary>Puts a card on top.</summary>
    public void AddCardToStack(CardHolderType holder, CardID card) => SetStack(holder, GetStack(holder).Add(card));

    /// <summary>
    /// The position counts from the bottom, as the top card is last: 0 puts the card under all
    /// others.
    /// </summary>
    public void InsertToStack(CardHolderType holder, CardID card, int position) =>
        SetStack(holder, GetStack(holder).Insert(position, card));

    /// <summary>
    /// Leaves the place as it was and returns NoCardInPile if the card is not there.
    /// </summary>
    public ActionStatus_core RemoveCardFromStack(CardHolderType holder, CardID card)
    {
        if (!GetStack(holder).Remove(card, out var rest))
            return ActionStatus.NoCardInPile;
        SetStack(holder, rest);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// The index of the first match counted from the bottom, or -1 if the card is not there.
    /// </summary>
    public int GetCardIndex(CardHolderType holder, CardID card)
    {
        var stack = GetStack(holder);
        for (var i = 0; i < stack.Count; i++)
        {
            if (stack[i] == card)
                return i;
        }

        return -1;
    }

    /// <summary>
    /// Must cover the same places as GetStack. For any other holder nothing is stored and no error
    /// is raised, so a card added there is lost.
    /// </summary>
    public void SetStack(CardHolderType holder, IReadOnlyList<CardID> cards)
    {
        switch (holder)
        {
            case CardHolderType.Hand:
                cardInHand = cards;
                break;
            case CardHolderType.DrawPile:
                Deck.CardsOnDrawPile = cards;
                break;
            case CardHolderType.DiscardPile:
                Deck.CardsOnDiscard = cards;
                break;
            case CardHolderType.ReviledPile:
                Deck.CardsRevealed = cards;
                break;
        }
    }

    /// <summary>
    /// Gives the copy its own deck and fighters, so that changes to them do not reach this player.
    /// </summary>
    public override Player GetCopy()
    {
        var copy = (Player)base.GetCopy();
        copy.Deck = Deck.GetCopy();
        copy.Heroes = CopyOf(Heroes);
        copy.SideKicks = CopyOf(SideKicks);
        return copy;
    }

    /// <summary>
    /// Each value is handed over and replaced by what comes back, so the same code can both write
    /// out and read in the state. The property names serve as field names, and renaming a property
    /// changes them.
    /// </summary>
    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Deck = f.Object(nameof(Deck), Deck);
        PlayerCharacterType = f.Value(nameof(PlayerCharacterType), PlayerCharacterType);
        cardInHand = f.List(nameof(cardInHand), cardInHand);
        Heroes = f.List(nameof(Heroes), Heroes);
        SideKicks = f.List(nameof(SideKicks), SideKicks);
    }

    private static Fighter? Find(IReadOnlyList<Fighter> fighters, FighterID fighterID)
    {
        for (var i = 0; i < fighters.Count; i++)
        {
            if (fighters[i].fighterID == fighterID)
                return fighters[i];
        }

        return null;
    }

    /// <summary>
    /// A plain loop that ends at the first living fighter; an empty list counts as defeated.
    /// </summary>
    private static bool AreDefeated(IReadOnlyList<Fighter> fighters)
    {
        for (var i = 0; i < fighters.Count; i++)
        {
            if (fighters[i].IsAlive)
                return false;
        }

        return true;
    }

    /// <summary>
    /// Copies the fighters one by one and keeps their order, since a new list alone would still
    /// share them.
    /// </summary>
    private static Fighter[] CopyOf(IReadOnlyList<Fighter> fighters)
    {
        var copies = new Fighter[fighters.Count];
        for (var i = 0; i < copies.Length; i++)
            copies[i] = fighters[i].GetCopy();
        return copies;
    }
}
