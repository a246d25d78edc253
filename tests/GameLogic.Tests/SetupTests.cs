/*
 * Checks what is chosen before a game begins: seats and players have to survive the way through a
 * dictionary and text, and menu choices have to withstand unusable input. The rules of a room are
 * unpacked from a number, and the hero table has to agree with the deck numbers. Each test builds
 * its own values.
 */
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

    [Fact]
    public void A_player_comes_back_from_his_text_and_is_of_one_color_where_it_names_no_skin()
    {
        var player = new NewPlayerData("Ada", PlayerCharacterType.MedusaPlayer, PlayerType.Human, SkinType.Eighties);

        var dict = Extensions.FromJsonToDictionary(Extensions.FromDictionaryToJson(player.toDict()));
        Assert.Equal(["playerName", "playerCharacterType", "playerType", "skinType"], dict.Keys);
        Assert.Equivalent(player, new NewPlayerData(dict));

        // An absent key has to give the default skin, not an exception.
        dict.Remove("skinType");
        Assert.Equal(SkinType.Monocolor, new NewPlayerData(dict).SkinType);
    }

    [Fact]
    public void The_menus_choices_stay_when_no_board_or_no_such_seat_is_given()
    {
        var choices = new NewGameViewData();
        choices.SetTeamPlayVariant(RuleVariantTeamPlay.Enabled);
        choices.SetMapSlotData(new MapSlotData(MapType.Soho, MapSelectionType.NotRandom));

        choices.SetMapSlotData(null);
        // Index 4 names no seat, so the seats must still equal those of a fresh object.
        choices.SetPlayerSlotDataAtIndex(PlayerSlotData.Empty(PlayerType.AIHard), 4);
        Assert.Equal((RuleVariantTeamPlay.Enabled, MapType.Soho), (choices.RuleVariantTeamPlay, choices.MapSlotData.MapType));
        Assert.Equal(new NewGameViewData().PlayerSlotDatas, choices.PlayerSlotDatas);
    }

    /// <summary>
    /// 2 is binary 010 and 6 is 110. Both have the bit of value 2 and give Enabled, 1 lacks it, and
    /// the higher bit in 6 must not disturb the reading.
    /// </summary>
    [Theory]
    [InlineData(1, RuleVariantTeamPlay.Disabled)]
    [InlineData(2, RuleVariantTeamPlay.Enabled)]
    [InlineData(6, RuleVariantTeamPlay.Enabled)]
    public void Rules_of_a_room_are_read_from_their_own_bits(long packed, RuleVariantTeamPlay expected) =>
        Assert.Equal(expected, RulesDataContainer.SetupFromHashedValue(packed).RuleVariantTeamPlay);

    [Fact]
    public void Every_hero_has_his_facts_and_a_deck_number_of_his_own()
    {
        // The table is sorted but the expected list isn't, so that list has to be in ascending
        // order itself.
        Assert.Equal(EnumsLogic.GetAllPlayerCharacterTypes(), HeroTable.All.Select(hero => hero.Hero).Order());
        // Two heroes with the same deck number couldn't both come back from it.
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
            Assert.Equal(hero, EnumsLogic.ToPlayerCharacterTypeFromDeckID(hero.ToDeckID()));
        Assert.Equal(PlayerCharacterType.Invalid, EnumsLogic.ToPlayerCharacterTypeFromDeckID(12));
    }
}
