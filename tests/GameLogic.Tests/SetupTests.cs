namespace GameLogic.Tests;

public sealed class SetupTests
{
    [Fact]
    public void A_preferred_seat_comes_back_from_its_text()
    {
        var seat = new PlayerSlotData(PlayerCharacterType.AlicePlayer, HeroSelectionType.NotRandom, PlayerType.AIHard, SkinType.Eighties);

        var text = Extensions.FromDictionaryToJson(seat.toDict());
        Assert.Equal(
            "{\"playerCharacterType\":[AlicePlayer],\"heroSelectionType\":[NotRandom],\"playerType\":[AIHard],\"skinType\":[Eighties]}",
            text);
        Assert.Equal(seat, new PlayerSlotData(Extensions.FromJsonToDictionary(text)));
    }

    [Theory]
    [InlineData(1, RuleVariantTeamPlay.Disabled)]
    [InlineData(2, RuleVariantTeamPlay.Enabled)]
    [InlineData(6, RuleVariantTeamPlay.Enabled)]
    public void Rules_of_a_room_are_read_from_their_own_bits(long packed, RuleVariantTeamPlay expected) =>
        Assert.Equal(expected, RulesDataContainer.FromHashedValue(packed).RuleVariantTeamPlay);

    [Fact]
    public void Deck_numbers_and_heroes_lead_to_each_other()
    {
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
            Assert.Equal(hero, EnumsLogic.ToPlayerCharacterTypeFromDeckID(hero.ToDeckID()));
        Assert.Equal(PlayerCharacterType.Invalid, EnumsLogic.ToPlayerCharacterTypeFromDeckID(12));
    }
}
