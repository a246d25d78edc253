/*
 * Scripted request for information about one hero. The expected step carries the hero and the
 * dialog to go with it, the answer carries the hero that was clicked, and the model accepts the
 * answer only if both are the same.
 */
namespace Orvane.Logic;

/// <summary>The player asks about the hero that the script names.</summary>
public sealed class TutorialClickHeroInfoEAD(int ownerId, PlayerCharacterType playerCharacterType, int dialogNum, string dialogID)
    : ExpectedActionData_core(ownerId)
{
    public PlayerCharacterType playerCharacterType { get; private set; } = playerCharacterType;
    public int dialogNum { get; private set; } = dialogNum;
    public string dialogID { get; private set; } = dialogID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        playerCharacterType = f.Value(nameof(playerCharacterType), playerCharacterType);
        dialogNum = f.Value(nameof(dialogNum), dialogNum);
        dialogID = f.Value(nameof(dialogID), dialogID);
    }
}

public sealed class TutorialClickHeroInfoPAD(int ownerId, PlayerCharacterType playerCharacterType) : PerformedActionData_core(ownerId)
{
    public PlayerCharacterType playerCharacterType { get; private set; } = playerCharacterType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        playerCharacterType = f.Value(nameof(playerCharacterType), playerCharacterType);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The dialog fields play no part in the check. If the step names MedusaPlayer, an answer with
    /// AlicePlayer gets InvalidTargetValue, and the model is left unchanged.
    /// </summary>
    internal ActionStatus_core isActionLegal_TutorialClickHeroInfoPAD(TutorialClickHeroInfoPAD pad) =>
        Expected<TutorialClickHeroInfoEAD>(pad).playerCharacterType == pad.playerCharacterType
            ? ActionStatus_core.Ok
            : ActionStatus.InvalidTargetValue;
}
