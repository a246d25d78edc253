namespace Orvane.Managers;

/// <summary>Lets screens of a certain shape count as small, whatever their size.</summary>
public readonly record struct BreakpointSpecialRuleStruct(
    BreakpointSpecialRuleStruct.BreakpointRuleType BreakpointRule,
    BreakpointSpecialRuleStruct.AspectRatioAndResolutionType RuleIncludedAspectRatioAndResolution)
{
    public enum BreakpointRuleType { Invalid = 0, AlwaysTreatAsSmallScreen = 1 }

    [Flags]
    public enum AspectRatioAndResolutionType { Invalid = 0, AspectRatio4To3 = 1, AspectRatio3To2OrLess = 3 }

    public bool MakesSmall(float aspect) =>
        BreakpointRule == BreakpointRuleType.AlwaysTreatAsSmallScreen
        && (Includes(AspectRatioAndResolutionType.AspectRatio3To2OrLess) && aspect > 1 && aspect < 1.52
            || Includes(AspectRatioAndResolutionType.AspectRatio4To3) && aspect > 1.3 && aspect < 1.35);

    private bool Includes(AspectRatioAndResolutionType shape) => RuleIncludedAspectRatioAndResolution.HasFlag(shape);
}

/// <summary>The rules that hold for every canvas without rules of its own.</summary>
public sealed record ScriptableGlobalBreakpointRules(IReadOnlyList<BreakpointSpecialRuleStruct>? BreakpointSpecialRuleStructs);
