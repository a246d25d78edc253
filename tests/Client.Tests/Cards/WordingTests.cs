/*
 * Fills real texts in four languages and compares whole sentences, since spacing, quotation marks
 * and plural forms differ between them. Each row takes one language through the card text builder
 * and the sentence formatter.
 */
namespace Client.Tests.Cards;

public sealed class WordingTests
{
    /// <summary>
    /// Static, so the table is loaded once for all rows.
    /// </summary>
    private static readonly TextTable Texts = TextTable.Load(ContentFolder.Find());

    [Theory]
    [InlineData("English", "Dracula recovers 2 health. A defeated Sister returns in Dracula’s zone.", "Effect of “Feint”",
        "3 Outlaws are defeated by exhaustion.")]
    [InlineData("German", "Dracula erhält 2 Leben zurück. Eine besiegte Schwester kehrt in Draculas Zone zurück.", "Effekt: „Finte“",
        "3 Geächtete fallen durch Erschöpfung.")]
    [InlineData("Polish", "Drakula leczy 2 rany. Pokonana Siostra wraca do strefy Drakuli.", "Efekt: „Zwód”",
        "Wyczerpanie pokonuje 3 Banitów.")]
    [InlineData("Japanese", "ドラキュラの体力を2回復。倒された妖女1体がドラキュラのゾーンに戻る。", "「フェイント」の効果", "無法者3体が疲労で倒されます。")]
    public void A_language_joins_sentences_quotes_titles_and_counts_sidekicks_in_its_own_way(
        string language, string joined, string quoted, string counted)
    {
        // Joins two sentences by the language's own pattern; the Japanese one puts no space
        // between them.
        Assert.Equal(joined, CardDescriptionBuilder.GetCardDescription(9, 1, TimingType.Scheme, withHeaders: false, Find));
        Assert.Equal(quoted, Say("LKey_Tooltip_Card_Effect", new Title(Find("LKey_CardName_0_03"))));
        // The count also picks the form of the name, as in the Polish “3 Banitów”.
        Assert.Equal(counted, Say("LKey_Combat Fallen Exhausted (several)", 3, Named.ByKey("LKey_Sidekick_Outlaw")));

        string Find(string key) => Texts.Find(key, language)!;
        string Say(string key, params object[] parts) => new SentenceFormatter(Texts, language).Fill(Find(key), parts);
    }
}
