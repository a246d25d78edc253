namespace Client.Tests.Game;

/// <summary>What a player may know, he can see.</summary>
public sealed class KnowledgeTests : GameTest
{
    private static IEnumerable<CardView> KnownCards =>
        Views.HeroesPanelController.EnemyHeroPanel.CardsScroll!.CardsViews.Select(slot => slot.CardView)
            .Where(card => Model.CardManager.WasSeenBy(card.CardID, Person));

    [Fact]
    public void Known_cards_stay_open_while_a_target_is_chosen()
    {
        StartAt("SherlockHolmes,Medusa,Sarpedon,1", game => Knows(game) && FindHeroesAttacks(game).Any()
            && game.GetDefendersInRange(game.Players[Person].Heroes[0].fighterID).Count > 1);
        ClickCard(FindHeroesAttacks(Model).First());
        Assert.IsType<SelectFighterAsDefenderEAD>(Model.GetFirstExpected());
        Assert.All(KnownCards, card => Assert.True(card.IsSymbolic));

        // With any other card he might first be asked who attacks.
        static IEnumerable<CardID> FindHeroesAttacks(GameModel game) => game.GenerateExpectedActionsList(Person)
            .OfType<StartFightWithCardEAD>().SelectMany(attack => attack.Cards)
            .Where(card => game.CardManager.GetCardWithIdOrNULL(card)!.FighterType == FighterType.Hero);
    }

    /// <summary>Which of them is missing would tell what he attacks with.</summary>
    [Fact]
    public void Known_cards_of_an_attacker_are_turned_over()
    {
        StartAt("SherlockHolmes,Medusa,Sarpedon,1", game => Knows(game) && Asks<SelectCardForDefenceEAD>(game));
        Assert.All(KnownCards, card => Assert.False(card.IsSymbolic || card.IsFaceUp));
    }

    [Fact]
    public void A_boost_is_in_the_basket_at_once_and_lights_the_cards_that_want_it()
    {
        static bool IsStones(CardID card) => card.IndexAtDeck == 5;
        static bool IsSkin(CardID card) => card.IndexAtDeck == 6;
        StartAt("LittleRed,Medusa,Sarpedon,1", game =>
            Asks<SelectCardToBoostManeuverEAD>(game, boost => boost.CardsToSelect.Any(IsSkin) && boost.CardsToSelect.Any(IsStones))
            && game.GetLittleRedBasketItem(game.Players[Person]) == LittleRedBasketItem.Wolfsbane);
        Assert.Equal(("ic_special_ability_littlered_wolfsbane", false), See());

        ClickCard(Model.Players[Person].cardInHand.First(IsSkin));
        Confirm();
        Assert.Equal(("ic_special_ability_littlered_knife", true), See());
        Back();
        Assert.Equal(("ic_special_ability_littlered_wolfsbane", false), See());

        static (string Sign, bool IsLit) See()
        {
            var ability = Views.HeroesPanelController.CurrentHeroPanel.Object.GetInChildren<HeroSpecialAbilityIcon>()!;
            var stones = Hand.CardsScroll!.CardsViews.First(slot => IsStones(slot.CardView.CardID)).CardView;
            var disc = stones.GetCardDescriptionView().CardDescriptionElements[0].Object.Child("Basket")!.Child("Disc")!.Get<Image>()!;
            return (ability.targetSpriteForAnimation!.Name, disc.Color.A > 0);
        }
    }

    private static bool Knows(GameModel game) => game.Players[1].cardInHand.Count(card => game.CardManager.WasSeenBy(card, Person)) > 1;
}
