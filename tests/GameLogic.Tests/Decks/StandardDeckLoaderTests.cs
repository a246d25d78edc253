/*
 * Loads real decks and fighters through StandardDeckLoader and compares them with known cards or
 * with the printed definitions. Loaded cards are indexed by player, then card id, then copy, and
 * the tests rely on a card's ID repeating that position. One test skips the content folder and
 * passes its own definitions to CreateCards, to pin how copies are numbered.
 */
namespace GameLogic.Tests.Decks;

public sealed class StandardDeckLoaderTests
{
    private static readonly StandardDeckLoader Loader = new(ContentFolder.Find());

    [Fact]
    public void Each_seat_gets_the_cards_of_its_hero()
    {
        var cards = Loader.LoadCardsForPlayersInGame([PlayerCharacterType.MedusaPlayer, PlayerCharacterType.SinbadPlayer]);

        for (var player = 0; player < 2; player++)
        {
            // Summed over copies, because one entry of the array stands for a card id and not for
            // a single card.
            Assert.Equal(30, cards[player].Sum(copies => copies.Length));
            for (var id = 0; id < cards[player].Length; id++)
            {
                var copies = cards[player][id];
                // Player, card id and copy index in the ID must match the place in the arrays, or
                // looking a card up by its ID would find another one.
                Assert.Equal(Enumerable.Range(0, copies.Length).Select(copy => new CardID(player, id, copy)),
                    copies.Select(card => card.ID));
                Assert.All(copies, card => Assert.Equal(copies.Length, card.NumberOfCopies));
            }
        }

        Assert.Equal("GAZE OF STONE", cards[0][4][0].Name);
        Assert.True(cards[1][9][0].HasComponentOfType<VoyageCardTag>());
    }

    [Fact]
    public void Every_printed_effect_of_every_deck_becomes_an_action()
    {
        var heroes = EnumsLogic.GetAllPlayerCharacterTypes();
        var cards = Loader.LoadCardsForPlayersInGame(heroes);

        for (var player = 0; player < heroes.Count; player++)
        {
            // Goes back to the deck file for the expected counts, so an effect that the
            // interpreter drops shows up as a difference.
            foreach (var printed in DeckFilesLoader.GetCharacterDeck(ContentFolder.Find(), heroes[player]).Cards)
            {
                // The first copy is enough to count on. A definition without effects has a null
                // list, which counts as 0.
                var effects = cards[player][printed.CardId][0].Effects;
                Assert.Equal(printed.ScriptableCardEffects?.Count ?? 0, effects.Count);
                // Options are counted separately, since an unreadable effect inside a choice would
                // leave the outer count unchanged.
                Assert.Equal(printed.SelectableOpionsSets?.Sum(set => set.ScriptableCardEffects!.Count) ?? 0,
                    effects.Sum(effect =>
                        (effect.ExpectedToInvoke as SelectOptionsFromListEAD)?.ActionsToChooseFrom!.Sum(option => option.Count) ?? 0));
            }
        }
    }

    [Fact]
    public void Definitions_with_one_number_are_copies_of_one_card()
    {
        // Card 0 is defined twice, with 2 copies and 1 copy, and card 1 stands between them.
        ScriptableCard[] definitions =
        [
            new() { CardId = 0, NumberOfCopies = 2, CardEnglishName = "A", CardType = CardType.Attack },
            new() { CardId = 1, NumberOfCopies = 1, CardEnglishName = "B", CardType = CardType.Attack },
            new() { CardId = 0, NumberOfCopies = 1, CardEnglishName = "C", CardType = CardType.Attack },
        ];

        var cards = StandardDeckLoader.CreateCards(definitions, playerId: 0);

        // Copy numbers run on across definitions in their order: A takes 0 and 1, C takes 2, and
        // the three share the total 2 + 1 = 3 while keeping their own names.
        Assert.Equal(["A 0 of 3", "A 1 of 3", "C 2 of 3"],
            cards[0].Select(card => $"{card.Name} {card.ID.IndexOfCopy} of {card.NumberOfCopies}"));
    }

    [Fact]
    public void Tags_and_the_changing_type_come_from_the_definition()
    {
        var littleRed = Loader.LoadCardsForPlayersInGame([PlayerCharacterType.LittleRedPlayer])[0];

        Assert.Equal(LittleRedBasketItem.Wild, littleRed[3][0].GetFirstComponentOfType<LittleRedBasketSymbolCardComponent>()!.BasketItem);
        // Asked for by the base class, so this shows that the changing type took the place of a
        // fixed one.
        var bigEars = Assert.IsType<CardTypeBasedOnBasket>(littleRed[8][0].GetFirstComponentOfType<CardTypeComponentBase>());
        Assert.Equal((CardType.Attack, CardType.Attack | CardType.Defense, LittleRedBasketItem.Knife),
            (bigEars.BaseType, bigEars.DependsType, bigEars.RequiredBasket));
    }

    [Fact]
    public void The_hero_comes_before_its_sidekicks()
    {
        var outlaws = Loader.LoadFightersForPlayer(PlayerCharacterType.RobinHoodPlayer, 1);

        // Order matters because the fighter index follows it: the hero is 0 and the four sidekicks
        // are 1 to 4.
        Assert.Equal([(FighterType.Hero, 13), .. Enumerable.Repeat((FighterType.Sidekick, 1), 4)],
            outlaws.Select(f => (f.Type, f.MaxHitPoints)));
        Assert.Equal(Enumerable.Range(0, 5).Select(index => new FighterID(1, index)), outlaws.Select(f => f.fighterID));
        Assert.Single(Loader.LoadFightersForPlayer(PlayerCharacterType.JekyllHydePlayer, 0));
        // An Invalid character gives an empty list, not an exception.
        Assert.Empty(Loader.LoadFightersForPlayer(PlayerCharacterType.Invalid, 0));
    }
}
