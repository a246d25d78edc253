namespace Workbench;

// A hurried person clicks twice, and means one answer.
public sealed partial class ClickingPlayer
{
    private const int TimeBetweenClicks = 150;

    private readonly HurriedHand? _hurriedHand;
    private readonly SortedDictionary<string, int> _doubleClicks = [];
    private readonly List<string> _unmeant = [];

    private List<PerformedActionData_core?> OwnAnswers =>
    [
        .. _controller.gameModel.Timeline.DoneActions
            .Where(step => step.WasDoneManually && step.EAD.OwnerPlayerId == _controller.gameplayHelper.GetLocalPlayerID())
            .Select(step => step.PAD),
    ];

    /// <returns>
    /// False where two clicks are two choices, as they mark and unmark, or lead back twice; and in a replay, whose steps look like answers.
    /// </returns>
    private bool TakeTwice(Offer offer)
    {
        if (_hurriedHand is not { } hand || offer.Target is Toggle or DiscardedWindowCardContainer || offer.Liking < Offer.Stroll
            || _controller.ProceedingReplay
            || offer.Target.Object.GetInParents<PlayersPanelLeftContent>() is not null)
            return false;
        var (name, state, before) = (NameOf(offer), StateName, OwnAnswers.Count);
        var tremble = (_doubleClicks.GetValueOrDefault(name) + 1) % 3;
        _doubleClicks[name] = _doubleClicks.GetValueOrDefault(name) + 1;
        hand.ClickTwice(offer.Point, TimeBetweenClicks, tremble);
        MouseDevice.Rest();
        var answers = OwnAnswers;
        // Who holds too many cards at the end of his turn discards and ends it with one click.
        var meant = answers is [.., ConfirmEndTurnPAD, SelectCardToDiscardPAD, ConfirmEndTurnPAD] ? 2 : 1;
        if (answers.Count - before > meant)
            _unmeant.Add($"{name} in {state}, {tremble} pixels between the clicks: "
                + string.Join(", ", answers.Skip(before).Select(answer => answer!.GetType().Name)));
        return true;
    }

    private static string NameOf(Offer offer) => offer.Target is Button button
        ? button.Object.GetInChildren<Label>()?.Text is { Length: > 0 } words ? words : button.Object.Name
        : offer.Target.GetType().Name;
}
