namespace Workbench;

// A hurried person clicks twice, and means one answer.
public sealed partial class ClickingPlayer
{
    private const int TimeBetweenClicks = 150;

    private readonly HurriedHand? _hurriedHand;
    private readonly SortedDictionary<string, int> _doubleClicks = [];
    private readonly List<string> _unmeant = [];

    private int OwnAnswers => _controller.gameModel.Timeline.DoneActions
        .Count(step => step.WasDoneManually && step.EAD.OwnerPlayerId == _controller.gameplayHelper.GetLocalPlayerID());

    /// <returns>
    /// False where two clicks are two choices, as they mark and unmark, or lead back twice; and in a replay, whose steps look like answers.
    /// </returns>
    private bool TakeTwice(Offer offer)
    {
        if (_hurriedHand is not { } hand || offer.Target is Toggle or DiscardedWindowCardContainer || offer.Liking < Offer.Stroll
            || _controller.ProceedingReplay
            || offer.Target.Object.GetInParents<PlayersPanelLeftContent>() is not null)
            return false;
        var (name, state, before) = (NameOf(offer), StateName, OwnAnswers);
        var tremble = (_doubleClicks.GetValueOrDefault(name) + 1) % 3;
        _doubleClicks[name] = _doubleClicks.GetValueOrDefault(name) + 1;
        hand.ClickTwice(offer.Point, TimeBetweenClicks, tremble);
        MouseDevice.Rest();
        if (OwnAnswers - before > 1)
            _unmeant.Add($"{name} in {state}, {tremble} pixels between the clicks: "
                + string.Join(", ", _controller.gameModel.Timeline.DoneActions.Where(step => step.WasDoneManually)
                    .TakeLast(OwnAnswers - before).Select(step => step.PAD!.GetType().Name)));
        return true;
    }

    private static string NameOf(Offer offer) => offer.Target is Button button
        ? button.Object.GetInChildren<Label>()?.Text is { Length: > 0 } words ? words : button.Object.Name
        : offer.Target.GetType().Name;
}
