/*
 * Compares the changes that CardScene.Play puts into words with the words expected, each row being
 * one play in a fresh scene. The methods named after heroes hand their rows straight to CardScene,
 * which lists only what differs, in the fixed order in which it looks at the players and not in
 * the order of events. The cost of playing is taken off beforehand, so "hand +2" means two cards
 * gained. An empty expectation says that nothing changed, and a choice that never comes up fails
 * the row. Other tests look at the kinds of questions and answers instead of the changes.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests.Cards;

/// <summary>
/// Every card in a small scene: its number, how it is played, what is special about the scene, the choices, and what changes.
/// </summary>
public sealed class CardTests
{
    /// <summary>
    /// The hero's cards print 3, so a plain undefended hit shows as -3 and anything beyond comes
    /// from the card or the scene. Card 8 hits for 5 with a deck and for 3 without, the 2 being a
    /// boost from the draw pile. Two draws from an empty deck cost hero and sidekick 2 health each
    /// time, hence -4 for both.
    /// </summary>
    [Theory]
    [InlineData(0, "attack sidekick the Jackalope", "", "", "Jackalope -3")]
    [InlineData(0, "attack sidekick", "Jackalope at 4, Bigfoot at 9", "", "Bigfoot -5")]
    [InlineData(1, "scheme", "", "", "size Big, hand +2")]
    [InlineData(2, "scheme", "", "hero>0", "hero to 0, size Big")]
    [InlineData(3, "attack against 8", "", "", "Bigfoot -1")]
    [InlineData(4, "attack", "", "hero>0", "hero to 0, size Big, Bigfoot -3")]
    [InlineData(5, "attack", "", "", "sidekick -2, Bigfoot -5")]
    [InlineData(6, "defend against 6", "", "options 0 2, hero>11", "hero -2, hero to 11, hand +2")]
    [InlineData(6, "defend against 6", "hero 9 health", "options 1 0", "hero +1, hand +2")]
    [InlineData(7, "attack", "", "hero>0, sidekick>6", "hero to 0, size Big, sidekick to 6, Bigfoot -3")]
    [InlineData(8, "attack", "", "", "Bigfoot -5")]
    [InlineData(9, "attack", "", "", "Bigfoot -3")]
    [InlineData(9, "attack", "hero moved", "", "Bigfoot -5")]
    [InlineData(10, "attack", "Big", "", "size Small, Bigfoot -5")]
    [InlineData(11, "attack", "", "", "hand +2, Bigfoot -3")]
    [InlineData(11, "attack against 10", "", "", "hand +1")]
    [InlineData(12, "attack", "", "Bigfoot>5", "Bigfoot -3, Bigfoot to 5")]
    [InlineData(13, "attack", "", "card 6", "Bigfoot -3, enemy hand -1, known +2")]
    [InlineData(14, "attack", "", "hero>0", "hero to 0, size Big, Bigfoot -3")]
    [InlineData(1, "scheme", "no deck", "", "hero -4, size Big, sidekick -4")]
    [InlineData(8, "attack", "no deck", "", "Bigfoot -3")]
    public void Alice(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.AlicePlayer, card, play, before, choices));

    /// <summary>
    /// Card 14 turns on the health left: defending 3 against 6 costs 3, so a hero at 5 drops to 2
    /// and still ends at 8, while one at 10 stays at 7. Card 15 fetches a card from the draw or the
    /// discard pile; "hand 4 4" puts both copies of card 4 in the hand beforehand, so there is
    /// nothing to fetch.
    /// </summary>
    [Theory]
    [InlineData(0, "attack", "", "", "hand +2, Bigfoot -3")]
    [InlineData(1, "defend against 6", "", "hero>11", "hero to 11")]
    [InlineData(2, "scheme", "", "Bigfoot>5, Jackalope>11", "Bigfoot to 5, Jackalope to 11")]
    [InlineData(3, "defend against 6", "", "hero>0", "hero -3, hero to 0")]
    [InlineData(4, "attack", "hand 7", "", "Bigfoot -3")]
    [InlineData(4, "attack", "hand 7", "card 7", "hand -1, Bigfoot -5")]
    [InlineData(4, "attack against 2", "hand 7", "card 7", "hand -1, Bigfoot -1")]
    [InlineData(7, "attack", "hand 4", "skip, card 4", "hand -1, Bigfoot -5")]
    [InlineData(8, "scheme", "", "card 0, card 1", "hand +2")]
    [InlineData(10, "scheme sidekick", "", "place 3, place 9", "Bigfoot -2, Jackalope -2")]
    [InlineData(10, "scheme sidekick", "Jackalope 2 health", "place 3, place 9", "hand +1, Bigfoot -2, Jackalope -2, Jackalope to nowhere")]
    [InlineData(12, "attack", "", "hero>6", "hero to 6, Bigfoot -3")]
    [InlineData(13, "attack", "", "", "hand +2, Bigfoot -3")]
    [InlineData(14, "defend against 6", "hero 5 health", "", "hero +3")]
    [InlineData(14, "defend against 6", "hero 10 health", "", "hero -3")]
    [InlineData(15, "scheme", "", "", "hand +1")]
    [InlineData(15, "scheme", "discard 4", "", "hand +1")]
    [InlineData(1, "defend against 2", "", "", "")]
    [InlineData(8, "scheme", "deck 1", "", "hand +1")]
    [InlineData(10, "scheme sidekick", "", "place 0, place 1", "")]
    [InlineData(15, "scheme", "hand 4 4", "", "")]
    public void KingArthur(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.KingArthurPlayer, card, play, before, choices));

    /// <summary>
    /// Card 4 makes 11 of its 3 when it gets through and does nothing against card 10, so the extra
    /// 8 depend on hitting. Card 10 brings a lost sidekick back with 1 health on the space chosen;
    /// with none lost, only the move remains. Against an empty hand card 5 has no card to take and
    /// just strikes.
    /// </summary>
    [Theory]
    [InlineData(0, "scheme", "", "hit Jackalope", "Jackalope -2")]
    [InlineData(1, "attack sidekick the Jackalope", "", "card 3", "Jackalope -3, enemy hand -1")]
    [InlineData(2, "attack", "", "hero>0", "hero to 0, Bigfoot -3")]
    [InlineData(4, "attack", "", "", "Bigfoot -11")]
    [InlineData(4, "attack against 10", "", "", "")]
    [InlineData(5, "attack", "", "card 3", "Bigfoot -3, enemy hand -1")]
    [InlineData(7, "attack", "hand 4", "card 4", "hand -1, Bigfoot -5")]
    [InlineData(8, "attack", "", "", "hand +1, Bigfoot -3")]
    [InlineData(9, "attack", "", "sidekick>1, sidekick2>0", "sidekick to 1, sidekick2 to 0, Bigfoot -3")]
    [InlineData(10, "scheme", "sidekick gone", "hero>0, place 1", "hero to 0, sidekick +1, sidekick to 1")]
    [InlineData(5, "attack", "enemy hand", "", "Bigfoot -3")]
    [InlineData(10, "scheme", "", "hero>0", "hero to 0")]
    public void Medusa(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.MedusaPlayer, card, play, before, choices));

    /// <summary>
    /// Cards 9 and 13 grow with the discard pile. Cards 10 and 11 lying there add 1 each, 3 + 2 =
    /// 5, while card 0 between them adds nothing, or the row would say -6. Card 13 also draws one
    /// card for each of the two, and with an empty discard pile it neither draws nor grows.
    /// </summary>
    [Theory]
    [InlineData(0, "attack", "", "", "hand +2, Bigfoot -3")]
    [InlineData(1, "attack", "", "", "hand +1, Bigfoot -3")]
    [InlineData(2, "attack", "", "", "hand +1, Bigfoot -3")]
    [InlineData(4, "attack", "", "hero>6", "hero to 6, Bigfoot -3")]
    [InlineData(7, "scheme", "", "", "hand +3")]
    [InlineData(8, "attack sidekick the Jackalope", "", "sidekick>6", "sidekick to 6, Jackalope -3")]
    [InlineData(9, "attack", "discard 10 11", "hero>0", "hero to 0, Bigfoot -5")]
    [InlineData(10, "attack", "", "", "hand +1, Bigfoot -3")]
    [InlineData(11, "attack", "", "", "Bigfoot -5")]
    [InlineData(12, "attack", "", "", "Bigfoot -3, enemy hand -1")]
    [InlineData(13, "attack", "discard 10 0 11", "", "hand +2, Bigfoot -5")]
    [InlineData(14, "attack", "hero 10 health", "", "hero +2, Bigfoot -3")]
    [InlineData(15, "attack", "", "", "Bigfoot -3, known +3")]
    [InlineData(13, "attack", "", "", "Bigfoot -3")]
    public void Sinbad(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.SinbadPlayer, card, play, before, choices));

    /// <summary>
    /// Rage in the result is what was gained less what was paid. In the defence with card 9 the
    /// option costs 2 and the wound gives 1 back, so rage -1; with no rage to spend only the +1 is
    /// left. Card 6 also wounds a hero near the sidekick, which brings the rage and the extra
    /// action, so moving him to 0 leaves only Jackalope -1.
    /// </summary>
    [Theory]
    [InlineData(0, "attack", "", "", "rage +1, Bigfoot -5")]
    [InlineData(1, "attack", "", "", "hand +2, Bigfoot -3")]
    [InlineData(1, "attack against 7", "Bigfoot moved", "", "enemy hand +2")]
    [InlineData(3, "scheme", "rage 3, hero 10 health", "options 0 1 2, hero>0", "hero +2, hero to 0, rage -3, hand +2")]
    [InlineData(4, "attack sidekick the Jackalope", "", "", "hero to 8, sidekick to 2, Jackalope -3")]
    [InlineData(5, "attack the Jackalope", "rage 3, Bigfoot at 4, Jackalope at 3", "options 0",
        "rage -3, Jackalope -6, Jackalope to nowhere")]
    [InlineData(6, "scheme sidekick", "", "", "hero -1, rage +1, actions +1, Jackalope -1")]
    [InlineData(8, "attack", "rage 3, hand 0", "options 0 1, card 0", "rage -3, hand -1, Bigfoot -8")]
    [InlineData(9, "defend against 6", "rage 2", "options 0", "hero -3, rage -1, Bigfoot -6")]
    [InlineData(10, "attack", "rage 2", "options 1", "rage -2, Bigfoot -7")]
    [InlineData(11, "scheme", "enemy hand 8", "", "rage +2, enemy hand -1")]
    [InlineData(4, "attack sidekick the Jackalope", "", "skip", "Jackalope -3")]
    [InlineData(6, "scheme sidekick", "hero at 0", "", "Jackalope -1")]
    [InlineData(8, "attack against 2", "rage 2", "options 0", "rage -2, Bigfoot -4")]
    [InlineData(9, "defend against 6", "", "", "hero -3, rage +1")]
    [InlineData(11, "scheme", "enemy hand", "", "")]
    public void Beowulf(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.BeowulfPlayer, card, play, before, choices));

    /// <summary>
    /// The discard pile steers these cards. While it is empty, card 3 lets the player choose
    /// between moving and wounding; card 9 lying there settles on the move and card 2 on drawing 3.
    /// Card 5 adds 4 for the enemy's card 6, 3 + 4 = 7, and stays at 3 when that hand is empty or
    /// card 2 lies on the pile.
    /// </summary>
    [Theory]
    [InlineData(0, "scheme", "hero 5 health", "", "hero +4")]
    [InlineData(0, "scheme", "hero 5 health, discard 2", "", "hero +2")]
    [InlineData(1, "scheme", "", "hero>0", "hero to 0, actions +1")]
    [InlineData(2, "attack sidekick", "", "", "Bigfoot -3")]
    [InlineData(2, "attack sidekick", "Jackalope at 4, Bigfoot at 9", "", "Bigfoot -6")]
    [InlineData(3, "scheme", "", "options 0, hero>11", "hero to 11, actions +1")]
    [InlineData(3, "scheme", "", "options 1", "Bigfoot -2, Jackalope -2")]
    [InlineData(3, "scheme", "discard 9", "hero>11", "hero to 11, actions +1")]
    [InlineData(3, "scheme", "discard 2", "", "hand +3")]
    [InlineData(4, "attack", "discard 0", "", "Bigfoot -6")]
    [InlineData(4, "attack", "discard 2", "", "Bigfoot -3")]
    [InlineData(5, "attack", "enemy hand 6", "", "Bigfoot -7, enemy hand -1")]
    [InlineData(6, "defend against 6", "", "", "hero -3, hand +2")]
    [InlineData(7, "attack against 10", "", "", "Bigfoot -4")]
    [InlineData(8, "attack", "", "", "Bigfoot -3")]
    [InlineData(8, "defend against 6", "discard 0", "", "hero -3")]
    [InlineData(9, "attack against 10", "discard 2", "", "Bigfoot -3")]
    [InlineData(9, "attack against 10", "discard 0", "", "")]
    [InlineData(10, "attack", "", "options 0", "hand +1, Bigfoot -3")]
    [InlineData(10, "attack", "discard 0 2", "options 1", "hand +1, Bigfoot -3")]
    [InlineData(11, "attack", "", "", "Bigfoot -3")]
    [InlineData(5, "attack", "enemy hand", "", "Bigfoot -3")]
    [InlineData(5, "attack", "discard 2", "", "Bigfoot -3")]
    public void LittleRed(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.LittleRedPlayer, card, play, before, choices));

    /// <summary>
    /// Both sides play the same hero here: "hero" and "sidekick" belong to the player of the card,
    /// "Bigfoot" and "Jackalope" to the opponent. Enemy card 8 defends with its own 2, so card 4
    /// gets 3 - 2 = 1 through. Card 9 adds 1 to its 3 and costs the own sidekick 1, but against
    /// card 10 neither happens.
    /// </summary>
    [Theory]
    [InlineData(0, "scheme", "", "hero>11", "hero to 11")]
    [InlineData(1, "attack", "", "hero>5", "hero to 5, Bigfoot -3")]
    [InlineData(3, "attack", "", "hero>5", "hero to 5, Bigfoot -3")]
    [InlineData(4, "attack against 8", "", "", "Bigfoot -1")]
    [InlineData(5, "scheme sidekick", "", "sidekick>10, hit Jackalope", "sidekick to 10, Jackalope -2")]
    [InlineData(6, "attack", "", "", "Bigfoot -3")]
    [InlineData(9, "attack", "", "", "sidekick -1, Bigfoot -4")]
    [InlineData(9, "attack against 10", "", "", "")]
    public void Bigfoot(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.BigfootPlayer, card, play, before, choices));

    /// <summary>
    /// Defending with 3 against enemy card 3 costs no health, so the effect of card 2 stands alone:
    /// it brings a lost sidekick back and draws, or only draws when none is lost. For card 10 the
    /// sidekick leaves space 8 to make room for the Jackalope, which then takes 1 while Bigfoot
    /// takes 3 + 1.
    /// </summary>
    [Theory]
    [InlineData(0, "attack", "", "hero>0", "hero to 0, Bigfoot -3")]
    [InlineData(1, "attack", "enemy hand 6", "", "Bigfoot -7, enemy hand -1")]
    [InlineData(2, "defend against 3", "sidekick gone", "place 0", "sidekick +1, sidekick to 0, hand +1")]
    [InlineData(3, "attack against 8", "", "", "hand +1, Bigfoot -1, enemy hand +1")]
    [InlineData(5, "attack sidekick the Jackalope against 10", "", "", "Jackalope -3")]
    [InlineData(6, "attack", "", "", "hand +2, Bigfoot -3")]
    [InlineData(8, "attack", "", "", "hand +1, Bigfoot -3")]
    [InlineData(9, "scheme", "", "LetOpponentDraw", "hand +2")]
    [InlineData(9, "scheme", "", "Discard, card 3", "hand +1, enemy hand -1")]
    [InlineData(10, "attack", "Jackalope at 8, sidekick at 0", "", "Bigfoot -4, Jackalope -1")]
    [InlineData(2, "defend against 3", "", "", "hand +1")]
    [InlineData(9, "scheme", "enemy hand", "Discard", "hand +1")]
    public void RobinHood(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.RobinHoodPlayer, card, play, before, choices));

    /// <summary>
    /// With card 1 the guess decides: 3 fits enemy card 3 and costs Bigfoot health and a card,
    /// while 4 fits none and only shows the hand, known +3. For card 5 a right guess of 6 stops the
    /// attack and a wrong one leaves 6 - 3 = 3. Card 3 can swap the two values of the other card:
    /// card 10 then holds back 1 of 3, unswapped all of it.
    /// </summary>
    [Theory]
    [InlineData(0, "scheme sidekick", "hero 5 health", "sidekick>1", "hero +1, sidekick to 1, hand +1")]
    [InlineData(1, "scheme", "", "value 3", "Bigfoot -3, enemy hand -1, guess Success")]
    [InlineData(1, "scheme", "enemy hand 4 7", "value 3, card 4", "Bigfoot -2, enemy hand -1, guess Success")]
    [InlineData(1, "scheme", "", "value 4", "known +3, guess Failed")]
    [InlineData(2, "attack against 2", "", "", "Bigfoot -3")]
    [InlineData(3, "attack against 10", "", "SwapValues", "Bigfoot -2")]
    [InlineData(4, "attack", "", "", "hand +2, Bigfoot -3")]
    [InlineData(5, "defend against 6", "", "value 6", "guess Success")]
    [InlineData(5, "defend against 6", "", "value 4", "hero -3, guess Failed")]
    [InlineData(6, "scheme", "", "card 6", "enemy hand -1, known +2")]
    [InlineData(8, "attack", "hero 5 health, sidekick 5 health", "", "hero +1, sidekick +1, Bigfoot -3")]
    [InlineData(9, "scheme", "", "", "hero to 3, Bigfoot -1, Bigfoot to 2")]
    [InlineData(10, "attack sidekick", "", "", "Bigfoot -3")]
    [InlineData(11, "attack", "", "", "Bigfoot -3, known +3")]
    [InlineData(12, "attack", "", "hero>0", "hero to 0, Bigfoot -3")]
    [InlineData(1, "scheme", "enemy hand", "", "")]
    [InlineData(3, "attack against 10", "", "KeepValues", "")]
    [InlineData(8, "attack", "sidekick at 6, hero 5 health", "", "Bigfoot -3")]
    public void SherlockHolmes(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.SherlockHolmesPlayer, card, play, before, choices));

    /// <summary>
    /// Card 2 turns each discarded card into 1 more strength, 3 + 2 = 5 at the price of hand -2.
    /// Card 4 makes the attacker change card 6 for card 8, whose 2 cannot get past 3. Card 10
    /// wounds a fighter near the hero and heals him for it; with Bigfoot on 5 nobody is hit, and
    /// even a wounded hero gains nothing.
    /// </summary>
    [Theory]
    [InlineData(1, "scheme", "hero 5 health, sidekick gone", "place 1", "hero +2, sidekick +1, sidekick to 1")]
    [InlineData(2, "attack", "hand 3 5", "card 3, card 5", "hand -2, Bigfoot -5")]
    [InlineData(4, "defend against 6", "", "card 8", "enemy hand +1, known +2")]
    [InlineData(6, "attack", "", "", "Bigfoot -4")]
    [InlineData(8, "defend against 6", "", "", "")]
    [InlineData(9, "scheme", "", "hero>11", "hero to 11, actions +1")]
    [InlineData(10, "scheme", "hero 5 health", "", "hero +1, Bigfoot -1")]
    [InlineData(11, "scheme", "", "hit Jackalope", "Jackalope -1")]
    [InlineData(12, "attack", "", "hero>4", "hero to 4, Bigfoot -3")]
    [InlineData(1, "scheme", "hero 12 health", "", "hero +1")]
    [InlineData(4, "defend against 6", "enemy hand 8", "", "hero -3")]
    [InlineData(10, "scheme", "Bigfoot at 5, hero 5 health", "", "")]
    public void Dracula(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.DraculaPlayer, card, play, before, choices));

    /// <summary>
    /// Without "Hyde" the scene is played as Jekyll. Card 11 hits for 3 either way but draws only
    /// as Hyde. Card 2 adds the boost of the discarded card, 3 + 2 = 5. Card 10 on an empty deck
    /// neither hits nor costs the health that a failed draw would, so the draw is not even tried.
    /// </summary>
    [Theory]
    [InlineData(0, "scheme", "", "value 3, card 1, card 1", "hand +2")]
    [InlineData(1, "defend against 10", "hero 10 health", "", "hero +1")]
    [InlineData(2, "attack", "Hyde, hand 1", "card 1", "hand -1, Bigfoot -5")]
    [InlineData(4, "attack", "enemy discard 6", "", "Bigfoot -7")]
    [InlineData(5, "attack", "", "", "personality Hyde, Bigfoot -3")]
    [InlineData(6, "scheme", "Hyde", "", "Bigfoot -2")]
    [InlineData(7, "attack", "", "hero>0", "hero to 0, personality Hyde, Bigfoot -3")]
    [InlineData(8, "attack", "Hyde", "card 3", "Bigfoot -3, enemy hand -1")]
    [InlineData(10, "scheme", "", "hit Bigfoot", "hand +1, Bigfoot -2")]
    [InlineData(11, "attack", "", "", "Bigfoot -3")]
    [InlineData(11, "attack", "Hyde", "", "hand +2, Bigfoot -3")]
    [InlineData(12, "attack", "Hyde", "", "Bigfoot -4")]
    [InlineData(4, "attack", "", "", "Bigfoot -3")]
    [InlineData(8, "attack against 10", "Hyde", "", "")]
    [InlineData(10, "scheme", "no deck", "", "")]
    public void JekyllHyde(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.JekyllHydePlayer, card, play, before, choices));

    /// <summary>Calming Research lets Jekyll choose a number of cards to look at. Its deck may allow a single one.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void Who_looks_at_one_card_only_draws_it(int chosen, int drawn)
    {
        // Up to 2 of the cards looked at may be taken, so a single one leaves nothing to choose or
        // to put back.
        var position = new Position(JekyllHydePlayer, heroAt: 2, enemyAt: 5)
            .Expect(new ChooseHowManyCardsDrawToTakeAndPutBackEAD(0, minToChoose: 0, maxToChoose: 4, howManyToTake: 2, DeckSide.Bottom));
        position.Answer(new ChooseHowManyCardsDrawToTakeAndPutBackPAD(0, chosen));
        // No further answer is given, so the card has to reach the hand through the chosen number
        // alone.
        Assert.Equal(drawn, position.Game.Players[0].cardInHand.Count);
    }

    /// <summary>
    /// Fog counts for the fighter standing in it, which is why rows put fog0 on 2. There card 4
    /// hits for 6 instead of 3, card 5 gets past card 10, and a defence of 3 holds one more, 6 - 4
    /// = 2. Card 8 wants both the hero and Bigfoot in fog. For card 13, actions -1 comes on top of
    /// the action spent on playing it.
    /// </summary>
    [Theory]
    [InlineData(0, "defend against 6", "", "", "hero -3, hand +1")]
    [InlineData(1, "attack", "", "DiscardCard, card 3", "Bigfoot -3, enemy hand -1")]
    [InlineData(1, "attack", "", "MoveFogs, fog0>5", "fog0 to 5, Bigfoot -3")]
    [InlineData(2, "attack", "", "fog0>1, fog1>7", "hand +1, fog0 to 1, fog1 to 7, Bigfoot -3")]
    [InlineData(3, "attack", "", "fog0>1, fog1>7", "fog0 to 1, fog1 to 7, Bigfoot -3")]
    [InlineData(4, "attack", "fog0 at 2", "", "Bigfoot -6")]
    [InlineData(4, "attack", "", "", "Bigfoot -3")]
    [InlineData(5, "attack against 10", "fog0 at 2", "", "Bigfoot -3")]
    [InlineData(6, "defend against 6", "", "hero>1, fog0>7", "hero -3, hero to 1, fog0 to 7")]
    [InlineData(7, "defend against 6", "", "MoveInvisibleMan, place 0", "hero -3, hero to 0")]
    [InlineData(7, "defend against 6", "fog0 at 2", "MoveFog, fog0>5", "hero -2, fog0 to 5")]
    [InlineData(8, "scheme", "fog0 at 2, fog1 at 3", "", "Bigfoot -2")]
    [InlineData(8, "scheme", "fog1 at 3", "", "")]
    [InlineData(9, "scheme", "", "fog0>1", "actions +1, fog0 to 1")]
    [InlineData(10, "attack", "", "fog0>5", "fog0 to 5, Bigfoot -3")]
    [InlineData(11, "scheme", "", "hit Bigfoot, fog0>1", "fog0 to 1, Bigfoot -1")]
    [InlineData(11, "scheme", "fog0 at 2", "hit Bigfoot, fog1>7", "fog1 to 7, Bigfoot -3")]
    [InlineData(12, "attack against 8", "", "fog0>3", "fog0 to 3, Bigfoot -1")]
    [InlineData(13, "scheme", "hero 5 health", "", "hero +1, hero to nowhere, actions -1")]
    [InlineData(1, "attack", "enemy hand", "fog0>5", "fog0 to 5, Bigfoot -3")]
    [InlineData(5, "attack against 7", "fog0 at 2, Bigfoot moved", "", "Bigfoot -3")]
    [InlineData(5, "attack against 10", "", "", "")]
    public void InvisibleMan(int card, string play, string before, string choices, string changes) =>
        Assert.Equal(changes, CardScene.Play(PlayerCharacterType.InvisibleManPlayer, card, play, before, choices));

    /// <summary>
    /// Each step that comes up stands beside a scene that rules it out. Dracula does not move once
    /// the Jackalope with 2 health has fallen to a hit of 3, King Arthur on 0 is shut in when 1 and
    /// 6 are taken, and recovery needs a wounded hero as well as a victim. The steps hold questions
    /// and answers alike, so both EAD and PAD types can be looked for.
    /// </summary>
    [Theory]
    [InlineData(DraculaPlayer, 12, "attack", "", typeof(StartMovementPAD), true)]
    [InlineData(DraculaPlayer, 12, "attack the Jackalope", "Bigfoot at 9, Jackalope at 3, Jackalope 2 health",
        typeof(StartMovementPAD), false)]
    [InlineData(KingArthurPlayer, 12, "attack", "hero at 0, Bigfoot at 1", typeof(StartMovementPAD), true)]
    [InlineData(KingArthurPlayer, 12, "attack", "hero at 0, Bigfoot at 1, Jackalope at 6", typeof(StartMovementPAD), false)]
    [InlineData(BeowulfPlayer, 8, "attack", "rage 1, hand 0", typeof(SelectOptionsFromListEAD), true)]
    [InlineData(BeowulfPlayer, 8, "attack", "rage 1", typeof(SelectOptionsFromListEAD), false)]
    [InlineData(BeowulfPlayer, 6, "scheme sidekick", "", typeof(RemnantOfValorCardEAD), true)]
    [InlineData(BeowulfPlayer, 6, "scheme sidekick", "hero at 0, Jackalope at 5", typeof(RemnantOfValorCardEAD), false)]
    [InlineData(DraculaPlayer, 10, "scheme", "hero 5 health", typeof(RecoverHealthPAD), true)]
    [InlineData(DraculaPlayer, 10, "scheme", "", typeof(RecoverHealthPAD), false)]
    [InlineData(DraculaPlayer, 10, "scheme", "hero 5 health, Bigfoot at 5", typeof(RecoverHealthPAD), false)]
    public void What_can_not_be_done_does_not_come_up(
        PlayerCharacterType hero, int card, string play, string before, Type step, bool comesUp)
    {
        CardScene.Play(hero, card, play, before, choices: "", out var steps);
        Assert.Equal(comesUp, steps.Contains(step));
    }

    /// <summary>Bewilderment (1), What Big Eyes You Have (9) and Impossible to See decide what the other card is worth.</summary>
    [Theory]
    [InlineData(BeowulfPlayer, 10, "attack", 1, "rage 3", typeof(SelectOptionsFromListEAD))]
    [InlineData(BeowulfPlayer, 8, "attack", 9, "rage 3, hand 0", typeof(SelectOptionsFromListEAD))]
    [InlineData(BeowulfPlayer, 10, "defend", 9, "rage 3", typeof(SelectOptionsFromListEAD))]
    [InlineData(MedusaPlayer, 7, "attack", 1, "hand 4", typeof(SelectCardAsFightExtraBoostEAD))]
    [InlineData(DraculaPlayer, 2, "attack", 9, "hand 3", typeof(DiscardCardsToIncreaseFightValueEAD))]
    [InlineData(JekyllHydePlayer, 2, "attack", 1, "Hyde, hand 1", typeof(DiscardCardsToIncreaseFightValueEAD))]
    [InlineData(SherlockHolmesPlayer, 3, "attack", 1, "", typeof(MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD))]
    public void Nobody_is_asked_to_change_a_value_that_no_longer_counts(
        PlayerCharacterType hero, int card, string play, int opposing, string before, Type question)
    {
        // The overriding cards sit in different decks, so the number also picks the opponent: 1 is
        // played by King Arthur, 9 by Little Red.
        var enemy = opposing == 1 ? KingArthurPlayer : LittleRedPlayer;
        CardScene.Play(hero, card, $"{play} against {opposing}", before, choices: "", out var inVain, enemy);
        // The same scene against card 11 has to raise the question; otherwise the first play would
        // pass even if the question could never come up there.
        CardScene.Play(hero, card, $"{play} against 11", before, choices: "", out var worthIt, enemy);
        Assert.Equal((false, true), (inVain.Contains(question), worthIt.Contains(question)));
    }

    /// <summary>
    /// The rows differ only in the fog under the hero, so nothing else can make the question
    /// disappear.
    /// </summary>
    [Theory]
    [InlineData("fog0 at 2", false)]
    [InlineData("", true)]
    public void An_unseen_attacker_leaves_nothing_to_pay_for(string before, bool isAsked)
    {
        // It is Beowulf, the defender, who would pay rage for his card 10; his questions reach the
        // steps because one script answers for both sides.
        CardScene.Play(InvisibleManPlayer, 5, "attack against 10", before, choices: "", out var steps, BeowulfPlayer);
        Assert.Equal(isAsked, steps.Contains(typeof(SelectOptionsFromListEAD)));
    }
}
