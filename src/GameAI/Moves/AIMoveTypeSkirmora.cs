namespace Orvane.AI;

/// <summary>The kinds of moves. The comments tell what their entries hold; -1 in the first one declines.</summary>
public enum MoveId : byte
{
    Invalid = 0,

    /// <summary>Names the card, the attacker and the defender.</summary>
    Attack = 1,

    /// <summary>Names the card, and the value that it guesses.</summary>
    Defense = 2,

    /// <summary>Names the card and its caster.</summary>
    Scheme = 3,

    /// <summary>Names the card.</summary>
    Discard = 4,

    /// <summary>Names the space or mark, then the fighter or the boost card.</summary>
    Maneuver = 5,
    EndAction = 6,
    EndTurn = 7,

    /// <summary>Names the fighter or fog token, then the space.</summary>
    Dispatch = 8,

    /// <summary>Names the card.</summary>
    BoostAttack = 9,

    /// <summary>Holds 0 to take or 1 to put back, then the card.</summary>
    Prophecy = 10,

    /// <summary>Names the fighter.</summary>
    SelectToDealDamage = 11,

    /// <summary>Names the size.</summary>
    AliceSize = 12,

    /// <summary>Holds the mask of the options that are ticked, then the player.</summary>
    Options = 13,

    /// <summary>Names the space on which a sidekick returns.</summary>
    WingedFrenzy = 14,
    HotForTheBattle = 16,

    /// <summary>Holds the key of the doors as they are to be.</summary>
    Door = 20,

    /// <summary>Holds the moment of the fight, from 1; the fourth compares the values.</summary>
    BattleState = 21,
    Steal = 23,
    Bigfoot = 24,

    /// <summary>Names the card.</summary>
    ConfirmSuspicion = 27,

    /// <summary>Names the card.</summary>
    Beastform = 30,

    /// <summary>Names the card.</summary>
    DoMyBidding = 31,

    /// <summary>Names the fighter.</summary>
    RaveningSeduction = 32,

    /// <summary>Names the space or mark, then the token.</summary>
    MoveFog = 34,

    /// <summary>Names Jekyll or Hyde.</summary>
    Personality = 35,

    /// <summary>Names the player.</summary>
    SelectOpponent = 36,

    /// <summary>Names the value.</summary>
    NameValue = 37,

    /// <summary>Names two spaces.</summary>
    RestlessSpirits = 38,
}

/// <summary>A move: its kind and up to three small numbers in one word, so that comparing two takes one step.</summary>
/// <remarks>A card is named by the first copy of its design, so the move is the same in every deal.</remarks>
public readonly record struct AIMoveTypeSkirmora
{
    // What the first entry of a movement holds in place of a space.
    public const int StartMark = -1;
    public const int StayMark = -2;
    public const int EndMark = -3;
    public const int BoostMark = -4;

    public static readonly AIMoveTypeSkirmora MANEUVER_START = new(MoveId.Maneuver, StartMark);
    public static readonly AIMoveTypeSkirmora MANEUVER_END = new(MoveId.Maneuver, EndMark);
    public static readonly AIMoveTypeSkirmora MANEUVER_BOOST_CARD_NOBOOST = new(MoveId.Maneuver, BoostMark, InvalidID);
    public static readonly AIMoveTypeSkirmora CARD_MOVE_DEFENSE_NO_CARD = new(MoveId.Defense, InvalidID);
    public static readonly AIMoveTypeSkirmora END_ACTION = new(MoveId.EndAction);
    public static readonly AIMoveTypeSkirmora END_TURN = new(MoveId.EndTurn);

    private readonly ulong _packed;

    public AIMoveTypeSkirmora(MoveId id) => _packed = (ulong)id;

    public AIMoveTypeSkirmora(MoveId id, int first) => _packed = Pack(id, 1, first, 0, 0);

    public AIMoveTypeSkirmora(MoveId id, int first, int second) => _packed = Pack(id, 2, first, second, 0);

    public AIMoveTypeSkirmora(MoveId id, int first, int second, int third) => _packed = Pack(id, 3, first, second, third);

    public MoveId Id => (MoveId)(byte)_packed;
    public int Count => (byte)(_packed >> 8);

    /// <summary>The player leaves out what he could do.</summary>
    public bool Declines => this[0] == InvalidID;
    internal ulong Packed => _packed;

    public int this[int entry] => (sbyte)(_packed >> (16 + 8 * entry));

    public override string ToString()
    {
        var move = this;
        return $"{NameOf(Id)} {string.Join(' ', Enumerable.Range(0, Count).Select(entry => move[entry]))}";
    }

    private static string NameOf(MoveId id) => id switch
    {
        MoveId.Defense => "DEF",
        MoveId.AliceSize => "ALICJA SIZE",
        MoveId.Steal => "STEAL STATE",
        MoveId.Beastform => "BEASTFORM CARD SLECTION",
        _ => string.Concat($"{id}".Select(letter => char.IsUpper(letter) ? $" {letter}" : $"{letter}")).Trim().ToUpperInvariant(),
    };

    private static ulong Pack(MoveId id, int count, int first, int second, int third) =>
        (ulong)id | (ulong)(byte)count << 8 | (ulong)(byte)first << 16 | (ulong)(byte)second << 24 | (ulong)(byte)third << 32;
}
