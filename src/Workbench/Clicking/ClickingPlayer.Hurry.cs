namespace Workbench;

// A hurried person clicks twice or holds a button too long, and means one answer.
public sealed partial class ClickingPlayer
{
    private const int TimeBetweenClicks = 150;

    /// <summary>From here on a press may count as held: the game counts whole frames.</summary>
    private const double Held = 0.9;

    private readonly HurriedHand? _hurriedHand;
    private readonly SortedDictionary<string, int> _hurriedPresses = [];
    private readonly List<string> _unmeant = [];

    /// <summary>What the person at the screen has answered himself, without what follows from it.</summary>
    public static List<PerformedActionData_core> OwnAnswers
    {
        get
        {
            var (helper, person) = (GameplayHelper.Instance!, GameplayHelper.Instance!.GetLocalPlayerID());
            var steps = helper.GameModel.Timeline.DoneActions;
            return [.. steps.Where(step => step.WasDoneManually && step.EAD.OwnerPlayerId == person).Select(step => step.PAD!)];
        }
    }

    /// <returns>
    /// False where two clicks are two choices, as they mark and unmark, or lead back twice; and in a replay, whose steps look like answers.
    /// </returns>
    private bool TakeHurriedly(Offer offer)
    {
        if (_hurriedHand is not { } hand || offer.Target is Toggle || offer.Liking < Offer.Stroll
            || _controller.ProceedingReplay
            || offer.Target.Object.GetInParents<PlayersPanelLeftContent>() is not null)
            return false;
        var (name, state, before) = (NameOf(offer), StateName, OwnAnswers.Count);
        var times = _hurriedPresses[name] = _hurriedPresses.GetValueOrDefault(name) + 1;
        var way = _device is GamepadDevice pad ? PressHurriedly(pad, hand, offer) : ClickTwice(hand, offer.Point, times % 3);
        var answers = OwnAnswers;
        // Who holds too many cards at the end of his turn discards and ends it with one click.
        var meant = answers is [.., ConfirmEndTurnPAD, SelectCardToDiscardPAD, ConfirmEndTurnPAD] ? 2 : 1;
        if (answers.Count - before > meant || answers.Skip(before).Any(answer => answer is SkipPAD_Core && !way.MaySkip))
        {
            var given = string.Join(", ", answers.Skip(before).Select(answer => answer.GetType().Name));
            _unmeant.Add($"{name} in {state}, {way.Words}: {given}");
        }

        return true;
    }

    private static HurriedPress ClickTwice(HurriedHand hand, Vector2 point, int tremble)
    {
        hand.ClickTwice(point, TimeBetweenClicks, tremble);
        MouseDevice.Rest();
        return new($"{tremble} pixels between the clicks", MaySkip: true);
    }

    /// <summary>The main button is held for some time or other, whatever it needs; any other is tapped twice.</summary>
    private HurriedPress PressHurriedly(GamepadDevice pad, HurriedHand hand, Offer offer)
    {
        var press = new HurriedPress("never pressed", MaySkip: true);
        pad.Press = (button, _) =>
        {
            if (button != PadButton.X)
            {
                hand.TapTwice(button, TimeBetweenClicks);
                press = new($"{button} twice", MaySkip: false);
                return;
            }

            // Where there is no defence, the lit button itself goes without one.
            var confirmsSkip = _controller.currentState?.ConfirmedSteps is [{ Action: SkipPAD_Core }, ..];
            var canSkip = Views.PlayersPanelController.PlayersPanelButtonContent.IsSkipOffered;
            var seconds = hand.HoldForAWhile(button);
            press = new($"held for {seconds:0.00} s", confirmsSkip || (canSkip && seconds >= Held));
        };
        pad.Take(offer);
        pad.Press = GamepadDevice.PressOnce;
        return press;
    }

    private static string NameOf(Offer offer) => offer.Target is Button button
        ? button.Object.GetInChildren<Label>()?.Text is { Length: > 0 } words ? words : button.Object.Name
        : offer.Target.GetType().Name;

    /// <summary>How something was pressed, and whether that may have meant "Skip".</summary>
    private sealed record HurriedPress(string Words, bool MaySkip);
}
