namespace Orvane.Logic;

/// <summary>The optional rules of a game. Packed into one number they travel with an online room.</summary>
public readonly record struct RulesDataContainer(RuleVariantTeamPlay RuleVariantTeamPlay) : IDescribedValue<RulesDataContainer>
{
    /// <summary>The packed form of the plain rules.</summary>
    public const long DefaultHashedValue = (long)RuleVariantTeamPlay.Disabled;

    /// <summary>Team play takes the two lowest bits; those above are free for further rules.</summary>
    private const long TeamPlayMask = 3;

    public static RulesDataContainer SetupFromHashedValue(long hashedValue) => new((RuleVariantTeamPlay)(hashedValue & TeamPlayMask));

    public long GetHashedValue() => (long)RuleVariantTeamPlay;

    public RulesDataContainer Described(StateFields f) => new(f.Value(nameof(RuleVariantTeamPlay), RuleVariantTeamPlay));
}
