/*
 * Plays a short game and saves it, then overwrites single bytes and signs each result anew, so
 * that loading has to judge the content and can't rely on the checksum.
 */
using System.Security.Cryptography;
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests;

public sealed class SavedGameTests
{
    /// <summary>Whoever knows how the checksum is made can invent games. They are refused, or else they can be played.</summary>
    [Fact]
    public void Invented_games_are_refused_or_playable()
    {
        var game = TestGames.Start(MedusaPlayer, InvisibleManPlayer);
        var run = new GameRun(game, [new RandomPlayer(1), new RandomPlayer(2)]);
        while (game.CurrentRoundNumber < 5)
            run.Step();
        var data = game.Save()[..^8];
        Assert.True(GameModel.TryLoad(Sign(data), out _, out _));

        var random = new Random(1);
        var refused = 0;
        for (var i = 0; i < 3000; i++)
        {
            var forged = data.ToArray();
            // The first four bytes stay as they are. The new byte can equal the old one, so a few
            // of the forged saves are still the valid one.
            forged[random.Next(4, forged.Length)] = (byte)random.Next(256);
            if (GameModel.TryLoad(Sign(forged), out var invented, out var fault))
                new GameRun(invented, [new RandomPlayer(1), new RandomPlayer(2)]).PlayToEnd();
            else
                refused += fault.Length > 0 ? 1 : 0;
        }

        // Only refusals that give a reason are counted.
        Assert.InRange(refused, 1500, 3000);
    }

    private static byte[] Sign(byte[] data) => [.. data, .. SHA256.HashData(data)[..8]];
}
