/*
 * Works out the fog spaces open to the owner's hero and offers them as a TeleportToFogEAD. The
 * spaces are either the one where a token last ended its move or all fogged ones, less those held
 * by another fighter. If none remain, the action still succeeds and offers nothing.
 */
namespace Orvane.Logic;

/// <summary>Works out to which fog spaces the hero can jump.</summary>
public sealed class TeleportToFogTriggerEAD(ToWhatFieldsMoveFighter toWhatFields, int ownerId) : ExpectedActionData_core(ownerId)
{
    public ToWhatFieldsMoveFighter ToWhatFields { get; private set; } = toWhatFields;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ToWhatFields = f.Value(nameof(ToWhatFields), ToWhatFields);
    }
}

public sealed class TeleportToFogTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

/// <summary>To which fog spaces the hero can jump.</summary>
public enum ToWhatFieldsMoveFighter
{
    LastMoved = 0,
    Any = 1,
}

public sealed partial class GameModel
{
    /// <summary>Without a fog space to jump to there is nothing to choose.</summary>
    internal ActionStatus_core performAction_TeleportToFogTriggerPAD(TeleportToFogTriggerPAD pad)
    {
        var kind = Answered<TeleportToFogTriggerEAD>().ToWhatFields;
        // GetFogFieldsToTeleportTo treats every value but LastMoved as Any, so an undefined one
        // has to be stopped here.
        if (!Enum.IsDefined(kind))
            return ActionStatus_core.UnknownError;
        var fields = GetFogFieldsToTeleportTo(Players[pad.OwnerPlayerId], kind);
        if (fields.Count > 0)
            Timeline.AddEAD(new TeleportToFogEAD(fields, kind, pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    private List<int> GetFogFieldsToTeleportTo(Player player, ToWhatFieldsMoveFighter kind)
    {
        // Without fog tokens, or with the hero off the board, there is nowhere to jump.
        if (player.GetFirstComponentOfType<InvisibleManFogComponent>() is not { } tokens || !player.Heroes[0].IsOnBoard)
            return [];
        // FinishCurrentFogMovementPAD sets this field when a token ends its move, so single steps
        // don't change it.
        var fields = kind == ToWhatFieldsMoveFighter.LastMoved ? [tokens.LastModifiedFogFieldById] : tokens.GetFoggedFields();
        return fields.FindAll(field => Board.GetFieldByFieldID(field) is { } space && CanTeleportTo(space, player.Heroes[0]));
    }

    /// <summary>
    /// The hero's own space is allowed, so a hero who stands in fog may choose to stay.
    /// </summary>
    private static bool CanTeleportTo(BoardField field, Fighter hero) => !field.IsOccupied || field.fighterId == hero.fighterID;
}
