/*
 * Ties the engine's action and result classes to the methods of the model that handle them. Each
 * entry names its data classes as type arguments and passes lambdas that take the model as a
 * parameter, so the lists are built once and serve every game. The handlers are private, and the
 * lambdas reach them because they are written inside the same class.
 */
namespace Orvane.Logic.ObjectCore;

public abstract partial class GameModel_core
{
    /// <summary>The engine's own kinds. They stand in front of those of the game.</summary>
    public static IReadOnlyList<ActionSystem_core> EngineKinds { get; } =
    [
        new ActionSystem<GameModel_core, ChangeCurrentTurnTypeEAD_core, ChangeCurrentTurnTypePAD_core>
        {
            // No Update is set here, since this action is put on the timeline by other code.
            // Automatic builds the answer, handing on just the owner; Perform finds the target
            // type in the expected action.
            Perform = (m, pad) => m.performAction_ChangeCurrentTurnTypePAD_core(pad),
            Automatic = (_, ead) => new ChangeCurrentTurnTypePAD_core(ead.OwnerPlayerId),
        },
        new ActionSystem<GameModel_core, ChangePlayerTypeEAD_core, ChangePlayerTypePAD_core>
        {
            Update = (m, expected) => m.updateExpectedActionsList_ChangePlayerTypeEAD_core(expected),
            Legal = (m, pad) => m.isActionLegal_ChangePlayerTypePAD_core(pad),
            Perform = (m, pad) => m.performAction_ChangePlayerTypePAD_core(pad),
        },
    ];

    /// <summary>What the engine adds in tutorials, in front of its other kinds.</summary>
    public static IReadOnlyList<ActionSystem_core> TutorialEngineKinds { get; } =
    [
        new ActionSystem<GameModel_core, TutorialDummyEAD_core, TutorialDummyPAD_core>(),
        new ActionSystem<GameModel_core, TutorialLoadChapterEAD_core, TutorialLoadChapterPAD_core>(),
    ];

    /// <summary>
    /// Each entry pairs a result class with the method that reverts it. A new result class of the
    /// engine needs its own entry here to be paired with its undo method.
    /// </summary>
    public static IReadOnlyList<ResultSystem_core> EngineResults { get; } =
    [
        new ResultSystem<GameModel_core, ActionInsertedToTimelineRAD_core>((m, rad) => m.undoResult_ActionInsertedToTimeline(rad)),
        new ResultSystem<GameModel_core, ExpectedActionsDroppedRAD_core>((m, rad) => m.undoResult_ExpectedActionsDropped(rad)),
        new ResultSystem<GameModel_core, CurrentTurnTypeChangedRAD_core>((m, rad) => m.undoResult_CurrentTurnTypeChangedRAD_core(rad)),
        new ResultSystem<GameModel_core, PlayerTypeChangedRAD_core>((m, rad) => m.undoResult_PlayerTypeChangedRAD_core(rad)),
        new ResultSystem<GameModel_core, CurrentRoundNumberChangedRAD_core>((m, rad) =>
            m.undoResult_CurrentRoundNumberChangedRAD_core(rad)),
    ];
}
