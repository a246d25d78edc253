namespace Orvane.AI;

/// <summary>A player of the simulation: his cards and what his hero keeps count of.</summary>
public struct AIPlayerState
{
    public const int Small = 0;
    public const int Big = 1;
    public const int Jekyll = 0;
    public const int Hyde = 1;

    public uint cardsInHand;

    /// <summary>The cards whose place the searching player doesn't know. None are left after a deal.</summary>
    public uint cardsLeft;
    public CardPile cardsAtDraw;
    public CardPile cardsAtDiscard;
    public FighterCharacterType Character;

    /// <summary>How many of the hidden cards belong in the hand.</summary>
    public byte HiddenInHand;
    public byte FighterCount;
    public byte basicMovementRange;

    /// <summary>Beowulf's rage, Alice's size or the doctor's personality.</summary>
    public sbyte SpecialActionData;

    /// <summary>The Invisible Man is off the board until his next turn.</summary>
    public bool HasVanished;

    // What the evaluation frowns upon in the line so far.
    public bool WastedFeint;
    public bool BoostedWithGoodCard;
    public bool boosted;
}
