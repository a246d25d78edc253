/*
 * Turns the steps of a game's timeline into sentences and writes them to the output. Tell goes
 * through the steps since its last call; for each it writes a turn heading or the sentence that
 * Describe finds, and below it the card moves among the step's results. Describe tries its own
 * cases, then DescribeMovement, then DescribeFight, and null means that there is nothing to tell.
 * Many sentences read the present state of the game, such as the round, the current fight or the
 * health left, so Tell has to be called after each answer for them to fit their step.
 */
using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>Tells a game as a spectator who sees all cards would. Steps that change nothing to see are passed over.</summary>
public sealed class GameReport(GameModel game, GameNames names, TextWriter output)
{
    /// <summary>
    /// The number of steps already told, which is also the index of the next one.
    /// </summary>
    private int _told;

    /// <summary>Tells what has happened since the last call.</summary>
    public void Tell()
    {
        for (; _told < game.Timeline.DoneActions.Count; _told++)
        {
            var step = game.Timeline.DoneActions[_told];
            if (step.PAD is StartYourTurnPAD start)
                output.WriteLine($"\nTurn {game.CurrentRoundNumber}, {names.Of(start.OwnerPlayerId)} ({DescribeHealth()})");
            else if (Describe(step) is { } sentence)
                output.WriteLine($"  {sentence}");
            // The sentence for a boost already names the card, so its move isn't told again.
            if (step.PAD is ConfirmCardToBoostManeuverPAD)
                continue;
            // Card moves are told even when the step itself has no sentence.
            foreach (var move in step.Results.OfType<CardMovedRAD>())
            {
                if (Describe(move) is { } moved)
                    output.WriteLine($"    {moved}");
            }
        }
    }

    /// <summary>
    /// Each step is matched as a pair, the answer given (PAD) and what had been asked for (EAD),
    /// and the first fitting case wins. Fog must stay ahead of the general start position, which
    /// would look up a fighter's name for it. The teams are 0 and 1, so LooserTeam ^ 1 is the
    /// winner: 0 gives 1 and 1 gives 0.
    /// </summary>
    private string? Describe(TimelineElement_core step) => (step.PAD, step.EAD) switch
    {
        (SkipPAD_Core skip, var what) => $"{names.Of(skip.OwnerPlayerId)} passes on {NameOf(what)}",
        (SelectStartPositionPAD place, SelectStartPositionEAD { FighterType: FighterType.Fog }) => $"fog starts on {place.Place}",
        (SelectStartPositionPAD place, SelectStartPositionEAD offer) => $"{names.Of(offer.FighterID)} starts on {place.Place}",
        (SetAliceSizePAD size, _) => $"Alice starts {size.Size}",
        (ConfirmEndGamePAD, ConfirmEndGameEAD end) =>
            $"{string.Join(" and ", game.GetTeam(end.LooserTeam ^ 1).Select(player => names.Of(player.Id)))} won the game",
        (SelectJekyllAndHydePersonalityPAD choice, _) => $"the doctor is {choice.NewPersonality}",
        _ => DescribeMovement(step) ?? DescribeFight(step),
    };

    /// <summary>
    /// A draw gets a sentence only if no card moved; otherwise the lines for the moved cards tell
    /// it. A fighter's move is the last entry in the current movement data, and the door's state is
    /// read from the board after the change, so both hold only while the step is the latest one.
    /// </summary>
    private string? DescribeMovement(TimelineElement_core step) => (step.PAD, step.EAD) switch
    {
        (StartManeuverPAD maneuver, _) => $"{names.Of(maneuver.OwnerPlayerId)} maneuvers",
        (DrawCardPAD draw, _) when !step.Results.Any(result => result is CardMovedRAD) =>
            $"{names.Of(GameModel.GetEffectTargetPlayerID(draw))} has no card left to draw",
        (ConfirmCardToBoostManeuverPAD boost, ConfirmCardToBoostManeuverEAD choice) =>
            $"{names.Of(boost.OwnerPlayerId)} boosts the movement with {names.Of(choice.BoostCard)}",
        (MoveFighterPAD, _) when game.CurrentMovementData?.CurrentFighterData is { Moves: [.., MovementMoveDetails move] } =>
            $"{names.Of(move.fighterID)} moves from {move.startFieldId} to {move.endFieldId}",
        (ChangeDoorStatePAD door, _) => $"the door on line {door.SelectedLineId} is now {game.Board.Lines[door.SelectedLineId].DoorState}",
        (MoveFogPAD fog, _) => $"fog drifts to {fog.Target}",
        (TeleportToFogPAD jump, _) =>
            $"{names.Of(jump.OwnerPlayerId)} steps through the fog from {jump.StartingField} to {jump.TargetField}",
        (SwapFightersPAD, SwapFightersEAD swap) => $"{names.Of(swap.Fighter1)} and {names.Of(swap.Fighter2)} change places",
        (SelectNewPositionPAD place, SelectNewPositionEAD back) => $"{names.Of(back.FighterID)} is back on {place.Place}",
        (RespawnSidekickPAD place, RespawnSidekickEAD back) => $"{names.Of(back.FighterID)} returns on {place.Place}",
        _ => null,
    };

    /// <summary>
    /// The fight and scheme cases need the matching current info. Once the game has cleared it,
    /// their guards fail and the step is passed over without an error.
    /// </summary>
    private string? DescribeFight(TimelineElement_core step) => (step.PAD, step.EAD) switch
    {
        (ConfirmAttackerAndDefenderSelectionPAD, _) when game.CurrentFightInfo is { Attacker: { } attacker, Defender: { } defender } =>
            $"{names.Of(attacker.FighterID)} attacks {names.Of(defender.FighterID)}",
        (ResolveFightPAD, _) when game.CurrentFightInfo is { Attacker: { } attacker, Defender: { } defender } fight =>
            $"{Describe(attacker)} against {Describe(defender)}: {names.Of(fight.WinnerID)} wins",
        (ProceedSchemePAD, _) when game.CurrentSchemeInfo is { } scheme =>
            $"{names.Of(scheme.FighterID)} carries out {names.Of(scheme.CardID)}",
        (DealDamagePAD, DealDamageEAD damage) =>
            $"{names.Of(damage.FighterID)} takes {damage.Damage} damage, {HealthOf(damage.FighterID)} left",
        (RecoverHealthPAD, RecoverHealthEAD recovery) => $"{names.Of(recovery.FighterID)} recovers, {HealthOf(recovery.FighterID)} left",
        (DefeatFighterPAD, DefeatFighterEAD defeat) => $"{names.Of(defeat.FighterToRemove)} is defeated",
        _ => null,
    };

    /// <summary>
    /// Gives the card with its computed battle points, not the value printed on it.
    /// </summary>
    private string Describe(PlayerFightInfo side) => $"{names.Of(side.SelectedCardID)} ({game.CalculateBattlePoints(side).TotalValue})";

    private string? Describe(CardMovedRAD move)
    {
        // The order matters, since the cases with a discard for the origin catch what the exact
        // ones leave. DrawPile to Hand is "draws", while DiscardPile to Hand falls through to
        // "takes". A pair without a case, such as ReviledPile to DiscardPile, gives null and is
        // not told.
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
        return verb is null ? null : $"{names.Of(move.PlayerID)} {verb} {names.Of(move.Card)}";
    }

    /// <summary>
    /// Damage can exceed what a fighter had left, so -2 is told as 0. The fighter must be known to
    /// the game, or this throws.
    /// </summary>
    private int HealthOf(FighterID fighter) => Math.Max(0, game.GetFighterOfId(fighter)!.HitPointsLeft);

    private string DescribeHealth() => string.Join(", ", game.Players.SelectMany(player => player.Heroes)
        .Select(hero => $"{names.Of(hero.fighterID)} {hero.HitPointsLeft}"));

    /// <summary>SelectCardForDefenceEAD becomes "select card for defence".</summary>
    private static string NameOf(ExpectedActionData_core action) =>
        string.Concat(action.GetType().Name[..^3]
            .Select(letter => char.IsUpper(letter) ? $" {char.ToLowerInvariant(letter)}" : $"{letter}")).Trim();
}
