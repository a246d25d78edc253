namespace Orvane.AI;

/// <summary>
/// A whole game as the opponent simulates it. All that changes lies in one struct without references, so a copy is one assignment.
/// </summary>
public sealed partial class AIGameState(AIBoard board, AICardsHelper cards, Chance random)
{
    private Changing _now;

    public AIBoard Board => board;
    public AICardsHelper Cards => cards;
    public Chance Random { get; set; } = random;
    public int PlayerCount { get; } = cards.Decks.Length;

    public ref GameStateManager Phases => ref _now.Phases;
    public ref TurnOwnerController Turn => ref _now.Turn;
    public ref AIBattle Battle => ref _now.Battle;
    public ref ManeuverHelper ManeuverHelper => ref _now.Maneuver;
    public ref AIDiscardHelper DiscardHelper => ref _now.Discard;
    public ref AIDealDamageToFighterHelper DamageHelper => ref _now.Damage;
    public ref ProphecyHelper ProphecyHelper => ref _now.Prophecy;
    public ref BegunMove Begun => ref _now.Begun;

    /// <summary>A bit for each door that is closed.</summary>
    public ref byte DoorsKey => ref _now.DoorsKey;

    /// <summary>The space to which the last movement of fog took a token, or <see cref="InvalidID"/>.</summary>
    public ref sbyte LastMovedFog => ref _now.LastMovedFog;

    public ref AIPlayerState Player(int player) => ref _now.Players[player];

    public ref AIFighter Fighter(int fighter) => ref _now.Fighters[fighter];

    /// <summary>The space of one of the player's fog tokens.</summary>
    public ref sbyte Fog(int player, int token) => ref _now.Fog[player * LogicConst.FogTokenCount + token];

    public void FullCopy(AIGameState other) => _now = other._now;

    public AIGameState GetCopy() => new(board, cards, Random) { _now = _now };

    private struct Changing
    {
        public InlineArray4<AIPlayerState> Players;
        public FighterSlots Fighters;
        public SpaceSlots Occupants;
        public InlineArray2<ulong> SpacesOfTeam;
        public InlineArray12<sbyte> Fog;
        public sbyte LastMovedFog;
        public byte DoorsKey;

        /// <summary>A bit for each team that has lost all its heroes.</summary>
        public byte BeatenTeams;
        public GameStateManager Phases;
        public TurnOwnerController Turn;
        public AIBattle Battle;
        public ManeuverHelper Maneuver;
        public AIDiscardHelper Discard;
        public AIDealDamageToFighterHelper Damage;
        public ProphecyHelper Prophecy;
        public BegunMove Begun;
    }

    [InlineArray(30 + MostFighters)]
    private struct FighterSlots
    {
        private AIFighter _first;
    }

    [InlineArray(MostSpaces)]
    private struct SpaceSlots
    {
        private sbyte _first;
    }
}
