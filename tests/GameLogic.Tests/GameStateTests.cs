/*
 * Checks that a game's state survives copying and saving, and what a new game looks like. States
 * are compared as text from StateText: ChangeEverything alters many parts of a copy, and the text
 * of the source must stay as it was. If copy and source shared a changeable part, the change would
 * show up in both.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests;

public sealed class GameStateTests
{
    /// <summary>
    /// Order counts and a hero may meet itself, so 3 heroes would give 9 pairs.
    /// </summary>
    public static TheoryData<PlayerCharacterType, PlayerCharacterType> Pairs()
    {
        var pairs = new TheoryData<PlayerCharacterType, PlayerCharacterType>();
        foreach (var first in EnumsLogic.GetAllPlayerCharacterTypes())
        {
            foreach (var second in EnumsLogic.GetAllPlayerCharacterTypes())
                pairs.Add(first, second);
        }

        return pairs;
    }

    [Theory, MemberData(nameof(Pairs))]
    public void Copy_and_saved_game_look_like_their_source_and_go_their_own_way(PlayerCharacterType first, PlayerCharacterType second)
    {
        var game = TestGames.Start(first, second);
        var before = StateText.Of(game);

        var copy = game.GetCopy();
        Assert.Equal(before, StateText.Of(copy));
        Assert.Equal(StateText.HashOf(game), StateText.HashOf(copy));
        Assert.True(StateReader.TryRead<GameModel>(StateWriter.Write(game, StateTypes.All), StateTypes.All, out var loaded, out var fault),
            fault);
        // Has to come before the loaded game is compared or changed, as reading alone doesn't run
        // this step.
        loaded.InitializeAfterLoadFromSave();
        Assert.Equal(before, StateText.Of(loaded));

        // The source is checked after each of the two changes. The NotEqual proves that something
        // did change; without it a ChangeEverything that does nothing would pass.
        foreach (var other in new[] { copy, loaded })
        {
            ChangeEverything(other);
            Assert.Equal(before, StateText.Of(game));
            Assert.NotEqual(before, StateText.Of(other));
        }

        // Once more from the untouched game: what the changed copy did must not have leaked into shared parts.
        Assert.Equal(before, StateText.Of(game.GetCopy()));
    }

    [Fact]
    public void New_game_has_its_heroes_on_the_starting_places_in_the_order_of_turns()
    {
        var game = TestGames.Start(AlicePlayer, MedusaPlayer, SinbadPlayer, InvisibleManPlayer);

        int[] starts = [0, 5, 6, 11];
        foreach (var player in game.Players)
        {
            // The start follows the order of turns, not the player's id: whoever has order 2
            // belongs on 6.
            Assert.Equal([starts[game.GetPlayerOrder(player.Id)]], player.Heroes[0].PlacesOnBoard);
            Assert.Equal(player.Heroes[0].fighterID, game.Board.Fields[starts[game.GetPlayerOrder(player.Id)]].fighterId);
            Assert.All(player.SideKicks, sidekick => Assert.False(sidekick.IsOnBoard));
        }

        // The tokens exist from the beginning, but field -1 is no place on the board.
        Assert.Equal([new Fog(0, -1, 3), new Fog(1, -1, 3), new Fog(2, -1, 3)],
            game.Players[3].GetFirstComponentOfType<InvisibleManFogComponent>()!.FogFields);
        Assert.Equal([typeof(StartGameEAD), typeof(ConfirmStartMainGameEAD)],
            game.Timeline.ExpectedActions.Select(element => element.EAD.GetType()));
    }

    private static void ChangeEverything(GameModel game)
    {
        foreach (var player in game.Players)
        {
            // Adding comes before removing: with an empty hand the new card is cardInHand[0], and
            // the next line takes that same card off the draw pile. An empty draw pile would throw
            // here.
            player.AddCardToStack(CardHolderType.Hand, player.Deck.CardsOnDrawPile[^1]);
            player.RemoveCardFromStack(CardHolderType.DrawPile, player.cardInHand[0]);
            game.CardManager.SeenCard(player.cardInHand[0], player.Id);
            player.Heroes[0].HitPointsLeft--;
            // Only some heroes have these components; for the others the changes are skipped.
            if (player.Heroes[0].GetFirstComponentOfType<RageComponent>() is { } rage)
                rage.Rage++;
            if (player.Heroes[0].GetFirstComponentOfType<AliceSizeComponent>() is { } alice)
                alice.Size = AliceSize.Big;
            player.GetFirstComponentOfType<InvisibleManFogComponent>()?.MoveFog(1, 3);
            if (player.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>() is { } jekyll)
                jekyll.Personality = JekyllAndHydePersonality.Hyde;
        }

        game.Board.SetDoorState(game.Board.Doors[0].BoardLinesWithDoor[0], DoorState.Closed);
        game.BattleTrackedStats.JekyllAndHydeTransformationsCount++;
        // A performed action as well, so that the copy also differs by what the rules do and not
        // only by values set by hand.
        Assert.Equal(ActionStatus_core.Ok, game.PerformAction(new StartGamePAD(LogicConsts_core.ControllerActionPlayerID)));
    }
}
