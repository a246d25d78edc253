/*
 * Carries out the choice between moving the Invisible Man and moving a fog token. Either option
 * queues one further trigger for the same player: a teleport to a fog token or a short fog move.
 * The position changes only in the steps that follow, not here.
 */
namespace Orvane.Logic;

/// <summary>Whether the Invisible Man or a fog token moves.</summary>
public sealed class MakeChoiceMoveFogOrInvisibleManEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class MakeChoiceMoveFogOrInvisibleManPAD(MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption actionSelectedOption, int ownerId)
    : PerformedActionData_core(ownerId)
{
    public enum SelectedOption
    {
        /// <summary>
        /// Zero is what an unset option holds, so it is kept apart from both real choices.
        /// </summary>
        Invalid = 0,
        MoveInvisibleMan = 1,
        MoveFog = 2,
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
    /// <summary>What the Invisible Man can do in place of going to a fog token himself.</summary>
    public static StartFogMovementTriggerEAD GetLurkingMoveOfFog(int playerId) => new(
        new HowManyFighters(1), new(HowManyFogMovePoints.MovePointType.Concrete, 3), FogTypeToMove.AnyFog, availableFogs: [],
        new Target(Target.TargetType.Player, playerId), playerId);

    internal ActionStatus_core isActionLegal_MakeChoiceMoveFogOrInvisibleManPAD(MakeChoiceMoveFogOrInvisibleManPAD pad) =>
        CheckChoice(pad.ActionSelectedOption);

    internal ActionStatus_core performAction_MakeChoiceMoveFogOrInvisibleManPAD(MakeChoiceMoveFogOrInvisibleManPAD pad)
    {
        // The cases cover just the two real options; another value would queue nothing and still
        // return Ok.
        switch (pad.ActionSelectedOption)
        {
            case MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption.MoveInvisibleMan:
                // The teleport is opened with Any, so the trigger itself puts no limit on the kind
                // of field.
                Timeline.AddEAD(new TeleportToFogTriggerEAD(ToWhatFieldsMoveFighter.Any, pad.OwnerPlayerId));
                break;
            case MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption.MoveFog:
                // One fog token with 3 move points, unlike Confound, where any number of them may
                // go to any space.
                Timeline.AddEAD(GetLurkingMoveOfFog(pad.OwnerPlayerId));
                break;
        }

        return ActionStatus_core.Ok;
    }
}
