using Orvane.Logic;
using Orvane.Logic.Enums;
using Orvane.Logic.ObjectCore;

namespace Tools.Play;

/// <summary>Tells a game as a spectator who sees all cards would. Steps that change nothing to see are passed over.</summary>
public sealed class GameReport(TextTable texts, TextWriter output)
{
    private int _told;

    /// <summary>Tells what has happened since the last call.</summary>
    public void Tell(GameModel game)
    {
        for (; _told < game.Timeline.DoneActions.Count; _told++)
        {
            var step = game.Timeline.DoneActions[_told];
            if (step.PAD is StartYourTurnPAD start)
                output.WriteLine($"\nTurn {game.CurrentRoundNumber}: {NameOf(game, start.OwnerPlayerId)}, {DescribeHealth(game)}");
            else if (Describe(game, step) is { } sentence)
                output.WriteLine($"  {sentence}");
            foreach (var result in step.Results)
            {
                if (result is CardMovedRAD move && DescribeMove(game, move) is { } moved)
                    output.WriteLine($"    {moved}");
            }
        }
    }

    private string? Describe(GameModel game, TimelineElement_core step) => step.PAD switch
    {
        SkipPAD_Core skip => $"{NameOf(game, skip.OwnerPlayerId)} passes on {NameOf(step.EAD)}",
        SelectStartPositionPAD place => DescribeStart(game, (SelectStartPositionEAD)step.EAD, place),
        SetAliceSizePAD size => $"Alice starts {size.Size}",
        StartManeuverPAD maneuver => $"{NameOf(game, maneuver.OwnerPlayerId)} maneuvers",
        MoveFighterPAD when game.CurrentMovementData?.CurrentFighterData is { Moves: [.., MovementMoveDetails move] } =>
            $"{NameOf(game, move.fighterID)} moves from {move.startFieldId} to {move.endFieldId}",
        MoveFogPAD fog => $"fog drifts to {fog.Target}",
        TeleportToFogPAD jump => $"{NameOf(game, jump.OwnerPlayerId)} steps through the fog from {jump.StartingField} to {jump.TargetField}",
        ChangeDoorStatePAD door => $"the door on line {door.SelectedLineId} is now {game.Board.Lines[door.SelectedLineId].DoorState}",
        SwapFightersPAD when step.EAD is SwapFightersEAD swap => $"{NameOf(game, swap.Fighter1)} and {NameOf(game, swap.Fighter2)} change places",
        SelectNewPositionPAD place when step.EAD is SelectNewPositionEAD back => $"{NameOf(game, back.FighterID)} is back on {place.Place}",
        ConfirmAttackerAndDefenderSelectionPAD when game.CurrentFightInfo is { Attacker: { } attacker, Defender: { } defender } =>
            $"{NameOf(game, attacker.FighterID)} attacks {NameOf(game, defender.FighterID)}",
        ResolveFightPAD when game.CurrentFightInfo is { } fight => DescribeFight(game, fight),
        ProceedSchemePAD when game.CurrentSchemeInfo is { } scheme => $"{NameOf(game, scheme.FighterID)} carries out {NameOf(game, scheme.CardID)}",
        DealDamagePAD when step.EAD is DealDamageEAD damage =>
            $"{NameOf(game, damage.FighterID)} takes {damage.Damage} damage, {Math.Max(0, game.GetFighterOfId(damage.FighterID)!.HitPointsLeft)} left",
        DefeatFighterPAD when step.EAD is DefeatFighterEAD defeat => $"{NameOf(game, defeat.FighterToRemove)} is defeated",
        RecoverHealthPAD when step.EAD is RecoverHealthEAD recovery =>
            $"{NameOf(game, recovery.FighterID)} recovers, {game.GetFighterOfId(recovery.FighterID)!.HitPointsLeft} left",
        RespawnSidekickPAD place when step.EAD is RespawnSidekickEAD back => $"{NameOf(game, back.FighterID)} returns on {place.Place}",
        SelectJekyllAndHydePersonalityPAD choice => $"the doctor is {choice.NewPersonality}",
        ConfirmEndGamePAD when step.EAD is ConfirmEndGameEAD end => $"team {end.LooserTeam ^ 1} wins",
        _ => null,
    };

    private string DescribeStart(GameModel game, SelectStartPositionEAD offer, SelectStartPositionPAD place) =>
        $"{(offer.FighterType == FighterType.Fog ? "fog" : NameOf(game, offer.FighterID))} starts on {place.Place}";

    private string DescribeFight(GameModel game, FightData fight)
    {
        var (attack, defence) = (game.CalculateBattlePoints(fight.Attacker!), game.CalculateBattlePoints(fight.Defender!));
        return $"{NameOf(game, fight.Attacker!.SelectedCardID)} with {attack.TotalValue} against {NameOf(game, fight.Defender!.SelectedCardID)} "
            + $"with {defence.TotalValue}: {NameOf(game, fight.WinnerID)} wins";
    }

    private string? DescribeMove(GameModel game, CardMovedRAD move)
    {
        var verb = (move.From, move.To) switch
        {
            (CardHolderType.DrawPile, CardHolderType.Hand) => "draws",
            (CardHolderType.Hand, CardHolderType.ReviledPile) => "shows",
            (CardHolderType.Hand or CardHolderType.DrawPile, CardHolderType.DiscardPile) => "discards",
            (CardHolderType.DrawPile, CardHolderType.ReviledPile) => "turns over",
            (_, CardHolderType.Hand) => "takes",
            (_, CardHolderType.DrawPile) => "puts back",
            _ => null,
        };
        return verb is null ? null : $"{NameOf(game, move.PlayerID)} {verb} {NameOf(game, move.Card)}";
    }

    private string DescribeHealth(GameModel game) => string.Join(", ", game.Players.SelectMany(player => player.Heroes)
        .Select(hero => $"{NameOf(game, hero.fighterID)} {hero.HitPointsLeft}"));

    private string NameOf(GameModel game, int playerId) => game.GetPlayerWithId(playerId) is { } player
        ? texts.Find($"LKey_HeroName_{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(player.PlayerCharacterType)}") ?? player.Name
        : "the game";

    private string NameOf(GameModel game, FighterID fighter)
    {
        if (fighter.FighterIndex == 0 || game.GetPlayerWithId(fighter.PlayerID) is not { } player)
            return NameOf(game, fighter.PlayerID);
        var sidekick = EnumsLogic.GetSidekickNameRelatedToPlayerCharacterType(player.PlayerCharacterType);
        var name = texts.Find($"LKey_Sidekick_{sidekick}") ?? sidekick;
        return player.SideKicks.Count > 1 ? $"{name} {fighter.FighterIndex}" : name;
    }

    private static string NameOf(GameModel game, CardID card) => game.CardManager.GetCardWithIdOrNULL(card)?.Name ?? "no card";

    /// <summary>SelectCardForDefenceEAD becomes "select card for defence".</summary>
    private static string NameOf(ExpectedActionData_core action) =>
        string.Concat(action.GetType().Name[..^3].Select(letter => char.IsUpper(letter) ? $" {char.ToLowerInvariant(letter)}" : $"{letter}")).Trim();
}
