namespace Orvane.Logic;

/// <summary>Alice's size now.</summary>
public sealed class AliceSizeComponent(AliceSize size) : Component_core
{
    public AliceSize Size { get; set; } = size;

    public override void Describe(StateFields f) => Size = f.Value(nameof(Size), Size);
}

/// <summary>Beowulf's rage now.</summary>
public sealed class RageComponent(int rage) : Component_core
{
    public int Rage { get; set; } = rage;

    public override void Describe(StateFields f) => Rage = f.Value(nameof(Rage), Rage);
}

/// <summary>Who of Jekyll and Hyde is in charge now.</summary>
public sealed class JekyllAndHydeAbilityPlayerComponent(JekyllAndHydePersonality personality) : Component_core
{
    public JekyllAndHydePersonality Personality { get; set; } = personality;

    public override void Describe(StateFields f) => Personality = f.Value(nameof(Personality), Personality);
}

/// <summary>At the start of her owner's turn Medusa may damage an enemy in her zone.</summary>
public sealed class MedusaAbilityFighterComponent(int damage = 1) : FixedComponent_core
{
    public int Damage { get; private set; } = damage;

    public override void Describe(StateFields f) => Damage = f.Value(nameof(Damage), Damage);
}

/// <summary>After a fight in which one of the player's fighters attacked, that fighter may move.</summary>
public sealed class RobinHoodAbilityPlayerComponent(int moveRange) : FixedComponent_core
{
    public int MoveRange { get; private set; } = moveRange;

    public override void Describe(StateFields f) => MoveRange = f.Value(nameof(MoveRange), MoveRange);
}

/// <summary>At the end of its owner's turn a Bigfoot without enemies in its zone may draw a card.</summary>
public sealed class BigFootAbilityFighterComponentTag : FixedComponent_core;

/// <summary>An attacking King Arthur may add a second card as a boost.</summary>
public sealed class KingArthurAbilityFighterComponentTag : FixedComponent_core;

/// <summary>Each voyage card on the discard pile lets the player's fighters move one space further.</summary>
public sealed class SinbadAbilityPlayerComponent : FixedComponent_core;

/// <summary>On an expected action: the special ability of that hero made it.</summary>
public sealed class SpecialAbilitySourceTag(PlayerCharacterType playerCharacterType) : FixedComponent_core
{
    public PlayerCharacterType PlayerCharacterType { get; private set; } = playerCharacterType;

    public override void Describe(StateFields f) => PlayerCharacterType = f.Value(nameof(PlayerCharacterType), PlayerCharacterType);
}
