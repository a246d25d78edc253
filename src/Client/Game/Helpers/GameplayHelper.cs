namespace Client;

/// <summary>The small questions that many views ask about the game on the screen, and the way to the helpers for the larger ones.</summary>
/// <param name="gameModel">The game.</param>
/// <param name="views">None where a view is shown alone.</param>
/// <param name="controller">None where nobody plays.</param>
public sealed partial class GameplayHelper(GameModel gameModel, ViewControllersManager? views = null, GameplayController? controller = null)
{
    /// <summary>None outside a game.</summary>
    public static GameplayHelper? Instance { get; private set; }

    public GameModel GameModel => gameModel;
    public ViewControllersManager? Views => views;
    public GameplayController? Controller => controller;
    public FightHelper FightHelper { get; } = new(gameModel);
    public AchievementsHelper AchievementsHelper => field ??= new(this);
    public MultiplayerGameplayHelper MultiplayerHelper { get; } = new(gameModel);
    public bool IsOnlineGame => gameModel.GameNetworkMode == GameNetworkMode.Online;

    /// <summary>What the local player may answer now.</summary>
    public IReadOnlyList<ExpectedActionData_core> ExpectedActionsForLocalPlayer =>
        controller?.ExpectedActionsForLocalPlayer ?? NextSteps.FindExpected();

    /// <summary>What follows by itself at this screen, as the game and the room are now.</summary>
    public NextSteps NextSteps => new(gameModel, GetLocalPlayerID(), IsOnlineGame ? MultiplayerHelper.GetDuties() : null,
        controller is null ? null : controller.MoveInfoManager.IsHeldBack);

    public static void Reset() => Instance = null;

    public static GameplayHelper CreateGameplayHelperInstance(GameplayHelper helper) => Instance = helper;

    public bool IsDuringReplay() => controller?.ProceedingReplay ?? false;

    public bool IsDuringTutorial() => gameModel.IsTutorialMode;

    /// <summary>What a tutorial adds to the move value of the local player.</summary>
    public int GetTutorialBoostValue() => controller?.RunningTutorial?.VirtualBoostValue ?? 0;

    /// <summary>Whether the local player may answer an action of exactly this kind.</summary>
    public bool Expects<T>() where T : ExpectedActionData_core => Expects<T>(out _);

    /// <inheritdoc cref="Expects{T}()"/>
    public bool Expects<T>([NotNullWhen(true)] out T? found) where T : ExpectedActionData_core =>
        ActionHelper.ExpectedListsContains(ExpectedActionsForLocalPlayer, out found);

    /// <summary>Whose view of the game the screen shows; -1 without a human player.</summary>
    public int GetLocalPlayerID() => IsOnlineGame ? MultiplayerHelper.GetLocalPlayerID() : GetFristHumanPlayerId();

    public bool IsLocalPlayerConvertedToAI() => IsOnlineGame && gameModel.GetPlayerType(GetLocalPlayerID()).IsAI();

    /// <summary>The name of a person's account, just "Player" without one, or the strength of a computer player.</summary>
    public string GetShownName(Player player)
    {
        var name = player.PlayerType.IsAI() ? ""
            : IsOnlineGame ? MultiplayerHelper.GetShownName(player)
            : OnlineManager_core.Instance?.GetLocalName();
        return string.IsNullOrEmpty(name) ? LocalizationHelper.GetLocalizedPlayerType(player.PlayerType) : name;
    }

    /// <summary>The human who must act now or later, or else the next one in the order of turns.</summary>
    public int GetFristHumanPlayerId()
    {
        var asked = gameModel.GetFirstExpectedOwnerId();
        if (IsHuman(asked))
            return asked;

        var expected = gameModel.Timeline.ExpectedActions;
        for (var i = expected.Count - 1; i >= 0; i--)
        {
            if (IsHuman(expected[i].EAD.OwnerPlayerId))
                return expected[i].EAD.OwnerPlayerId;
        }

        var first = gameModel.TurnOwnerPlayerId == LogicConsts_core.ControllerActionPlayerID ? 0 : gameModel.TurnOwnerPlayerId;
        for (var i = 0; i < gameModel.Players.Count; i++)
        {
            var player = (first + i) % gameModel.Players.Count;
            if (IsHuman(player))
                return player;
        }

        return -1;
    }

    public bool CanAnyAIMakeAnyMovesNow(out int playerId)
    {
        playerId = gameModel.GetFirstExpected() is { } first && gameModel.GetPlayerType(first.OwnerPlayerId).IsAI()
            && !first.HasComponentOfType<AlternativeOwnerIDWhenOriginalIsAI>()
                ? first.OwnerPlayerId
                : -1;
        return playerId != -1;
    }

    public AliceSize GetFighterSize(Player? player) => FindOnFighters<AliceSizeComponent>(player)?.Size ?? AliceSize.NoType;

    public JekyllAndHydePersonality GetJekyllAndHydePersonality(Player? player) =>
        player?.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()?.Personality ?? JekyllAndHydePersonality.NoType;

    /// <summary>-1 for a player who knows no rage. That of a defeated fighter counts for nothing.</summary>
    public int GetFighterRage(Player? player) =>
        player?.GetAllFighters().Find(fighter => fighter.HasComponentOfType<RageComponent>()) is not { } fighter ? -1
        : fighter.IsAlive ? fighter.GetFirstComponentOfType<RageComponent>()!.Rage
        : 0;

    /// <inheritdoc cref="GetFighterRage(Player?)"/>
    public int GetFighterRage(int playerId) => GetFighterRage(gameModel.GetPlayerWithId(playerId));

    public bool GetIsOnTheFog(Player? player) =>
        player is not null && player.HasComponentOfType<InvisibleManFogComponent>()
        && InvisibleManIsOnTheFog.IsOnTheFog(player.Id, gameModel);

    public bool GetIsOnTheFog(int playerId) => GetIsOnTheFog(gameModel.GetPlayerWithId(playerId));

    private static T? FindOnFighters<T>(Player? player) where T : class =>
        player?.GetAllFighters().Select(fighter => fighter.GetFirstComponentOfType<T>()).FirstOrDefault(found => found is not null);

    private bool IsHuman(int playerId) => gameModel.GetPlayerWithId(playerId)?.PlayerType == PlayerType.Human;
}
