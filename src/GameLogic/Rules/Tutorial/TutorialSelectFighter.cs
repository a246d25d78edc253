/*
 * Scripted choice of one fighter. The expected step names him, the answer names the fighter that
 * was picked, and the model compares the two ids without changing any state.
 */
namespace Orvane.Logic;

/// <summary>The player chooses the fighter that the script names.</summary>
public sealed class TutorialSelectFighterEAD(int ownerId, FighterID expectedFighterID) : ExpectedActionData_core(ownerId)
{
    public FighterID expectedFighterID { get; private set; } = expectedFighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        expectedFighterID = f.Value(nameof(expectedFighterID), expectedFighterID);
    }
}

public sealed class TutorialSelectFighterPAD(int ownerId, FighterID fighterID) : PerformedActionData_core(ownerId)
{
    public FighterID fighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        fighterID = f.Value(nameof(fighterID), fighterID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The whole FighterID has to match, so a fighter of the same index but another player is
    /// refused with FighterNotInList.
    /// </summary>
    internal ActionStatus_core isActionLegal_TutorialSelectFighterPAD(TutorialSelectFighterPAD pad) =>
        Expected<TutorialSelectFighterEAD>(pad).expectedFighterID == pad.fighterID
            ? ActionStatus_core.Ok
            : ActionStatus.FighterNotInList;
}
