/*
 * Queues the effects that the current scheme's card has for the Scheme timing, each as a copy
 * marked with its card, and then marks the card as seen by everyone.
 */
namespace Orvane.Logic;

/// <summary>Lines up what the scheme does.</summary>
public sealed class ProceedSchemeEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class ProceedSchemePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ProceedSchemePAD(ProceedSchemePAD pad)
    {
        var card = CardManager.GetCardWithIdOrNULL(CurrentSchemeInfo!.CardID)!;
        var effects = new List<ExpectedActionData_core>();
        foreach (var effect in card.GetEffectsOfTimming(TimingType.Scheme))
        {
            // Copied first, so that the source component goes on the queued action and not on the
            // card's own effect, which would gather another one each time the card is played.
            var expected = effect.ExpectedToInvoke.GetCopy();
            expected.AddComponent(new CardSourceComponent(card.ID));
            effects.Add(expected);
        }

        Timeline.AddListOfEAD(effects);
        MarkAsSeenByEveryoneAndAddRADToCurrentAction(card.ID);
        return ActionStatus_core.Ok;
    }
}
