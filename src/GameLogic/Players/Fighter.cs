namespace Orvane.Logic;

/// <summary>A hero or a sidekick: who it is, its health and where it stands.</summary>
public sealed class Fighter : Entity_core
{
    public Fighter(FighterCharacterType fighterCharacter, FighterType type, AttackType attackType, int hitPoints, int printedMoveValue,
        FighterID fighterID, SkinType skin = SkinType.Basic)
    {
        this.fighterID = fighterID;
        FighterCharacter = fighterCharacter;
        Type = type;
        AttackType = attackType;
        HitPointsLeft = MaxHitPoints = hitPoints;
        PrintedMoveValue = printedMoveValue;
        if (type != FighterType.Hero)
            return;
        if (HeroTable.Find(fighterCharacter.ToPlayerCharacterType())?.FighterAbility?.Invoke() is { } ability)
            AddComponent(ability);
        AddComponent(new Skin_core(skin.ToPacketID()));
    }

    public FighterID fighterID { get; private set; }
    public FighterCharacterType FighterCharacter { get; private set; }
    public FighterType Type { get; private set; }
    public AttackType AttackType { get; private set; }

    /// <summary>A fighter is defeated at 0 or less.</summary>
    public int HitPointsLeft { get; set; }
    public int MaxHitPoints { get; private set; }
    public int PrintedMoveValue { get; private set; }

    /// <summary>The space it stands on; empty while it is off the board.</summary>
    public IReadOnlyList<int> PlacesOnBoard { get; set; } = [];

    /// <summary>Where its current or next move starts.</summary>
    public IReadOnlyList<int> PositionAtTheBeginningOfMove { get; set; } = [];

    /// <summary>Where it stood when the current turn started.</summary>
    public IReadOnlyList<int> PositionAtTheBeginningOfTurn { get; set; } = [];

    public bool IsAlive => HitPointsLeft > 0;
    public bool IsOnBoard => PlacesOnBoard.Count > 0;

    public override Fighter GetCopy() => (Fighter)base.GetCopy();

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        fighterID = f.Value(nameof(fighterID), fighterID);
        PlacesOnBoard = f.List(nameof(PlacesOnBoard), PlacesOnBoard);
        FighterCharacter = f.Value(nameof(FighterCharacter), FighterCharacter);
        Type = f.Value(nameof(Type), Type);
        AttackType = f.Value(nameof(AttackType), AttackType);
        HitPointsLeft = f.Value(nameof(HitPointsLeft), HitPointsLeft);
        MaxHitPoints = f.Value(nameof(MaxHitPoints), MaxHitPoints);
        PrintedMoveValue = f.Value(nameof(PrintedMoveValue), PrintedMoveValue);
        PositionAtTheBeginningOfMove = f.List(nameof(PositionAtTheBeginningOfMove), PositionAtTheBeginningOfMove);
        PositionAtTheBeginningOfTurn = f.List(nameof(PositionAtTheBeginningOfTurn), PositionAtTheBeginningOfTurn);
    }
}

/// <summary>The look of a hero's figure, as the number that travels between devices.</summary>
public sealed class Skin_core(int skinType) : Component_core
{
    public int SkinType { get; set; } = skinType;

    public override void Describe(StateFields f) => SkinType = f.Value(nameof(SkinType), SkinType);
}

/// <summary>On a fighter that an effect has taken off the board: it is placed again when its player's next turn starts.</summary>
public sealed class InvisibleTag : FixedComponent_core;
