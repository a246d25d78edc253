using System.Text.Json;
using Client;
using Core;
using CoreOnline;
using Engine;
using Orvane.Managers;
using Workbench;
using static Client.StatsHelper;

namespace Tools;

/// <summary>What a clicking client prints, a line each: how far it has come, and at last how its game has ended.</summary>
/// <param name="Hash">Of its online model.</param>
/// <param name="CountedGames">The online games in its statistics.</param>
/// <param name="HasOnlineWin">It has the achievement for an online game that was won.</param>
public sealed record ClientReport(
    int Steps, ClickResult? Result = null, string RoomId = "", string Hash = "", int CountedGames = 0, bool HasOnlineWin = false);

/// <summary>A whole client in this process, with a data folder of its own, that the clicking player works.</summary>
internal static class ClickingClient
{
    private static PlayerStatisticsAndAchievementsManager Records => PlayerStatisticsAndAchievementsManager.Instance;

    public static void Play(ClickGame game, OnlineSeat seat, (int Width, int Height) size, TextWriter output)
    {
        ClickPlayCommand.StartClient(game, size);
        var result = ClickingPlayer.PlayOnline(game, seat, steps => Tell(new(steps)));
        var systems = OnlineManager_core.Instance!;
        var online = systems.RoomSystem.GameplaySystem.OnlineGameModelManager.GetOnlineGameModelCopy();
        Tell(new(GameModel.Instance?.Timeline.DoneActions.Count ?? 0, result, systems.LobbySystem.CurrentRoomID,
            online is null ? "" : StateText.HashOf(online), CountGames(), HasOnlineWin(game)));

        // The last move may still be on its way, and the others may need this client as their master.
        for (var dismissal = Task.Run(Console.In.ReadLine); !dismissal.Wait(20);)
            EngineHost.Step();
        EngineHost.Reset();

        void Tell(ClientReport report) => output.WriteLine(JsonSerializer.Serialize(report));
    }

    private static int CountGames() => new[] { BattleResultType.Won, BattleResultType.Lost }.Sum(result =>
        Math.Max(0, Records.StatisticsController.GetIntStatValue(GetStatIDForBattlesSummary(BattleType.Online, result))));

    private static bool HasOnlineWin(ClickGame game)
    {
        var win = game.Heroes.Count > 2 ? AchievementId.OnlineTeamWin : AchievementId.OnlineWin;
        return Records.AchievementsController.IsAchievementUnlockedInData(Records.AchievementsController.GetAchievementKeyName((int)win));
    }
}
