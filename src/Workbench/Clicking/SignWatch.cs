namespace Workbench;

/// <summary>What a button has told of the way back, and whether it was true.</summary>
/// <param name="Button">What was clicked.</param>
/// <param name="Question">What was asked, and after whose attack.</param>
/// <param name="IsShown">It had the sign "This can't be undone."</param>
/// <param name="IsDue">It should have had it.</param>
/// <param name="Place">The game and the step, to find it again.</param>
public sealed record SignedClick(string Button, string Question, bool IsShown, bool IsDue, string Place)
{
    public bool IsTrue => IsShown == IsDue;
}

/// <summary>
/// Holds the sign "This can't be undone." against what Back does after the click: it takes back what was clicked, or doesn't. On the
/// result of a fight the sign stands only where something could still be taken back before.
/// </summary>
/// <param name="clicks">Takes what was found.</param>
internal sealed class SignWatch(GameplayController controller, string game, List<SignedClick> clicks)
{
    private (SignedClick Click, int Version, int Steps, bool HadWayBack)? _open;

    private GameModel Game => controller.gameModel;
    private ViewControllersManager Views => controller.viewControllersManager;
    private PlayersPanelRightButtonsContent Buttons => Views.PlayersPanelController.PlayersPanelButtonContent;

    /// <summary>Call it right before a click.</summary>
    public void Note(Component target)
    {
        _open = null;
        if (!controller.IsWaitingForPlayer || controller.ProceedingReplay || NameOf(target) is not { } button)
            return;
        var steps = Game.Timeline.DoneActions.Count;
        var click = new SignedClick(button, NameOfQuestion(), HasSign(target), IsDue: false, $"{game} at step {steps}");
        _open = (click, controller.ModelVersion, steps, LeadsBackTo(steps));
    }

    /// <summary>Call it after every frame.</summary>
    public void Follow()
    {
        if (_open is not var (click, version, steps, hadWayBack) || version == controller.ModelVersion || controller.IsLeaving
            || !(controller.IsWatchingOthers || controller.IsWaitingForPlayer))
            return;
        _open = null;
        // Back itself, or another card in place of the one that was played.
        if (Game.Timeline.DoneActions.Count <= steps)
            return;
        var isLost = controller.IsWatchingOthers || !LeadsBackTo(steps);
        clicks.Add(click with { IsDue = isLost && (hadWayBack || !click.Question.StartsWith(nameof(FinishFightEAD))) });
    }

    private bool LeadsBackTo(int steps)
    {
        if (!controller.canUndoLastAction(controller.gameplayHelper.GetLocalPlayerID())
            || !Views.PlayersPanelController.PlayersPanelLeftContent.BackButton.CustomInteractable)
            return false;
        var choice = Game.AllLastDoneTimelineElements[0].Id;
        return Game.Timeline.DoneActions.Take(steps + 1).Any(step => step.Id == choice);
    }

    private string? NameOf(Component target) => target switch
    {
        _ when target == Buttons.ConfirmButton => "Confirm",
        _ when target == Buttons.SkipButton => "Skip",
        _ when target == Buttons.ManeuverButton => "Maneuver",
        Button when target.Object.GetInParents<CombatSummaryView>() is not null => "Continue",
        // A card of a scheme that asks nothing.
        CardContainer when Game.GetFirstExpected() is StartActionEAD => "card",
        _ => null,
    };

    private string NameOfQuestion()
    {
        var question = Game.GetFirstExpected()!.GetType().Name;
        if (Game.CurrentSchemeInfo is { } scheme)
            return $"{question} {TypedNames.NameOf(Game.Players[scheme.PlayerID].PlayerCharacterType)} {scheme.CardID.IndexAtDeck}";
        var isAttacked = Game.CurrentFightInfo?.Attacker is { } attacker
            && attacker.FighterID.PlayerID != controller.gameplayHelper.GetLocalPlayerID();
        return isAttacked ? question + " after another's attack" : question;
    }

    private static bool HasSign(Component target) => target.Object.Child("Warning") is { ActiveSelf: true } sign
        && sign.Get<GlobalBubbleTooltipTrigger>()?.Text?.Contains(LanguageManager.GetLocalized("LKey_Cannot Be Undone")) == true;
}
