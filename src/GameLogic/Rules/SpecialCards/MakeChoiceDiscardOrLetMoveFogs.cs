/*
 * Carries out the opponent's choice in Confound. A discard queues a card selection for the chooser
 * himself; moving the fog queues a free move for the player he is fighting. AddMoveOfAllFogs also
 * serves the trigger that skips this choice.
 */
namespace Orvane.Logic;

/// <summary>Confound: the opponent discards a card or lets the fog move.</summary>
public sealed class MakeChoiceDiscardOrLetMoveFogsEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class MakeChoiceDiscardOrLetMoveFogsPAD(MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption actionSelectedOption, int ownerId)
    : PerformedActionData_core(ownerId)
{
    public enum SelectedOption
    {
        /// <summary>
        /// Zero is the default of the enum, so an unset option reads as Invalid and not as a real
        /// choice.
        /// </summary>
        Invalid = 0,
        DiscardCard = 1,
        MoveFogs = 2,
    }

    public SelectedOption ActionSelectedOption { get; private set; } = actionSelectedOption;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ActionSelectedOption = f.Value(nameof(ActionSelectedOption), ActionSelectedOption);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_MakeChoiceDiscardOrLetMoveFogsPAD(MakeChoiceDiscardOrLetMoveFogsPAD pad) =>
        CheckChoice(pad.ActionSelectedOption);

    internal ActionStatus_core performAction_MakeChoiceDiscardOrLetMoveFogsPAD(MakeChoiceDiscardOrLetMoveFogsPAD pad)
    {
        // A value other than the two cases queues nothing, yet the result is Ok; refusing it is up
        // to the legality check.
        switch (pad.ActionSelectedOption)
        {
            case MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption.DiscardCard:
                // The chooser is both target and owner, and having chosen the discard he may not
                // skip it.
                Timeline.AddEAD(new SelectCardToDiscardTriggerEAD(CardHolderType.Hand, LogicConst.InvisibleManConfoundCardToDiscard,
                    new Target(Target.TargetType.Concrete, pad.OwnerPlayerId), pad.OwnerPlayerId, maySkip: false));
                break;
            case MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption.MoveFogs:
                // The action belongs to the opponent, so his own battle opponent is the one with
                // the fog: if player 0 played the card, player 1 answers and the move goes to 0.
                AddMoveOfAllFogs(GetBattleOpponent(pad.OwnerPlayerId));
                break;
        }

        return ActionStatus_core.Ok;
    }

    /// <summary>The Invisible Man may put each of his fog tokens anywhere.</summary>
    public static StartFogMovementTriggerEAD GetMoveOfAllFogs(int playerId) => new(
        HowManyFighters.AnyNumber, new(HowManyFogMovePoints.MovePointType.AnySpace, -1), FogTypeToMove.AnyFog, availableFogs: [],
        new Target(Target.TargetType.Player, playerId), playerId);

    /// <summary>
    /// A missing player or one without the fog component gets no move, so callers need not check
    /// first.
    /// </summary>
    private void AddMoveOfAllFogs(Player? player)
    {
        if (player?.HasComponentOfType<InvisibleManFogComponent>() == true)
            Timeline.AddEAD(GetMoveOfAllFogs(player.Id));
    }
}
