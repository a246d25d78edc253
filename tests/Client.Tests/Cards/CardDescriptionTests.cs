/*
 * Checks how a deck and a card index become the text of a card, once as typed parts and once as
 * plain text for a single moment. The builder gets KeyItself as its lookup, so the expected
 * strings show which keys it used and in which order, whatever the translations say.
 */
namespace Client.Tests.Cards;

public sealed class CardDescriptionTests
{
    /// <summary>Deck, card and the parts with their kinds; keys stand for their texts.</summary>
    [Theory]
    [InlineData(3, 10, "DURING COMBAT VoyageEffect:FightDurning|AFTER COMBAT Draw1Card:FightAfter")]
    [InlineData(2, 0, "CardEffect_2_00:None")]
    [InlineData(8, 5, "CardEffect_8_05_0:None|DURING COMBAT CardEffect_8_05_1:FightDurning")]
    [InlineData(4, 8, "CardEffect_4_08_0:Uncancellable|DURING COMBAT CardEffect_4_08_1 <i>CardEffect_4_08_2</i>:FightDurning")]
    [InlineData(5, 3,
        "CardEffect_5_03_2:None|CardEffect_5_03_0 CardEffect_5_01_1:None, LittleRedPelt|CardEffect_5_03_1:None, "
        + "LittleRedKnife|Draw3Cards:None, LittleRedWolfsbane")]
    [InlineData(5, 9, "IMMEDIATELY CancelAllFightEffects:FightStart|CardEffect_5_09:FightStart, LittleRedWolfsbane")]
    [InlineData(1, 4, "")]
    [InlineData(6, 6, "")]
    [InlineData(12, 0, "")]
    [InlineData(-1, 0, "")]
    [InlineData(0, 99, "")]
    public void The_whole_text_comes_in_parts(int deck, int card, string parts)
    {
        // No parts join to an empty string, so the rows that expect one, deck -1 and card 99 among
        // them, demand an empty list and no exception.
        var elements = CardDescriptionBuilder.GetCardDescriptions(deck, card, KeyItself).CardDescriptionElements;
        Assert.Equal(parts, string.Join('|', elements.Select(element => $"{element.Text}:{element.Type}")));
    }

    [Theory]
    [InlineData(4, 0, TimingType.FightDurning, "DURING COMBAT CardEffect_4_00_1 <i>CardEffect_4_00_2</i>")]
    [InlineData(4, 0, TimingType.FightStart, "CardEffect_4_00_0")]
    [InlineData(8, 5, TimingType.FightAfter, "CardEffect_8_05_0")]
    [InlineData(8, 5, TimingType.Invalid, "CardEffect_8_05_0")]
    [InlineData(1, 1, TimingType.Invalid, "CardEffect_1_01_0\nCardEffect_1_01_1")]
    [InlineData(2, 4, TimingType.FightStart, "")]
    public void One_moment_comes_as_plain_text(int deck, int card, TimingType timing, string text) =>
        Assert.Equal(text, CardDescriptionBuilder.GetCardDescription(deck, card, timing, withHeaders: false, KeyItself));

    /// <summary>
    /// The phase pattern leaves the phase's name bare and the sentence pattern joins two texts with
    /// a space. Other keys lose their first five characters, so a shorter key would throw.
    /// </summary>
    private static string KeyItself(string key) => key switch
    {
        "LKey_CombatPhase" => "{0}",
        SentenceFormatter.SentencesKey => "{0} {1}",
        _ => key["LKey_".Length..],
    };
}
