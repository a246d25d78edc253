namespace Orvane.AI;

// Where fighters stand, whom they reach, and what hurts and heals them. Sets of fighters on the board are masks of their spaces.
public sealed partial class AIGameState
{
    public ulong Occupied => _now.SpacesOfTeam[0] | _now.SpacesOfTeam[1];
    public bool GameEnded => _now.BeatenTeams != 0;

    public bool IsBeaten(int team) => Bits.Has(_now.BeatenTeams, team);

    public int FighterOn(int space) => Bits.Has(Occupied, space) ? _now.Occupants[space] : InvalidID;

    public ulong EnemiesOf(int player) => _now.SpacesOfTeam[TeamOf(player) ^ 1];

    public ref AIFighter Hero(int player) => ref Fighter(HeroOf(player));

    /// <summary>The ids of all the player's fighters, standing or not.</summary>
    public Bits FightersOf(int player) => new(((1ul << Player(player).FighterCount) - 1) << HeroOf(player));

    /// <summary>The ids of the player's fighters on the board.</summary>
    public ulong Standing(int player)
    {
        ulong standing = 0;
        foreach (var fighter in FightersOf(player))
        {
            if (Fighter(fighter).IsOnBoard)
                standing |= 1ul << fighter;
        }

        return standing;
    }

    /// <summary>The ids of the player's sidekicks on the board.</summary>
    public ulong StandingSidekicks(int player) => Standing(player) & ~Bits.Of(HeroOf(player));

    /// <summary>The player's first sidekick that is off the board, or <see cref="InvalidID"/>.</summary>
    public int FallenSidekick(int player)
    {
        foreach (var fighter in FightersOf(player))
        {
            if (!IsHero(fighter) && !Fighter(fighter).IsOnBoard)
                return fighter;
        }

        return InvalidID;
    }

    public ulong SpacesOf(ulong fighters)
    {
        ulong spaces = 0;
        foreach (var fighter in new Bits(fighters))
            spaces |= Bits.Of(Fighter(fighter).currentFieldID);
        return spaces;
    }

    /// <summary>The spaces beside the fighter that no closed door cuts off; none when it is off the board.</summary>
    public ulong Beside(int fighter) => Fighter(fighter).currentFieldID is >= 0 and var space ? Board.Neighbours(DoorsKey, space) : 0;

    /// <summary>The spaces that share a zone with the fighter; none when it is off the board.</summary>
    public ulong ZoneOf(int fighter) => Fighter(fighter).currentFieldID is >= 0 and var space ? Board.Zone(DoorsKey, space) : 0;

    public bool AreNeighbours(int fighter, int other) => (Beside(fighter) & Bits.Of(Fighter(other).currentFieldID)) != 0;

    public ulong GetEnemyInZone(int fighter) => ZoneOf(fighter) & EnemiesOf(PlayerOfFighter(fighter));

    public ulong GetAllEnemyInRange(int fighter) =>
        (Beside(fighter) | (Fighter(fighter).IsRanged ? ZoneOf(fighter) : 0)) & EnemiesOf(PlayerOfFighter(fighter));

    /// <summary>The spaces under the player's fog tokens.</summary>
    public ulong FogOf(int player)
    {
        ulong spaces = 0;
        for (var token = 0; token < LogicConst.FogTokenCount; token++)
            spaces |= Bits.Of(Fog(player, token));
        return spaces;
    }

    /// <summary>With a partner, a player goes on as long as one of his fighters lives.</summary>
    public bool IsDefeated(int player) => !Hero(player).IsAlive && Standing(player) == 0;

    /// <summary>Rage counts only while Beowulf stands on the board.</summary>
    public int RageOf(int player) => KnowsRage(player) ? Player(player).SpecialActionData : 0;

    public void ChangeRage(int player, int by)
    {
        if (KnowsRage(player))
            Player(player).SpecialActionData = (sbyte)Math.Min(RageOf(player) + by, LogicConst.MaxRage);
    }

    /// <summary>Puts the fighter on a free space, or takes it off the board with <see cref="InvalidID"/>.</summary>
    public void Place(int fighter, int space)
    {
        ref var spaces = ref _now.SpacesOfTeam[TeamOf(PlayerOfFighter(fighter))];
        ref var field = ref Fighter(fighter).currentFieldID;
        spaces = spaces & ~Bits.Of(field) | Bits.Of(space);
        field = (sbyte)space;
        if (space >= 0)
            _now.Occupants[space] = (sbyte)fighter;
    }

    public void Swap(int fighter, int other)
    {
        var (here, there) = (Fighter(fighter).currentFieldID, Fighter(other).currentFieldID);
        Place(fighter, InvalidID);
        Place(other, here);
        Place(fighter, there);
    }

    /// <summary>All damage goes through here: a Beowulf who survives it gains rage, a fighter without health leaves the board.</summary>
    public void DealDamage(int fighter, int damage)
    {
        ref var hurt = ref Fighter(fighter);
        if (damage <= 0 || !hurt.IsAlive)
            return;
        hurt.hp = (sbyte)Math.Max(0, hurt.hp - damage);
        var player = PlayerOfFighter(fighter);
        if (!hurt.IsAlive)
            Place(fighter, InvalidID);
        if (!IsHero(fighter))
            return;
        if (hurt.IsAlive)
            ChangeRage(player, 1);
        else if (PlayerCount == LogicConst.MinPlayers || !Hero(player ^ 2).IsAlive)
            _now.BeatenTeams |= (byte)(1 << TeamOf(player));
    }

    /// <summary>Hurts whoever stands on the spaces.</summary>
    public void DealDamageOn(ulong spaces, int damage)
    {
        foreach (var space in new Bits(spaces & Occupied))
            DealDamage(_now.Occupants[space], damage);
    }

    /// <summary>Who has fallen stays down.</summary>
    public void Heal(int fighter, int health)
    {
        ref var healed = ref Fighter(fighter);
        if (healed.IsAlive && health > 0)
            healed.hp = (sbyte)Math.Min(healed.maxHP, healed.hp + health);
    }

    private bool KnowsRage(int player) => Player(player).Character == FighterCharacterType.Beowulf && Hero(player).IsOnBoard;
}
