namespace Orvane.Logic;

public sealed partial class GameModel
{
    /// <summary>What the answer that is being performed or taken back answers; of a menu, the option that was chosen.</summary>
    private T Answered<T>() where T : ExpectedActionData_core => Chosen<T>(Timeline.CurrentAction!.EAD);

    /// <summary>What an answer that is only checked was given to.</summary>
    private T Expected<T>(PerformedActionData_core pad) where T : ExpectedActionData_core =>
        Chosen<T>(Timeline.getExpectedAction(pad.OwnerPlayerId)!);

    private static T Chosen<T>(ExpectedActionData_core expected) where T : ExpectedActionData_core =>
        expected as T ?? (T)expected.GetFirstComponentOfType<ConcreteExpected_core>()!.Expected;
}
