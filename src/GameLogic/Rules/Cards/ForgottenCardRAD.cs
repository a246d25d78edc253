/*
 * Remembers that a player lost his knowledge of a card, so that undo can give it back.
 */
namespace Orvane.Logic;

/// <summary>An opponent can't tell any more whether he has seen the card.</summary>
public sealed class ForgottenCardRAD(CardID card, int forgottenBy) : ResultActionData_core
{
    public CardID Card { get; private set; } = card;
    public int ForgottenBy { get; private set; } = forgottenBy;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Card = f.Value(nameof(Card), Card);
        ForgottenBy = f.Value(nameof(ForgottenBy), ForgottenBy);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_ForgottenCardRAD(ForgottenCardRAD rad)
    {
        // The card was marked as unseen just before the record was made, so marking it as seen
        // restores the earlier state.
        CardManager.SeenCard(rad.Card, rad.ForgottenBy);
        return ActionStatus_core.Ok;
    }
}
