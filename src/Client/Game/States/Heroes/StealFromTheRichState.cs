/*
 * Serves both sides of the card: the base class asks for the opponent, and the option window then
 * asks for discard or draw. Opponents is null during the second question, which makes the base
 * call RefreshNextStep, where that window is filled.
 */
using static Client.SelectOptionWindow;

namespace Client;

/// <summary>Robin Hood names an opponent; that opponent chooses between discarding a card and letting Robin Hood draw one.</summary>
public sealed class StealFromTheRichState : OpponentChoiceState
{
    private const int StealFromTheRich = 9;

    protected override IReadOnlyList<int>? Opponents =>
        Expects<SelectOpponentForStealFromTheRichCardEAD>(out var offer) ? offer.Opponents : null;

    /// <summary>
    /// Needs exactly one selected option; with none, the base finds no opponents either and returns
    /// null, so there is nothing to confirm.
    /// </summary>
    protected override PerformedActionData_core? ConfirmedAnswer => Opponents is null && Options.GetSelectedOptionsList() is [var option]
        ? new MakeChoiceForStealFromTheRichCardPAD(
            option == OptionType.DiscardOneCard ? StealFromTheRichChoiceType.Discard : StealFromTheRichChoiceType.LetOpponentDraw,
            CurrentPlayerId)
        : base.ConfirmedAnswer;

    private SelectOptionWindow Options => Window<SelectOptionWindow>();

    public override ViewController? WhichViewControllerShouldBeActiveNow() =>
        Expects<MakeChoiceForStealFromTheRichCardEAD>() ? Options : base.WhichViewControllerShouldBeActiveNow();

    /// <summary>
    /// The opponent goes first and the acting player second, the reverse of MasterOfDisguiseState.
    /// </summary>
    protected override PerformedActionData_core Choose(int opponent) =>
        new SelectOpponentForStealFromTheRichCardPAD(opponent, CurrentPlayerId);

    protected override void OnEnter()
    {
        base.OnEnter();
        RefreshButtonsOn(handler => Options.OnToggleValuesChanged += handler, handler => Options.OnToggleValuesChanged -= handler);
        AllowPuttingAside(Options, LanguageManager.GetLocalized("LKey_CardName_7_09"));
    }

    protected override void RefreshNextStep()
    {
        if (!Expects<MakeChoiceForStealFromTheRichCardEAD>(out var choice))
            return;
        // The card is looked up by its owner and not by the current player, who is here the one
        // choosing.
        Options.Offer(GameModel.CardManager.GetCardWithIdOrNULL(new CardID(choice.RobinOwnerID, StealFromTheRich, 0))!,
            OptionType.DiscardOneCard, OptionType.RobinDrawsCard);
    }
}
