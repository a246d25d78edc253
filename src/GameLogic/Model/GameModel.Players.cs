namespace Orvane.Logic;

// Who is who: players, teams, fighters, and whom an action is for.
public sealed partial class GameModel
{
    public Player? GetPlayerWithId(int playerID) => (uint)playerID < (uint)Players.Count ? Players[playerID] : null;

    public Fighter? GetFighterOfId(FighterID fighterID) => GetPlayerWithId(fighterID.PlayerID)?.GetFighterOfID(fighterID);

    /// <summary>The player's hero, while he stands on the board.</summary>
    public Fighter? GetHeroOfPlayerID(int playerID) => GetPlayerWithId(playerID)?.Heroes.FirstOrDefault(hero => hero.IsOnBoard);

    public PlayerCharacterType GetPlayerCharacterTypeByPlayerID(int playerID) =>
        GetPlayerWithId(playerID)?.PlayerCharacterType ?? PlayerCharacterType.Invalid;

    /// <summary>The player who leads the hero; the last one in a test game that seats a hero twice.</summary>
    public Player? GetPlayerOfType(PlayerCharacterType hero)
    {
        for (var i = Players.Count - 1; i >= 0; i--)
        {
            if (Players[i].PlayerCharacterType == hero)
                return Players[i];
        }

        return null;
    }

    /// <summary>The even seats play against the odd ones. The game itself counts as odd.</summary>
    public static int GetTeamIDForPlayer(int playerID) => playerID & 1;

    public static bool ArePlayersAllies(int playerID, int otherPlayerID) => playerID % 2 == otherPlayerID % 2;

    /// <summary>Named by the team's number or by any of its players.</summary>
    public List<Player> GetTeam(int id) => [.. Players.Where(player => ArePlayersAllies(player.Id, id))];

    /// <summary>A team loses with its last hero, sidekicks or not.</summary>
    public bool EveryHeroInTeamDied(int playerID) => GetTeam(playerID).TrueForAll(player => player.AreHeroesDefeated());

    /// <summary>With partners a player goes on as long as one of his fighters stands.</summary>
    public bool isPlayerDefeated(Player? player) =>
        player is not null && player.AreHeroesDefeated() && (Players.Count < 3 || player.AreSideKicksDefeated());

    /// <summary>The opponents who still have somebody to play with. Nobody else is asked or chosen.</summary>
    public List<int> GetOpponentsInPlay(int playerID) =>
        getOpponentPlayersIds(playerID).FindAll(opponent => !isPlayerDefeated(Players[opponent]));

    public List<int> getOpponentPlayersIds(int playerID) =>
        [.. Players.Where(player => !ArePlayersAllies(player.Id, playerID)).Select(player => player.Id)];

    /// <summary>The player's place in the order of turns.</summary>
    public int GetPlayerOrder(int playerID) =>
        playerID - firstTurnOwnerPlayerId + (playerID >= firstTurnOwnerPlayerId ? 0 : Players.Count);

    /// <summary>The player whom the action is for: named on it, else its owner.</summary>
    public static int GetEffectTargetPlayerID(ExpectedActionData_core? ead) =>
        ead?.GetFirstComponentOfType<EffectTargetPlayerIDComponent>()?.TargetPlayerID ?? ead?.OwnerPlayerId ?? -1;

    /// <inheritdoc cref="GetEffectTargetPlayerID(ExpectedActionData_core?)"/>
    public static int GetEffectTargetPlayerID(PerformedActionData_core? pad) =>
        pad?.GetFirstComponentOfType<EffectTargetPlayerIDComponent>()?.TargetPlayerID ?? pad?.OwnerPlayerId ?? -1;

    /// <summary>Who answers an action that a human may answer in place of a computer player; -1 for any other action.</summary>
    /// <param name="isAutomatic">Only computer players fight: the game answers by itself.</param>
    public int WhatPlayerShouldDoAlternativeOwnerAction(ExpectedActionData_core? ead, out bool isAutomatic)
    {
        isAutomatic = false;
        if (ead is null || !ead.HasComponentOfType<AlternativeOwnerIDWhenOriginalIsAI>())
            return -1;
        if (!GetPlayerType(ead.OwnerPlayerId).IsAI())
            return ead.OwnerPlayerId;
        if (CurrentFightInfo is null)
            return -1;
        var attacker = CurrentFightInfo.Attacker?.FighterID.PlayerID ?? -1;
        var defender = CurrentFightInfo.Defender?.FighterID.PlayerID ?? -1;
        if (!GetPlayerType(attacker).IsAI())
            return attacker;
        if (!GetPlayerType(defender).IsAI())
            return defender;
        isAutomatic = true;
        return LogicConsts_core.ControllerActionPlayerID;
    }
}
