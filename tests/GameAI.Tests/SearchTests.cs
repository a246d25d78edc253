/*
 * Checks the decisions of the computer player, and the search behind them, in positions arranged
 * by hand. Most tests begin at the first action of player 0, put two fighters side by side, fix
 * the hands and then play on or ask for a single move. Visits turns a search tree into a list of
 * counts, by which two searches can be compared; that rests on the search repeating itself exactly
 * in an equal position. Attacked leads a game to the point where player 1 has to choose his
 * defence.
 */
namespace GameAI.Tests;

/// <summary>What the search finds, what it may know, and that it is the same every time.</summary>
public sealed class SearchTests
{
    /// <param name="striker">The fighter that stands beside the enemy's hero, who has one point of health and no card.</param>
    /// <param name="card">The card that wins, in a hand with another.</param>
    [Theory]
    [InlineData(KingArthurPlayer, 0, "EXCALIBUR", "PROPHECY")]
    [InlineData(KingArthurPlayer, 1, "RESTLESS SPIRITS", "THE LADY OF THE LAKE")]
    [InlineData(MedusaPlayer, 0, "A MOMENTARY GLANCE", "CLUTCHING CLAWS")]
    [InlineData(MedusaPlayer, 2, "CLUTCHING CLAWS", "WINGED FRENZY")]
    [InlineData(SinbadPlayer, 0, "VOYAGE HOME", "RICHES BEYOND COMPARE")]
    [InlineData(AlicePlayer, 1, "CLAWS THAT CATCH", "DRINK ME")]
    [InlineData(BeowulfPlayer, 1, "REMNANT OF VALOR", "GOLDEN DRINKING HORN")]
    [InlineData(LittleRedPlayer, 0, "WHAT’S THAT IN MY BASKET?", "A GRIMM TALE")]
    [InlineData(BigfootPlayer, 0, "LARGER THAN LIFE", "CRASH THROUGH THE TREES")]
    [InlineData(RobinHoodPlayer, 0, "A HUNTERS EYE", "STEAL FROM THE RICH")]
    [InlineData(SherlockHolmesPlayer, 0, "MASTER OF DISGUISE", "ELEMENTARY")]
    [InlineData(DraculaPlayer, 0, "PREY UPON", "BAPTISM OF BLOOD")]
    [InlineData(JekyllHydePlayer, 0, "GRIM MIRROR", "COLD COMPRESS")]
    [InlineData(InvisibleManPlayer, 0, "STEP LIGHTLY", "CODED NOTES")]
    public void A_hard_player_takes_a_win_in_one_action(PlayerCharacterType hero, int striker, string card, string other)
    {
        var game = Games.AtFirstAction(hero, SinbadPlayer);
        var enemy = game.Players[1].Heroes[0];
        // The enemy's hero is moved and the striker stays. The index counts through all fighters
        // of player 0, so a number above 0 can name a sidekick.
        Games.PlaceBeside(game, enemy, game.Players[0].GetAllFighters()[striker]);
        enemy.HitPointsLeft = 1;
        // Without titles the whole hand goes into the draw pile, which leaves the enemy no card to
        // defend with.
        Games.SetHand(game, 1);
        Games.SetHand(game, 0, card, other);

        // The run stops at the end of the action or of the game, whichever comes first. An action
        // that does not win therefore leaves an EndActionEAD, and the type check below fails.
        Games.RunUntil(game, () => game.GetFirstExpected() is EndActionEAD or EndGameEAD, new ComputerPlayer());

        Assert.Equal(0, Assert.IsType<EndGameEAD>(game.GetFirstExpected()).EndGameData.winnerTeam);
    }

    /// <param name="isCertain">False where the card that the player may not see could be a defence.</param>
    [Theory]
    [InlineData(true, "PROPHECY")]
    [InlineData(false, "FEINT")]
    public void A_win_is_certain_when_no_hidden_card_can_prevent_it(bool isCertain, string enemyCard)
    {
        var game = Games.AtFirstAction(BigfootPlayer, KingArthurPlayer);
        Games.PlaceBeside(game, game.Players[1].Heroes[0], game.Players[0].Heroes[0]);
        Games.SetHand(game, 0, "LARGER THAN LIFE", "REGROUP");
        Games.SetHand(game, 1, enemyCard);
        game.Players[1].Heroes[0].HitPointsLeft = 3;
        // The state is derived from the game as it stands, so places, hands and health have to be
        // set before.
        var state = new AIGameStateFactory(game).GenerateAIGameState(game);

        // The question is put to FindCertainWin alone, without a whole search. Null means that no
        // win is certain, and it is what the case with the Feint expects.
        var win = new AIAlghoritmerSkirmora(game, state, 0, AIStaticValues.For(PlayerType.AIHard)).FindCertainWin();

        Assert.Equal(isCertain ? MoveId.Attack : null, win?.Id);
    }

    /// <summary>
    /// A search that drops an answer after some unlucky tries could miss the best one. The test
    /// therefore looks at how the visits are spread over the answers, not at the move that is
    /// chosen.
    /// </summary>
    [Fact]
    public void No_answer_to_the_question_at_hand_is_given_up_after_a_few_tries()
    {
        var game = Games.AtFirstAction(SherlockHolmesPlayer, SherlockHolmesPlayer, MapType.Sherwood);
        Games.PlaceBeside(game, game.Players[1].Heroes[0], game.Players[0].Heroes[0]);
        game.Players[1].Heroes[0].HitPointsLeft = 2;
        Games.SetHand(game, 0, "FEINT", "FEINT", "FEINT", "STUDY METHODS");
        Games.SetHand(game, 1, "SERVICE REVOLVER", "DEDUCE STRATEGY", "FEINT");

        var tree = Games.Search(game).Tree;

        var answers = new List<int>();
        // Only the children of the root are gathered, as they are the answers to the question at
        // hand; deeper vertices may well have few visits.
        foreach (var answer in tree.Childs(SearchTree.Root))
            answers.Add(tree[answer].howManyTimesVisited);
        // The hand has four cards, but three of them are alike, and the root is to have three
        // answers.
        Assert.Equal(3, answers.Count);
        Assert.All(answers, tries => Assert.True(tries > 1000));
    }

    /// <summary>Who shall play with the usual weights is named here, so that nobody is forgotten.</summary>
    [Fact]
    public void Every_hero_has_weights_of_his_own()
    {
        // The heroes in this list are left out of the check. Any other value of the enum, a new
        // one included, fails as long as its weights bear the name of the default ones.
        FighterCharacterType[] usual = [FighterCharacterType.Dracula, FighterCharacterType.JekyllHyde, FighterCharacterType.InvisibleMan];
        foreach (var hero in Enum.GetValues<FighterCharacterType>().Except([FighterCharacterType.Invalid, .. usual]))
            Assert.NotEqual(new HeuristicValues().Name, HeuristicValues.Of(hero).Name);
    }

    /// <summary>
    /// The first case is a duel, the second a game of four. The partners are seated after attacker
    /// and defender, so the defender is player 1 in both.
    /// </summary>
    [Theory]
    [InlineData]
    [InlineData(SherlockHolmesPlayer, AlicePlayer)]
    public void A_defender_whose_life_is_at_stake_defends(params PlayerCharacterType[] partners)
    {
        var game = Attacked("MOMENTOUS SHIFT", "DIVINE INTERVENTION", partners);
        game.Players[1].Heroes[0].HitPointsLeft = 2;

        var move = new AIAlghoritmerFasada(game).ComputeMove(1).Move;

        // The first action has to be the choice of a card; a refusal to defend would be of another
        // type.
        Assert.IsType<SelectCardForDefencePAD>(move.Actions[0]);
    }

    /// <summary>
    /// A player may know the top card of a pile but not the order below it. If the search made use
    /// of that order, its visit counts would change with it.
    /// </summary>
    [Fact]
    public void The_order_of_the_unseen_cards_under_the_top_one_changes_nothing()
    {
        var game = Games.AtFirstAction(AlicePlayer, MedusaPlayer);
        Games.SetHand(game, 0, "DRINK ME", "SKIRMISH");
        var visits = Visits(game);
        // The last element is the top card and keeps its place, while the others are reversed: 1 2
        // 3 4 becomes 3 2 1 4.
        foreach (var deck in game.Players.Select(player => player.Deck))
            deck.CardsOnDrawPile = [.. deck.CardsOnDrawPile.SkipLast(1).Reverse(), deck.CardsOnDrawPile[^1]];
        Assert.Equal(visits, Visits(game));

        // Now the top card changes too: 3 2 1 4 becomes 4 1 2 3. That the counts differ here shows
        // that they respond to the pile at all, without which the equality above would prove
        // little.
        game.Players[0].Deck.CardsOnDrawPile = [.. game.Players[0].Deck.CardsOnDrawPile.Reverse()];
        Assert.NotEqual(visits, Visits(game));
    }

    /// <summary>
    /// The defender is searched for twice, with a different attack card each time. Equal counts
    /// mean that the identity of the face-down card has not influenced him.
    /// </summary>
    [Fact]
    public void The_face_down_attack_is_not_seen()
    {
        var game = Attacked("MOMENTOUS SHIFT", "DIVINE INTERVENTION");
        var visits = Visits(game);

        // The same hand and pile, but for the card that lies face down.
        var (attacker, side) = (game.Players[0], game.CurrentFightInfo!.Attacker!);
        var other = attacker.Deck.CardsOnDrawPile.First(card => game.CardManager.GetCardWithIdOrNULL(card)!.Name == "LARGER THAN LIFE");
        // The old attack card takes the place of the new one in the pile, and hand and fight below
        // name the new one. All three have to change together, or a card would be in two places or
        // in none.
        attacker.Deck.CardsOnDrawPile = [.. attacker.Deck.CardsOnDrawPile.Select(card => card == other ? side.SelectedCardID : card)];
        attacker.cardInHand = [other];
        side.SelectedCardID = other;

        Assert.Equal(visits, Visits(game));
    }

    [Fact]
    public void Of_an_opponents_hand_only_unseen_feints_are_hidden()
    {
        var game = Games.AtFirstAction(AlicePlayer, RobinHoodPlayer);
        Games.SetHand(game, 0, "FEINT");
        Games.SetHand(game, 1, "FEINT", "FEINT", "SNARK");
        var enemyHand = game.Players[1].cardInHand;
        // Player 0 has now seen the first Feint. The second stays unseen, and the last card is no
        // Feint.
        game.CardManager.SeenCard(enemyHand[0], 0);
        var state = new AIGameStateFactory(game).GenerateAIGameState(game);

        // This works on the state itself, so the assertions below read what is left visible to
        // player 0.
        AIVisibleCardsHelper.ComputeVisibleCardsForPlayer(game, state, viewer: 0);

        Assert.Equal(state.Cards.MaskOf(game.Players[0].cardInHand), state.Player(0).cardsInHand);
        // The seen Feint and the third card are in the mask. The unseen Feint appears only as a
        // number, in HiddenInHand.
        Assert.Equal(state.Cards.MaskOf([enemyHand[0], enemyHand[2]]), state.Player(1).cardsInHand);
        Assert.Equal(1, state.Player(1).HiddenInHand);
        // Of the opponent's draw pile the top card alone is visible.
        Assert.Equal(state.Cards.MaskOf([game.Players[1].Deck.CardsOnDrawPile[^1]]), state.Player(1).cardsAtDraw.Mask);
    }

    [Fact]
    public void The_iterations_allocate_nothing()
    {
        var game = Games.AtFirstAction(RobinHoodPlayer, BeowulfPlayer, MapType.Zovevu);
        // This result is dropped, so that whatever is allocated once on first use does not fall
        // into the counts below.
        Games.Search(game);

        // On a busy machine a single count is now and then some kilobytes off.
        Assert.Contains(Enumerable.Range(0, 3), _ => Games.Search(game).BytesAllocated == 0);
    }

    /// <summary>
    /// Other exceptions in a search lead to a fallback move, but a cancellation has to reach the
    /// caller.
    /// </summary>
    [Fact]
    public void A_search_that_is_cancelled_gives_no_move() => Assert.Throws<OperationCanceledException>(() =>
        new AIAlghoritmerFasada(Games.AtFirstAction(AlicePlayer, SinbadPlayer)).ComputeMove(0, new CancellationToken(canceled: true)));

    [Theory]
    [InlineData(SearchKind.MaxMax, false)]
    [InlineData(SearchKind.MinMax, false)]
    [InlineData(SearchKind.PlainMonteCarlo, false)]
    [InlineData(SearchKind.InformationSets, true)]
    public void The_other_searches_take_a_win_too(SearchKind search, bool hasGreedyRollouts)
    {
        var game = Games.AtFirstAction(BigfootPlayer, JekyllHydePlayer);
        Games.PlaceBeside(game, game.Players[1].Heroes[0], game.Players[0].Heroes[0]);
        game.Players[1].Heroes[0].HitPointsLeft = 1;
        Games.SetHand(game, 1);
        Games.SetHand(game, 0, "LARGER THAN LIFE");
        // The with expression makes a changed copy, so the values returned for AITest stay as they
        // are.
        var values = AIStaticValues.For(PlayerType.AITest) with { Search = search, newRollout = hasGreedyRollouts };

        // These searches have the whole turn for their win, while the hard player above has a
        // single action.
        Games.RunUntil(game, () => game.GetFirstExpected() is EndYourTurnEAD or EndGameEAD, new ComputerPlayer { Values = values });

        Assert.IsType<EndGameEAD>(game.GetFirstExpected());
    }

    /// <summary>
    /// Lists the visits of all vertices in the order of the tree. Equal lists mean trees of equal
    /// size with the same spread of visits; the moves themselves are not compared.
    /// </summary>
    private static List<int> Visits(GameModel game)
    {
        var tree = Games.Search(game).Tree;
        return [.. Enumerable.Range(0, tree.Count).Select(vertex => tree[vertex].howManyTimesVisited)];
    }

    /// <summary>Bigfoot has attacked King Arthur, who is asked for his defence.</summary>
    private static GameModel Attacked(string attack, string defence, params PlayerCharacterType[] partners)
    {
        var game = Games.AtFirstAction(BigfootPlayer, KingArthurPlayer, partners: partners);
        var (attacker, defender) = (game.Players[0].Heroes[0], game.Players[1].Heroes[0]);
        Games.PlaceBeside(game, defender, attacker);
        Games.SetHand(game, 0, attack);
        Games.SetHand(game, 1, defence);
        // This run only gives the two fixed answers. RunUntil makes a run of its own on the same
        // game for the questions in between.
        var run = new GameRun(game, [new RandomPlayer(1), new RandomPlayer(1)]);
        // The hand was set to one card, so index 0 is the attack.
        run.Give(new GivenAnswer(new StartFightWithCardPAD(game.Players[0].cardInHand[0], 0), PerformType_Core.Manually));
        Games.RunUntil(game, () => game.GetFirstExpected() is SelectFighterAsAttackerEAD);
        run.Give(new GivenAnswer(new SelectFighterAsAttackerPAD(attacker.fighterID, 0), PerformType_Core.Manually));
        Games.RunUntil(game, () => game.GetFirstExpected() is SelectCardForDefenceEAD);
        return game;
    }
}
