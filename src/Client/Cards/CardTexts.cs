/*
 * Maps a deck and a card number to the parts of that card's rule text. Each deck is an array whose
 * positions are the card numbers, and Decks lists the decks by their id, so inserting or moving an
 * entry gives later cards the wrong text. Find looks a card up, and CardDescriptionBuilder picks
 * the parts for a moment and replaces their keys with localised text. The small methods at the end
 * build the parts and set their moment, header and symbol.
 */
namespace Client;

/// <summary>What the rule text of every card is made of, by deck and by the card's number in it.</summary>
internal static class CardTexts
{
    /// <summary>
    /// It is put in with string interpolation, where doubled braces come out as the single braces
    /// of a key. The arrow has no braces itself, so the key search leaves it alone.
    /// </summary>
    private const string Arrow = "<icon=effect_animation_arrow_2> ";

    /// <summary>
    /// Serves both cards without rule text and lookups that fail, so callers get an empty list and
    /// not null.
    /// </summary>
    private static readonly CardTextPart[] Nothing = [];
    /// <summary>
    /// This array and the ones below are shared by several decks, so a change here shows on all
    /// their cards. They must stay above the decks, as static fields are set in the order of the
    /// text.
    /// </summary>
    private static readonly CardTextPart[] Feint = [Immediately("{CancelAllFightEffects}")];
    private static readonly CardTextPart[] MomentousShift = [During("{MomentousShiftEffect}")];
    private static readonly CardTextPart[] Regroup = [After("{Draw1Card} {RegroupEffect}")];
    private static readonly CardTextPart[] Skirmish = [After("{SkirmishEffect}")];

    /// <summary>
    /// Keys mostly repeat deck and card number, but the position alone decides. Card 14 borrows the
    /// text of card 2 and ties it to the moment after combat.
    /// </summary>
    private static readonly CardTextPart[][] Alice =
    [
        [During("{0_00}")],
        [Any("{Draw2Cards} {ChangeSize}")],
        [Any("{0_02} {ChangeSize}")],
        Feint,
        [After("{0_04} {ChangeSize}")],
        [After("{0_05}")],
        [After($"{{0_06_0}}\n{Arrow}{{Draw2Cards}}\n{Arrow}{{0_06_1}}\n{Arrow}{{0_06_2}}")],
        [After("{0_07} {ChangeSize}")],
        [During("{0_08}")],
        MomentousShift,
        [After("{ChangeSize}")],
        Regroup,
        Skirmish,
        [After("{0_13}")],
        [After("{0_02} {ChangeSize}")],
    ];

    /// <summary>
    /// Card 1 has a part for each of two moments: asked for the time during combat, the builder
    /// returns only the first.
    /// </summary>
    private static readonly CardTextPart[][] KingArthur =
    [
        [After("{1_00}")],
        [During("{1_01_0}"), After("{1_01_1}")],
        [Any("{1_02_0} <i>{1_02_1}</i>")],
        [After("{1_03}")],
        Nothing,
        Feint,
        MomentousShift,
        [During("{1_07_0} <i>{1_07_1}</i>")],
        [Any("{1_08}")],
        Regroup,
        [Any("{1_10}")],
        Skirmish,
        [After("{1_12}")],
        [After("{Draw2Cards}")],
        [After("{1_14}")],
        [Any("{1_15}")],
    ];

    /// <summary>
    /// Card 7 uses a key of King Arthur's deck, so rewording that text changes both cards.
    /// </summary>
    private static readonly CardTextPart[][] Medusa =
    [
        [Any("{2_00}")],
        [After("{2_01}")],
        [After("{2_02}")],
        Feint,
        [After("{2_04}")],
        [After("{2_01}")],
        Regroup,
        [During("{1_07_0}")],
        [After("{Draw1Card}")],
        [After("{2_09}")],
        [Any("{2_10}")],
    ];

    /// <summary>
    /// Cards 9 to 15 pair the shared voyage text during combat with their own effect after it.
    /// </summary>
    private static readonly CardTextPart[][] Sinbad =
    [
        [After("{Draw2Cards}")],
        [After("{Draw1Card}")],
        [After("{Draw1Card}")],
        Feint,
        [After("{3_04}")],
        MomentousShift,
        Regroup,
        [Any("{Draw3Cards}")],
        [After("{3_08}")],
        [During("{VoyageEffect}"), After("{3_09}")],
        [During("{VoyageEffect}"), After("{Draw1Card}")],
        [During("{VoyageEffect}"), After("{3_11}")],
        [During("{VoyageEffect}"), After("{3_12}")],
        [During("{VoyageEffect}"), After("{3_13}")],
        [During("{VoyageEffect}"), After("{3_14}")],
        [During("{VoyageEffect}"), After("{3_15}")],
    ];

    /// <summary>
    /// The second part of card 0 names its moment even when no headers are asked for. The first
    /// part of card 8 has a kind of its own, which the builder uses in place of the one from the
    /// moment.
    /// </summary>
    private static readonly CardTextPart[][] Beowulf =
    [
        [Immediately("{4_00_0}"), During("{4_00_1} <i>{4_00_2}</i>") with { Header = CardTextHeader.Always }],
        [After("{4_01}")],
        Feint,
        [Any($"{{4_03_0}}\n{Arrow}{{Draw2Cards}}\n{Arrow}{{4_03_1}}\n{Arrow}{{4_03_2}}")],
        [After("{4_04}")],
        [After("{4_05}")],
        [Any("{4_06}")],
        Skirmish,
        [
            During("{4_08_0}") with { Header = CardTextHeader.Never, Kind = DescriptionElementType.Uncancellable },
            During("{4_08_1} <i>{4_08_2}</i>"),
        ],
        [Immediately("{4_09}")],
        [During("{4_10}")],
        [Any("{4_11}")],
    ];

    /// <summary>
    /// A symbol is combined with the kind of the moment asked for: card 4 after combat gives 16 |
    /// 512 = 528. On cards 9 and 10 the second part has no header, as it follows one of the same
    /// moment.
    /// </summary>
    private static readonly CardTextPart[][] LittleRed =
    [
        [Any("{5_00_0}"), WithPelt(Any("{5_00_1}"))],
        [Any("{5_01_0}"), Any("{5_01_1}")],
        [During("{5_02}")],
        [Any("{5_03_2}"), WithPelt(Any("{5_03_0} {5_01_1}")), WithKnife(Any("{5_03_1}")), WithWolfsbane(Any("{Draw3Cards}"))],
        [WithKnife(After("{5_04}"))],
        [WithKnife(During("{5_05}"))],
        [WithPelt(After("{Draw2Cards}"))],
        [WithPelt(After("{5_07}"))],
        [WithKnife(Any("{5_08}"))],
        [Immediately("{CancelAllFightEffects}"), WithWolfsbane(Immediately("{5_09}") with { Header = CardTextHeader.Never })],
        [After("{5_10_0}"), WithWolfsbane(After("{5_10_1}") with { Header = CardTextHeader.Never })],
        Nothing,
    ];

    /// <summary>
    /// Feint stands here twice because cards 2 and 4 are separate entries; dropping one would shift
    /// the cards behind it.
    /// </summary>
    private static readonly CardTextPart[][] Bigfoot =
    [
        [Any("{6_00}")],
        [After("{6_01}")],
        Feint,
        [After("{6_03}")],
        Feint,
        [Any("{6_05}")],
        Nothing,
        MomentousShift,
        Regroup,
        [After("{6_09}")],
        Skirmish,
    ];

    /// <summary>
    /// Card 1 shares its text with card 5 of Little Red, but without the knife symbol.
    /// </summary>
    private static readonly CardTextPart[][] RobinHood =
    [
        Nothing,
        [During("{5_05}")],
        [After("{7_02}")],
        [After("{7_03}")],
        Feint,
        [Immediately("{7_05}")],
        [After("{Draw2Cards}")],
        Regroup,
        [After("{7_08}")],
        [Any("{7_09}")],
        [After("{7_10}")],
    ];

    /// <summary>
    /// The parts of card 5 never appear together in one request: "invalid" gives only the first,
    /// "during combat" only the second. GetCardDescriptions asks moment by moment and so collects
    /// both.
    /// </summary>
    private static readonly CardTextPart[][] SherlockHolmes =
    [
        [Any("{8_00_0} {8_00_1}"), Any("{Draw1Card}")],
        [Any("{8_01}")],
        [After("{8_02}")],
        [During("{8_03_0} <i>{8_03_1}</i>")],
        [After("{8_04}")],
        // The guess is made before the fight, so its text is shown at every timing but "during combat".
        [Any("{8_05_0}") with { HiddenAt = TimingType.FightDurning }, During("{8_05_1}") with { HiddenAt = TimingType.Invalid }],
        [Any("{8_06}")],
        Feint,
        [After("{8_08}")],
        [Any("{8_09}")],
        Nothing,
        [After("{8_11}")],
        [After("{8_12}")],
    ];

    private static readonly CardTextPart[][] Dracula =
    [
        [During("{5_05}")],
        [Any("{9_01_0} {9_01_1}")],
        [During("{9_02}")],
        [After("{2_02}")],
        [Immediately("{9_04_0} <i>{9_04_1}</i>")],
        [After("{Draw1Card}")],
        [During("{9_06}")],
        Feint,
        [During("{9_08}")],
        [Any("{9_09}"), Any("{5_01_1}")],
        [Any("{9_10}")],
        [Any("{9_11}")],
        [After("{9_12}")],
    ];

    /// <summary>
    /// Card 7 joins two keys in one part, which becomes one element; card 0 has two parts and
    /// becomes two.
    /// </summary>
    private static readonly CardTextPart[][] JekyllHyde =
    [
        [Any("{10_00_0}"), Any("{10_00_1}")],
        [After("{10_01}")],
        [During("{10_02_0} {10_02_1}")],
        Feint,
        [During("{10_04}")],
        [After("{10_05}")],
        [Any("{10_06}")],
        [After("{10_07} {10_05}")],
        [After("{10_08}")],
        Skirmish,
        [Any("{10_10}")],
        [After("{10_11}")],
        [After("{10_12}")],
    ];

    /// <summary>
    /// Card 12 spreads Feint into a new array and adds a part, which leaves the shared array as it
    /// is.
    /// </summary>
    private static readonly CardTextPart[][] InvisibleMan =
    [
        [After("{11_00}")],
        [After("{11_01}")],
        [After("{Draw1Card} {11_02}")],
        [After("{11_03}")],
        [During("{11_04}")],
        [Immediately("{11_05_0} <i>{11_05_1}</i>")],
        [After("{11_06_0} {11_06_1}")],
        [After($"{{11_07_0}}\n{Arrow}{{11_07_1}}\n{Arrow}{{11_07_2}}")],
        [Any("{11_08}")],
        [Any("{11_09}"), Any("{5_01_1}")],
        [After("{11_10}")],
        [Any("{11_11_0} {11_11_1}")],
        [.. Feint, After("{11_12}") with { Header = CardTextHeader.Always }],
        [Any("{11_13_0} <i>{11_13_1}</i>")],
    ];

    /// <summary>
    /// Ids run from 0 for Alice to 11 for InvisibleMan. This field must stay below the decks, or it
    /// would take in nulls. Find casts to uint, so a negative id becomes a huge number and fails
    /// the same range check.
    /// </summary>
    private static readonly CardTextPart[][][] Decks =
    [
        Alice, KingArthur, Medusa, Sinbad, Beowulf, LittleRed, Bigfoot, RobinHood, SherlockHolmes, Dracula, JekyllHyde, InvisibleMan,
    ];

    /// <summary>The parts in the order in which the card shows them; none for a card that does not exist.</summary>
    public static IReadOnlyList<CardTextPart> Find(int deckId, int cardIndex) =>
        (uint)deckId < (uint)Decks.Length && (uint)cardIndex < (uint)Decks[deckId].Length ? Decks[deckId][cardIndex] : Nothing;

    /// <summary>
    /// The header stays at WhenAsked, the first value of its enum, so the moment is named only when
    /// the caller wants headers.
    /// </summary>
    private static CardTextPart Immediately(string text) => new(TimingType.FightStart, text);

    private static CardTextPart During(string text) => new(TimingType.FightDurning, text);

    private static CardTextPart After(string text) => new(TimingType.FightAfter, text);

    /// <summary>A text that belongs to no moment of a fight.</summary>
    private static CardTextPart Any(string text) => new(TimingType.Invalid, text) { Header = CardTextHeader.Never };

    /// <summary>
    /// The copy made by "with" keeps moment, text and header. A part holds one symbol, so a second
    /// wrapper would replace the first.
    /// </summary>
    private static CardTextPart WithPelt(CardTextPart part) => part with { Symbol = DescriptionElementType.LittleRedPelt };

    private static CardTextPart WithKnife(CardTextPart part) => part with { Symbol = DescriptionElementType.LittleRedKnife };

    private static CardTextPart WithWolfsbane(CardTextPart part) => part with { Symbol = DescriptionElementType.LittleRedWolfsbane };
}
