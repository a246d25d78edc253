/*
 * Registers named scenes that show the hand of cards and the card window in chosen conditions.
 * Register passes a hero, a list of card designs and a callback to Add, which defers everything to
 * HandStage.Build, so a game is created when the scene is built and not at registration. The stage
 * runs the callback at the end of its first frame, when the hand is dealt and the views are set
 * up. The "flight" family goes another way: it searches a game for a moment that fits a Flight and
 * shows that through MomentStage.
 */
using Caption = Client.OverviewAndSelectCardsWindow.MinimizedViewStyle;
using Purpose = Client.OverviewAndSelectCardsWindow.WindowVisitorSourceType;

namespace Workbench;

/// <summary>The hand and the window of cards, as they usually are and at their fullest.</summary>
public static class HandScenes
{
    private const PlayerCharacterType Sinbad = PlayerCharacterType.SinbadPlayer;

    /// <summary>
    /// These are values of IndexAtDeck, not card ids, and the hand keeps their order: Cards[1] is
    /// design 8 in Five and design 12 in Twelve. Design 7 stands twice in Twelve, which works as
    /// long as the hero's deck holds two cards of it.
    /// </summary>
    private static readonly int[] Five = [1, 8, 7, 4, 13], Twelve = [1, 12, 7, 4, 13, 2, 3, 0, 8, 9, 10, 7];

    /// <summary>What the opponent does with his cards: "flight:options".</summary>
    private static readonly Dictionary<string, Flight> Flights = new()
    {
        ["options"] = new("Beowulf", (game, answer) => answer is SelectOptionsFromListPAD && game.CurrentFightInfo is null),
        ["fight-options"] = new("Alice", (_, answer) => answer is SelectOptionsFromListPAD { SelectedOptions.Count: 2 }),
        ["discard"] = new("Sinbad", (_, answer) => answer is SelectCardToDiscardPAD),
        ["exhausted"] = new("Sinbad", (game, answer) =>
            answer is DrawCardPAD
                && game.Timeline.GetLastDoneActionWithCertainPAD(answer)!.Results.All(result => result is not CardMovedRAD)),
    };

    /// <summary>
    /// IsThere judges a game together with one answer in it. ShowFlight adds its own condition on
    /// who gave the answer, so the entries above need not test the owner.
    /// </summary>
    private sealed record Flight(string Opponent, Func<GameModel, PerformedActionData_core, bool> IsThere);

    public static void Register()
    {
        Add("hand", Sinbad, Five, stage => stage.LetCardsBePlayed());
        Add("hand-full", Sinbad, Twelve, stage => stage.LetCardsBePlayed());
        Add("hand-played", Sinbad, Twelve, stage =>
        {
            stage.Hand.SetCardPlayedState(stage.Cards[1], PlayerCardsPanel.CardPosition.LEFT);
            stage.Hand.SetAndShowWarningTooltipForSelectedCard(LanguageManager.GetLocalized("LKey_2_10_Help_Warning"));
        });
        Add("hand-details", Sinbad, Twelve, ExplainCard);
        Add("hand-details-basket", PlayerCharacterType.LittleRedPlayer, [0, 4, 9], ExplainCard);
        Add("hand-longest", PlayerCharacterType.SherlockHolmesPlayer, [5, 1, 3, 0, 6, 9, 2, 4, 8, 11, 12, 7],
            stage => stage.Hand.SetCardPlayedState(stage.Cards[0], PlayerCardsPanel.CardPosition.LEFT));
        Add("hand-boost", Sinbad, Twelve, stage =>
            stage.Hand.SetCardPlayedState(stage.Cards[1], PlayerCardsPanel.CardPosition.CENTER)!.CardView.SetSelectedToDiscard(true));
        Add("hand-options-rage", PlayerCharacterType.BeowulfPlayer, [3, 0, 8], ShowOptions);
        Add("hand-options-basket", PlayerCharacterType.LittleRedPlayer, [3, 0, 7], ShowOptions);
        // The kind is looked up when the scene is built, so a kind that is missing from Flights
        // throws then and not here.
        Scenes.RegisterFamily("flight", kind => ShowFlight(Flights[kind]));
        // Nine cards, of which Discard asks for two; the full hand below asks for five.
        Add("cards-window", Sinbad, Twelve[..9], Discard);
        Add("cards-window-full", Sinbad, Twelve, Discard);
        // The window has to be opened by Discard before it can be put aside.
        Add("cards-window-aside", Sinbad, Twelve, stage =>
        {
            Discard(stage);
            Window(stage).RequestMinimising();
        });
        Add("cards-window-empty-hand", Sinbad, [], stage => Window(stage).OpenHand(stage.Game.Players[0]));
        AddOrder("cards-window-order", cards: 2, places: 0, Caption.Prophecy);
        AddOrder("cards-window-places", cards: 1, places: 2, Caption.PutBack);
    }

    /// <summary>
    /// The cards come from the top of the draw pile that the stage has rebuilt, so none of them is
    /// in the hand as well. They are taken inside the callback because the pile does not exist yet
    /// at registration.
    /// </summary>
    private static void AddOrder(string name, int cards, int places, Caption caption) =>
        Add(name, PlayerCharacterType.KingArthurPlayer, [8, 0, 7, 1], stage => Window(stage).OpenChangeableOrderWithSetup(
            [.. stage.Game.Players[0].Deck.CardsOnDrawPile.Take(cards)], places, caption));

    /// <summary>
    /// Medusa is named first and has id 0, so the opponent is player 1 and his answers are the ones
    /// looked for. A DrawCardPAD passes whoever owns it, which "exhausted" relies on: it wants a
    /// draw whose results move no card. The moment is then built with the index of its last answer.
    /// </summary>
    private static void ShowFlight(Flight flight)
    {
        var moment = GameMoment.Find($"Medusa,{flight.Opponent},Sarpedon,1",
            (game, answer) => (answer.OwnerPlayerId == 1 || answer is DrawCardPAD) && flight.IsThere(game, answer));
        MomentStage.Build(moment, moment.Answers.Count - 1);
    }

    private static void Add(string name, PlayerCharacterType hero, int[] designs, Action<HandStage> then) =>
        Scenes.Register(name, () => HandStage.Build(hero, designs, then));

    private static OverviewAndSelectCardsWindow Window(HandStage stage) => stage.Views.OverviewAndSelectCardsWindow;

    /// <summary>
    /// Both handlers are attached before the window opens; otherwise the hand would not be hidden
    /// by this opening. The count to discard is what exceeds seven cards: 9 - 7 = 2, 12 - 7 = 5.
    /// The hand therefore has to hold more than seven.
    /// </summary>
    private static void Discard(HandStage stage)
    {
        var window = Window(stage);
        stage.Views.GetViewControllerThatShouldBeActiveNow += () => window;
        window.OnOpened += _ => stage.Hand.HideCards();
        window.OpenWithSetup(stage.Cards, stage.Cards.Count - 7, Purpose.Discard, Caption.Discard);
    }

    /// <summary>
    /// The legend button is searched for after the details are shown, as it is looked up beneath
    /// them. The hand needs at least two cards, and a missing button ends in an exception.
    /// </summary>
    private static void ExplainCard(HandStage stage)
    {
        stage.Hand.ForceShowCardDetails(stage.Cards[1]);
        SceneQuery.Find("Card Details/Show Legend")!.Get<Button>()!.Submit();
    }

    /// <summary>
    /// The first card of the hand must have an effect that expects a SelectOptionsFromListEAD, or
    /// First throws; that is why both scenes put design 3 in front. The options are filled in
    /// before the first is selected, and the content is shown last.
    /// </summary>
    private static void ShowOptions(HandStage stage)
    {
        var card = stage.Game.CardManager.GetCardWithIdOrNULL(stage.Cards[0])!;
        var choice = card.Effects.Select(effect => effect.ExpectedToInvoke).OfType<SelectOptionsFromListEAD>().First();
        var view = stage.Hand.SetCardPlayedState(card.ID, PlayerCardsPanel.CardPosition.LEFT)!.CardView;
        var options = view.CrateCheckboxIfNeeded();
        options.Setup(CardViewElement.GetHero(card.ID), choice.ActionsToChooseFrom, 1, 2);
        options.SetFirstSelected();
        view.ShowCheckboxContent(true);
    }
}
