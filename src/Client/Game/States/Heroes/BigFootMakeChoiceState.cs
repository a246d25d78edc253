/*
 * Asks its question in two refreshes: the first opens the ability announcement and holds the
 * decision, and the announcement's end asks for a decision that, on picking this state again,
 * offers the options. Later refreshes change nothing, so the player's pick stays.
 */
using static Client.SelectOptionWindow;

namespace Client;

/// <summary>Bigfoot, alone in his zone at the end of his turn, may draw a card.</summary>
public sealed class BigFootMakeChoiceState : GameplayControllerState
{
    private bool _wasAnnounced;
    private bool _isOffered;

    /// <summary>
    /// Needs exactly one selected option; with none or several the answer is null and the confirm
    /// button is disabled.
    /// </summary>
    protected override PerformedActionData_core? ConfirmedAnswer =>
        Options.GetSelectedOptionsList() is [var option] ? AnswerFor(option) : null;

    private SelectOptionWindow Options => Window<SelectOptionWindow>();

    /// <summary>
    /// Null during the announcement, so a click on the bar can't bring the window up before it has
    /// been offered its options.
    /// </summary>
    public override ViewController? WhichViewControllerShouldBeActiveNow() => _isOffered ? Options : null;

    protected override void OnEnter()
    {
        RefreshButtonsOn(handler => Options.OnToggleValuesChanged += handler, handler => Options.OnToggleValuesChanged -= handler);
        AllowPuttingAside(Options, LanguageManager.GetLocalized("LKey_SpecialAbility"));
    }

    protected override void RefreshState()
    {
        if (!_wasAnnounced)
        {
            _wasAnnounced = true;
            ViewControllersManager.HeroSpecialAbilityWindow.Open(PlayerCharacterType.BigfootPlayer, DecideWhenDone());
        }
        else if (!_isOffered)
        {
            _isOffered = true;
            Options.Offer(PlayerCharacterType.BigfootPlayer, OptionType.DrawOneCard, OptionType.SkipDrawing);
            if (Parent.HurtsOwnSide(AnswerFor(OptionType.DrawOneCard)))
                Options.SetOptionSelected(1);
        }
    }

    private BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD AnswerFor(OptionType option) =>
        new(option == OptionType.DrawOneCard ? BigFootAbilityChoiceType.DrawCard : BigFootAbilityChoiceType.EndTurn, CurrentPlayerId);
}
