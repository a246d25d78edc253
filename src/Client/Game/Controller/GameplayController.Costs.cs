namespace Client;

// What the player's answers cost his own side: he is told before, and asked once more before he defeats his own hero.
public sealed partial class GameplayController
{
    private int _acceptedVersion = -1;
    private Action? _answerInQuestion;
    private ViewController? _windowBeforeQuestion;

    private HydeSuidiceWarningWindow LastQuestion => Views.HydeSuidiceWarningWindow;
    private bool IsAskingOnceMore => LastQuestion.State == ViewState.OPENED;

    /// <summary>Carries out a click, once the player has agreed to what it costs.</summary>
    /// <param name="click">All steps for which it stands.</param>
    /// <param name="answer">Gives them.</param>
    internal void Confirm(IReadOnlyList<GivenAnswer> click, Action answer)
    {
        var steps = StepsOf(click);
        if (IsAskingOnceMore)
            return;
        if (!NeedsConsent(steps))
        {
            Confirm(answer);
            return;
        }

        _answerInQuestion = answer;
        _windowBeforeQuestion = Views.CurrentActiveViewController;
        var hero = LocalizationHelper.NameHero(gameModel.GetPlayerWithId(LocalPlayerId));
        LastQuestion.Ask(hero.Text, HintHelper.GetKeyOfLoss(CostOf(steps)));
    }

    /// <summary>
    /// The steps would defeat the player's own hero, and he hasn't agreed to that: nothing of the kind happens by itself.
    /// </summary>
    internal bool NeedsConsent(params IReadOnlyList<PerformedActionData_core> steps) =>
        _acceptedVersion != ModelVersion && CostOf(steps).DefeatsHero;

    internal bool HurtsOwnSide(PerformedActionData_core step) => CostOf([step]).Cause != CostCause.None;

    /// <summary>The word for a click by which the player's own effect hits his own side; none for any other.</summary>
    internal string? FindWordOnOwnEffect(IReadOnlyList<GivenAnswer> click) =>
        CostOf(StepsOf(click)) is { Cause: CostCause.Effect } cost ? HintHelper.GetKeyOfCost(cost) : null;

    /// <summary>What the button of a click has to tell; none when there is nothing.</summary>
    internal string? FindWarning(IReadOnlyList<GivenAnswer> click)
    {
        if (click.Count == 0)
            return null;
        var cost = CostOf(StepsOf(click));
        var earlier = new AnswerCost(cost.EarlierCause, DefeatsHero: false);
        var isFinal = gameModel.IsTutorialMode || gameplayHelper.NextSteps.IsFinal(click);
        List<string?> keys = [HintHelper.GetKeyOfCost(earlier), HintHelper.GetKeyOfCost(cost), isFinal ? "LKey_Cannot Be Undone" : null];
        return string.Join('\n', keys.OfType<string>().Select(LanguageManager.GetLocalized)) is { Length: > 0 } text ? text : null;
    }

    private static List<PerformedActionData_core> StepsOf(IReadOnlyList<GivenAnswer> click) => [.. click.Select(step => step.Action)];

    /// <summary>A tutorial brings its own steps.</summary>
    private AnswerCost CostOf(IReadOnlyList<PerformedActionData_core> steps) =>
        gameModel.IsTutorialMode ? default : AnswerCost.Of(gameModel, LocalPlayerId, steps);

    private void ListenToLastQuestion()
    {
        LastQuestion.OnConfirm += () =>
        {
            if (_answerInQuestion is not { } answer || !IsAtRest)
                return;
            _acceptedVersion = ModelVersion;
            Confirm(answer);
            RefreshMainButtons();
        };
        LastQuestion.OnStartedClosing += _ =>
        {
            if (Views.CurrentActiveViewController == LastQuestion)
                Views.CurrentActiveViewController = _windowBeforeQuestion;
            Views.GamepadSelectableController.ComeBack();
        };
    }

    /// <summary>The game has gone on, and with it what was asked.</summary>
    private void ForgetLastQuestion()
    {
        _answerInQuestion = null;
        if (IsAskingOnceMore)
            LastQuestion.Close();
    }
}
