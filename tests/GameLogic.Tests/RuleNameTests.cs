namespace GameLogic.Tests;

public sealed class RuleNameTests
{
    /// <summary>What looks like a rule and belongs to no kind stops the program.</summary>
    [Theory]
    [InlineData("IsActionLegal_MoveFighterPAD", true)]
    [InlineData("isActionLegl_MoveFighterPAD", true)]
    [InlineData("isActionLegal_MoveFighterPad", true)]
    [InlineData("GetAutomaticPAD", false)]
    public void A_mistyped_rule_is_still_taken_for_one(string name, bool isRule) => Assert.Equal(isRule, RuleMethods.LooksLikeRule(name));
}
