/*
 * Holds the state on which the search plays against the game model with its full rules. Some tests
 * hand whole games to SimulationCheck: duels, games of four and games with altered decks. Others
 * arrange one position, turn it into a state with AIGameStateFactory and look at the moves that
 * SkirmoraPossibleMoveGenerator offers. The state shows the game at one moment, so it is generated
 * after the last change to the position. The board test repeats this for each setting of the doors
 * and compares spaces as bit masks.
 */
using System.Text.Json.Nodes;

namespace GameAI.Tests;

/// <summary>The simulation gives the results of the rules, and the rules refuse none of its moves.</summary>
public sealed class SimulationTests
{
    /// <summary>
    /// Numbers are passed instead of heroes because opponent, map and seed are derived from them
    /// too.
    /// </summary>
    public static TheoryData<int> HeroNumbers => [.. Enumerable.Range(0, Games.Heroes.Count)];

    [Theory]
    [MemberData(nameof(HeroNumbers))]
    public void Random_games_go_the_same_way_in_both(int hero)
    {
        var tally = new SimulationTally();
        // The number wraps around the list of maps, as it does around the heroes in Hero, so each
        // case has a valid map and opponent.
        var map = TypedNames.Maps[hero % TypedNames.Maps.Count];
        new SimulationCheck(Games.Start([Hero(hero), Hero(hero + 5)], map, seed: hero), tally).Run();
        new SimulationCheck(Games.Start([Hero(hero), Hero(hero)], MapType.Zovevu, seed: hero), tally).Run();

        // Both games add to one tally, so it is enough when one of them reaches the phase of the
        // doors.
        Assert.DoesNotContain(GameState.Doors, tally.UnreachedPhases);
    }

    /// <summary>
    /// The number is both the count of heroes to skip and the seed: 4 seats the fifth to the eighth
    /// hero of the list.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(8)]
    public void Games_of_four_go_the_same_way_in_both(int first) =>
        new SimulationCheck(Games.Start(Games.Heroes.Skip(first).Take(4), MapType.Soho, seed: first), new SimulationTally()).Run();

    [Fact]
    public void A_set_up_that_is_played_on_gives_everybody_his_hand_and_Beowulf_his_rage()
    {
        var game = Games.Start([BeowulfPlayer, BeowulfPlayer], MapType.Sarpedon, seed: 1);
        // The game stops while start positions are still being chosen, so that the rest of the
        // set-up is left to the simulation.
        Games.RunUntil(game, () => game.GetFirstExpected() is SelectStartPositionEAD);
        var state = new AIGameStateFactory(game).GenerateAIGameState(game);

        // The first move on offer is taken each time, since any legal way through the set-up has
        // to end with the same hands and rage.
        while (state.Phases.CurrentGameState.GameState != GameState.Action)
            state.Performe(new SkirmoraPossibleMoveGenerator(state).GeneratePosibleMove()[0]);

        Assert.All([0, 1], player => Assert.Equal((5, 1), (Bits.Count(state.Player(player).cardsInHand), state.RageOf(player))));
    }

    /// <summary>
    /// The defender knows which fighter attacks but not the card. Values found only on cards that
    /// this fighter cannot play would be wasted guesses.
    /// </summary>
    [Fact]
    public void A_guess_names_only_values_with_which_the_attacking_fighter_can_attack()
    {
        var game = Games.AtFirstAction(KingArthurPlayer, SherlockHolmesPlayer);
        // The defender's hero is put beside a sidekick, so the attack can come from him and not
        // only from the hero.
        Games.PlaceBeside(game, game.Players[1].Heroes[0], game.Players[0].SideKicks[0]);
        Games.SetHand(game, 0, "FEINT");
        Games.SetHand(game, 1, "ELEMENTARY");
        var state = new AIGameStateFactory(game).GenerateAIGameState(game);
        var attacks = game.CardManager.CadrsAsList(0).Select(game.CardManager.GetCardWithIdOrNULL).OfType<Card>()
            .Where(card => card.IsTypeOf(CardType.Attack, null)).ToList();

        state.Performe(new AIMoveTypeSkirmora(MoveId.Attack, state.Cards[state.Cards.IdOf(game.Players[0].cardInHand[0])].Design, 1, 10));

        // Moves that decline to guess are left out; in the others the second entry is the guessed
        // value.
        var guesses = new SkirmoraPossibleMoveGenerator(state).GeneratePosibleMove().ToArray().Where(move => !move.Declines)
            .Select(move => move[1]).ToHashSet();
        // Sets are compared, so neither the order of the guesses nor several cards with one value
        // matter.
        Assert.Equal([.. attacks.Where(card => card.FighterType.HasFlag(FighterType.Sidekick)).Select(card => card.PrintedValue)], guesses);
        // Some attack value has to be absent from the guesses, or the test would not show that the
        // fighter limits them.
        Assert.Contains(attacks, card => !guesses.Contains(card.PrintedValue));
    }

    [Theory]
    [InlineData(DraculaPlayer, "PREY UPON")]
    [InlineData(InvisibleManPlayer, "REIGN OF TERROR")]
    [InlineData(KingArthurPlayer, "THE LADY OF THE LAKE")]
    public void A_scheme_that_changes_nothing_is_only_played_to_pass(PlayerCharacterType hero, string title)
    {
        var game = Games.AtFirstAction(hero, BigfootPlayer);
        Games.SetHand(game, 0, hero == KingArthurPlayer ? [title, "EXCALIBUR"] : [title]);
        Assert.False(IsOffered());

        // The scheme still has nothing to act on. Only the draw pile has changed, and that alone
        // has to bring the scheme into the offer.
        game.Players[0].Deck.CardsOnDrawPile = [];
        Assert.True(IsOffered());

        // A new state is generated at each call, so the second call sees the emptied pile.
        bool IsOffered() => new SkirmoraPossibleMoveGenerator(new AIGameStateFactory(game).GenerateAIGameState(game))
            .GeneratePosibleMove().ToArray().Any(move => move.Id == MoveId.Scheme);
    }

    [Theory]
    [InlineData(SinbadPlayer, false)]
    [InlineData(BeowulfPlayer, true)]
    public void An_enemy_is_spared_only_when_his_wounds_enrage_him(PlayerCharacterType enemy, bool canBeSpared)
    {
        var game = Games.AtFirstAction(MedusaPlayer, enemy);
        var state = new AIGameStateFactory(game).GenerateAIGameState(game);

        // The question is put to the state directly, without a card that leads to it. An offered
        // move that declines is what spares the enemy.
        state.AskToDealDamage(player: 0, state.SpacesOf(Bits.Of(10)), damage: 1);

        var moves = new SkirmoraPossibleMoveGenerator(state).GeneratePosibleMove().ToArray();
        Assert.Equal(canBeSpared, moves.Any(move => move.Declines));
    }

    /// <summary>
    /// This is the counterpart to the test of schemes that change nothing: the draw pile stays as
    /// it is, and only the sidekick beside Dracula makes the scheme worth offering.
    /// </summary>
    [Fact]
    public void A_scheme_is_played_as_soon_as_it_has_somebody_to_feed_on()
    {
        var game = Games.AtFirstAction(DraculaPlayer, BigfootPlayer);
        Games.SetHand(game, 0, "PREY UPON");
        Games.PlaceBeside(game, game.Players[1].SideKicks[0], game.Players[0].Heroes[0]);

        Assert.Contains(new SkirmoraPossibleMoveGenerator(new AIGameStateFactory(game).GenerateAIGameState(game))
            .GeneratePosibleMove().ToArray(), move => move.Id == MoveId.Scheme);
    }

    /// <summary>
    /// The decks are rewritten with higher numbers and the games checked again. A simulation that
    /// kept numbers of its own would then part from the rules.
    /// </summary>
    [Fact]
    public void The_simulation_takes_its_numbers_from_the_decks()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            // Each deck keeps its relative path, so that the loader finds it under the new root.
            // Boards are still read from the real content.
            foreach (var path in Games.Heroes.Select(DeckFilesLoader.getDeckPath))
                WriteStrongerDeck(Path.Combine(Games.Content.Root, path), Path.Combine(folder, path));
            var decks = new StandardDeckLoader(new ContentFolder(folder));
            // Each hero meets the next one in the list, and the last meets the first.
            for (var hero = 0; hero < Games.Heroes.Count; hero++)
                new SimulationCheck(Games.Start([Hero(hero), Hero(hero + 1)], MapType.Yukon, seed: hero, decks: decks),
                    new SimulationTally()).Run();
        }
        finally
        {
            // The folder goes even when a check has failed.
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// A misspelt title would simply match no card and go unnoticed in play. Here it remains after
    /// Except, and the failure names it.
    /// </summary>
    [Fact]
    public void Every_title_that_the_opponent_knows_is_in_a_deck()
    {
        var titles = new StandardDeckLoader(Games.Content).LoadCardsForPlayersInGame(Games.Heroes)
            .SelectMany(deck => deck).Select(copies => copies[0].Name);
        string[] known =
            [AICardConsts.FeintName, AICardConsts.WingedFrenzyName, .. AICardsHeuristicValues.Titles];

        Assert.Empty(known.Except(titles));
    }

    [Fact]
    public void Reach_and_range_are_those_of_the_rules_on_every_board_with_every_setting_of_its_doors()
    {
        foreach (var map in TypedNames.Maps)
        {
            var game = Games.AtFirstAction(MedusaPlayer, RobinHoodPlayer, map);
            var factory = new AIGameStateFactory(game);
            // Each key is one setting, in which bit i closes door i. With three doors the keys run
            // from 0 to 7, and 5 closes doors 0 and 2. A board without doors is still compared
            // once, with key 0.
            for (var key = 0; key < 1 << game.Board.Doors.Count; key++)
            {
                foreach (var (index, door) in game.Board.Doors.Index())
                    game.Board.SetDoorState(door.BoardLinesWithDoor[0], Bits.Has((ulong)key, index) ? DoorState.Closed : DoorState.Open);
                // ToList fixes the free spaces before the first comparison, because CompareFrom
                // moves Medusa and thereby changes which are occupied.
                foreach (var space in game.Board.Fields.Where(field => !field.IsOccupied).ToList())
                    CompareFrom(space, game, factory);
            }
        }
    }

    private static PlayerCharacterType Hero(int number) => Games.Heroes[number % Games.Heroes.Count];

    /// <summary>
    /// Puts Medusa on the space and compares where she can go with three points, and whom she can
    /// attack, by the rules and by the simulation.
    /// </summary>
    private static void CompareFrom(BoardField space, GameModel game, AIGameStateFactory factory)
    {
        var medusa = game.Players[0].Heroes[0];
        game.PlaceFighter(medusa, [space.Id]);
        var state = factory.GenerateAIGameState(game);
        var reach = game.GenerateMoveFighterData(
            medusa, canPassThroughOpponent: false, HowManyMovePoints.MovePointType.Concrete, 3, BreadthFirstSearch.DoorMode.BlockMove);
        var defenders = game.GetDefendersInRange(medusa.fighterID).Select(defender => game.GetFighterOfId(defender)!.PlacesOnBoard[0]);

        // Her own space has to be left out on both sides: the filter removes it from the fields of
        // the rules, and in the state it counts as occupied.
        Assert.Equal(
            Bits.Of(reach.Fields.Where(field => field != space.Id)),
            new Walk(state, fighter: 0, passesEnemies: false, opensDoors: false).Reach(3) & ~state.Occupied);
        // Defenders are compared by the first space on which each stands.
        Assert.Equal(Bits.Of(defenders), state.GetAllEnemyInRange(0));
    }

    /// <summary>Every boost, and every amount that an effect prints, is one more.</summary>
    private static void WriteStrongerDeck(string from, string to)
    {
        var deck = JsonNode.Parse(File.ReadAllText(from))!;
        foreach (var card in deck["cards"]!.AsArray().OfType<JsonObject>())
        {
            card["boostValue"] = (int)card["boostValue"]! + 1;
            // Effects belong to the card itself or to one of its options. The card is appended to
            // the options so that one loop covers both, and an absent array counts as empty.
            var options = card["selectableOpionsSets"]?.AsArray().OfType<JsonObject>() ?? [];
            foreach (var effect in options.Append(card).SelectMany(owner => owner["scriptableCardEffects"]?.AsArray() ?? []))
            {
                // Only amounts from 1 to 99 are raised, so 3 becomes 4, while 0, negative numbers
                // and those from 100 on stay.
                if (PlaceOfAmount((string)effect!["cardEffectType"]!) is { } place
                    && (int)effect["modifiers"]![place]! is > 0 and < 100 and var amount)
                    effect["modifiers"]![place] = amount + 1;
            }
        }

        // The relative path may name folders that the new root does not have yet.
        Directory.CreateDirectory(Path.GetDirectoryName(to)!);
        File.WriteAllText(to, deck.ToJsonString());
    }

    /// <summary>
    /// Tells at which index of its modifiers an effect keeps its amount. Null leaves the effect
    /// unchanged; an effect type that is not listed here is therefore never strengthened.
    /// </summary>
    private static int? PlaceOfAmount(string effect) => effect switch
    {
        "SetCardCombatValue" or "IncreaseCombatValue" or "RecoverHealth" or "OpponentDiscardsCard" or "OpponentDrawsCard" or "GainRage"
            or "GainAction" or "DiscardCardsToIncreaseFightValue" or "DealDamageToFighterInSameZone" or "ChooseAndDiscardOpponentCard" => 0,
        "DealDamage" or "RecoverHealthToValue" or "MoveFog" => 1,
        "MoveFighter" => 2,
        _ => null,
    };
}
