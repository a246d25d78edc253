namespace GameLogic.Tests;

public class SetupTests
{
    [Fact]
    public void APreferredSeatComesBackFromItsText()
    {
        var seat = new PlayerSlotData(PlayerCharacterType.AlicePlayer, HeroSelectionType.NotRandom, PlayerType.AIHard, SkinType.Eighties);

        var text = Extensions.FromDictionaryToJson(seat.toDict());
        Assert.Equal("{\"playerCharacterType\":[AlicePlayer],\"heroSelectionType\":[NotRandom],\"playerType\":[AIHard],\"skinType\":[Eighties]}", text);
        Assert.Equal(seat, new PlayerSlotData(Extensions.FromJsonToDictionary(text)));
    }

    [Theory]
    [InlineData(1, RuleVariantTeamPlay.Disabled)]
    [InlineData(2, RuleVariantTeamPlay.Enabled)]
    [InlineData(6, RuleVariantTeamPlay.Enabled)]
    public void RulesOfARoomAreReadFromTheirOwnBits(long packed, RuleVariantTeamPlay expected) =>
        Assert.Equal(expected, RulesDataContainer.FromHashedValue(packed).RuleVariantTeamPlay);

    [Fact]
    public void DeckNumbersAndHeroesLeadToEachOther()
    {
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
            Assert.Equal(hero, EnumsLogic.ToPlayerCharacterTypeFromDeckID(hero.ToDeckID()));
        Assert.Equal(PlayerCharacterType.Invalid, EnumsLogic.ToPlayerCharacterTypeFromDeckID(12));
    }
}
