namespace Workbench;

/// <summary>Holds what the screen shows against the game.</summary>
public sealed class ScreenCheck(GameModel game, ViewControllersManager views, int person)
{
    private const int LastSteps = 6;

    private readonly List<CardView> _cards = [];

    /// <summary>For every frame: a card that the person must not know, with its face up.</summary>
    public string? FindSecret()
    {
        _cards.Clear();
        Objects.FindAll(_cards);
        foreach (var view in _cards)
        {
            if (view.IsFaceUp && IsSecret(view.CardID) && SceneQuery.IsVisible(view.Object) && !IsInDeckList(view))
                return $"The hidden card {view.CardID} is face up in {SceneQuery.PathOf(view.Object)}.";
        }

        return null;
    }

    /// <summary>For a screen at rest.</summary>
    public string? FindDifference() => views.BoardController.FighterControllers.Select(FindDifference).Append(FindDifferenceInHand())
        .Concat(game.Players.Select(FindDifferenceInPanel)).Append(FindDifferenceInFight())
        .FirstOrDefault(difference => difference is not null);

    /// <summary>For a screen at rest that waits for another device.</summary>
    public string? FindDifferenceInWait()
    {
        // A window that the person has opened may take the place of the hint.
        if (views.CurrentActiveViewController is { State: not ViewState.CLOSED } and not FightPhaseWindowController
            || new Duties([.. game.Players.Select(player => player.Id)]).WaitsFor(game) is not { } awaited
            || game.GetPlayerType(awaited) != PlayerType.Human)
            return null;
        var message = GameplayHelper.Instance!.HintHelper.GetWaitMessage(awaited);
        return SceneQuery.TextsOnScreen().Contains(message) ? null : $"The screen does not say \"{message}\".";
    }

    // All copies of a card look alike, and the screen may show any of them for the one that is played.
    private bool IsSecret(CardID card) =>
        game.GetPlayerWithId(card.PlayerID) is { } owner && !GameModel.ArePlayersAllies(owner.Id, person) && !IsKnown(card, owner)
        && !game.CardManager.CadrsAsList(owner.Id).Any(copy => copy.IndexAtDeck == card.IndexAtDeck && IsJustShown(copy, owner));

    private bool IsKnown(CardID card, Player owner) => game.CardManager.WasSeenBy(card, person) || owner.Deck.CardsOnDiscard.Contains(card)
        || views.OverviewAndSelectCardsWindow.CardsScroll.GetAllCardIDs().Contains(card) || IsForcedAttack(card);

    // The card with which Dracula makes somebody attack is laid face up, without a reveal of its own.
    private bool IsForcedAttack(CardID card) => game.CurrentFightInfo?.Attacker?.SelectedCardID == card
        && Enumerable.Range(0, game.Timeline.DoneActions.Count).Select(game.Timeline.GetLastPerformedAction)
            .TakeWhile(answer => answer is not StartFightWithCardPAD).Any(answer => answer is SelectNewAttackCardForOpponentPAD);

    private bool IsJustShown(CardID card, Player owner) =>
        IsPlayedOpenly(card) || owner.Deck.CardsOnDiscard.TakeLast(LastSteps).Contains(card);

    // Boosts and schemes are shown while the rules still count them to the hand, and any copy of a card may fly in its place.
    private bool IsPlayedOpenly(CardID card) => Enumerable.Range(0, LastSteps).Select(game.Timeline.GetLastPerformedAction)
        .Select(answer => (answer as SelectCardToBoostManeuverPAD)?.BoostCard ?? (answer as StartSchemeWithCardPAD)?.SchemeCard)
        .Append(game.CurrentSchemeInfo?.CardID)
        .Concat(game.Players[card.PlayerID].Deck.CardsOnDiscard.TakeLast(LastSteps).Cast<CardID?>())
        .Any(open => open?.PlayerID == card.PlayerID && open?.IndexAtDeck == card.IndexAtDeck);

    // The list of a whole deck tells nothing about a hand.
    private static bool IsInDeckList(CardView view) => SceneQuery.PathOf(view.Object).Contains("/Pages/Deck/");

    private string? FindDifference(FighterController figure)
    {
        var fighter = figure.FighterModel;
        var place = fighter.PlacesOnBoard.FirstOrDefault(-1);
        if (figure.SpaceID != place)
            return $"{figure.Object.Name} is shown on space {figure.SpaceID} and stands on {place}.";
        var health = views.FighterUICanvasController.GetFighterInfoView(fighter.fighterID)?.HealthText;
        return place >= 0 && health != $"{Math.Max(0, fighter.HitPointsLeft)}"
            ? $"{figure.Object.Name} shows health {health} and has {fighter.HitPointsLeft}."
            : null;
    }

    private string? FindDifferenceInPanel(Player player)
    {
        var deck = views.HeroesPanelController.GetHeroPanelOfPlayer(player.Id)?.HeroPanelBarController.CardsInDeck;
        return deck is null || deck == $"{player.Deck.CardsOnDrawPile.Count}"
            ? null
            : $"The panel of player {player.Id} shows a deck of {deck} and he has {player.Deck.CardsOnDrawPile.Count}.";
    }

    private string? FindDifferenceInFight()
    {
        var window = views.FightPhaseWindowController;
        if (window.State != ViewState.OPENED || game.CurrentFightInfo?.Attacker is not { } attacker)
            return null;
        var isDue = attacker.ContainsAny(CombatValueChangerSourceType.KingsArthurAbility)
            && !GameModel.ArePlayersAllies(attacker.FighterID.PlayerID, person) && new FightHelper(game).IsBeforeRevealCardsAction();
        return window.RightFightLabel.BoostingCard.Object.ActiveSelf == isDue
            ? null
            : $"The card that boosts the attack is {(isDue ? "missing" : "shown")}.";
    }

    private string? FindDifferenceInHand()
    {
        var hand = views.PlayerCardsPanel;
        var shown = hand.CardsScroll?.GetAllCardIDs() ?? [];
        var held = game.Players[person].cardInHand;
        // Cards that are being played may be in the hand, beside it, or gone already.
        var missing = hand.GetCardsList(person, removeCardsUsedInCombat: true).Where(card => card != game.CurrentSchemeInfo?.CardID);
        // Those that are to go back to the deck wait in the window.
        if (views.OverviewAndSelectCardsWindow is { State: not ViewState.CLOSED } window
            && window.CardsScroll == window.ChangeableOrderCardsScroll)
            missing = missing.Except(window.GetCardIDsFromChangeableOrderScroll());
        var odd = shown.Where(card => card != hand.PlayedCard?.CardView.CardID).Except(held).Concat(missing.Except(shown)).ToList();
        return odd.Count == 0 ? null : $"The hand shows {string.Join(", ", shown)} and holds {string.Join(", ", held)}.";
    }
}
