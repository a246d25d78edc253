/*
 * Gathers what a click could reach on the current frame, by joining four searches: controls,
 * cards, board spaces and doors. Each search first asks the views what is enabled, marked or
 * shown, then tests the screen to see that a click would reach the target, so that one covered by
 * something else is left out. Every offer carries a liking, a weight that matters only in
 * comparison with the others and with Offer.Stroll. Nothing is remembered between calls but two
 * lists, which are refilled each time.
 */
namespace Workbench;

/// <summary>Reads from the game screen what can be clicked now. It knows views, but no rule and no state.</summary>
public sealed class ScreenOffers(ViewControllersManager views)
{
    /// <summary>Parts of a card that stay free in a fan, as shares of its size from the lower left corner.</summary>
    private static readonly Vector2[] OnCard = [new(0.5f, 0.8f), new(0.12f, 0.85f), new(0.05f, 0.7f), new(0.88f, 0.85f)];
    /// <summary>
    /// Offsets in world units, tried in this order: the centre first, then points around it for
    /// when something covers the centre.
    /// </summary>
    private static readonly Vector3[] OnSpace = [default, new(0, 0, -1.2f), new(-1.2f, 0, 0), new(1.2f, 0, 0), new(0, 0, 1.2f)];

    /// <summary>Those of the pause menu after which the game goes on.</summary>
    private static readonly string[] HarmlessChoices = ["Resume", "Replay", "Rulebook", "Settings", "Feedback"];

    /// <summary>
    /// Both lists are buffers. The searches read them lazily, so each must be run to its end before
    /// the next call clears them; Find does so by spreading them into a new list.
    /// </summary>
    private readonly List<Control> _controls = [];
    private readonly List<CardContainer> _cards = [];

    public List<Offer> Find() => [.. FindControls(), .. FindCards(), .. FindSpaces(), .. FindDoors()];

    private IEnumerable<Offer> FindControls()
    {
        _controls.Clear();
        Objects.FindAll(_controls);
        // A control without ICustomInteractable passes the first test; a liking of 0 means that it
        // must not be clicked at all.
        return from control in _controls
               where control is (Button or Toggle) and not ICustomInteractable { CustomInteractable: false }
                   && LikingOf(control) > 0 && SceneQuery.CanClick(control.Object)
               select new Offer(control, SceneQuery.PointOf(control.Object), LikingOf(control));
    }

    /// <summary>
    /// The order of the tests matters, as the first match decides: a toggle in the pause menu is
    /// judged by its name and never reaches the rule for toggles.
    /// </summary>
    private float LikingOf(Control control)
    {
        var o = control.Object;
        bool Named(string word) => o.Name.Contains(word, StringComparison.OrdinalIgnoreCase);
        bool In<T>() where T : class => o.GetInParents<T>() is not null;

        if (In<PauseMenuWindow>())
            return Array.Exists(HarmlessChoices, Named) ? 0.2f : 0;
        if (In<FinalScreenWindow>() || Named("Surrender") || o.Name == "Help")
            return 0;
        var buttons = views.PlayersPanelController.PlayersPanelButtonContent;
        if (In<PlayersPanelRightButtonsContent>())
            return control == buttons.ConfirmButton ? 5 : control == buttons.ManeuverButton ? 1.5f : 0.6f;
        if (In<PlayersPanelLeftContent>())
            return 0.2f;
        if (In<InfoAboutHeroWindowController>() || In<CardDetailsView>())
            return Named("Close") ? 1 : 0.1f;
        if (Named("View board"))
            return 0.25f;
        // A toggle that is on would be switched off by a click, hence 0.3 against 3.
        if (control is Toggle toggle && (In<ViewController>() || In<PlayerCardsPanel>()))
            return toggle.IsOn ? 0.3f : 3;
        if (In<ViewController>() || In<CloseOrOpenDoorWindow>() || In<HeroBanner>())
            return 2;
        return In<UpperMenuPanel>() || In<HeroesPanelController>() ? 0.02f : 0;
    }

    private IEnumerable<Offer> FindCards()
    {
        _cards.Clear();
        Objects.FindAll(_cards);
        foreach (var slot in _cards)
        {
            var card = slot.CardView;
            var isInWindow = slot.Object.GetInParents<OverviewAndSelectCardsWindow>() is not null;
            // In the overview window a card counts even when it isn't marked as offered. A moving
            // card is skipped, as its point would be out of date by the time of the click.
            if (!(card.CardViewSelection.IsOffered || isInWindow) || slot.IsAnimatingTransformData || !slot.IsInRow)
                continue;
            if (FindPoint(slot) is { } point)
                yield return new Offer(slot, point, card.IsSelected ? 0.3f : LikingOf(card));
        }
    }

    /// <summary>
    /// Boosting is tested first, so a card with a combat number of 3 that is available as a boost
    /// gets 0.3 and not 4.
    /// </summary>
    private static float LikingOf(CardView card) =>
        card.CardViewSelection.CurrentAvailableState == CardViewSelection.CardViewState.AVAILABLE_TO_BOOST ? 0.3f
        : card.PrintedCombatNumber > 0 ? 4
        : 1.5f;

    /// <summary>Cards lie on each other.</summary>
    internal static Vector2? FindPoint(CardContainer slot)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        slot.CardTransform.Corners(corners);
        foreach (var share in OnCard)
        {
            // Adds shares of the card's own edges to its lower left corner, so it holds for a
            // tilted card too. An upright card at (200, 50), 100 wide and 140 high, gives (212,
            // 169) for the share (0.12, 0.85).
            var point = corners[0] + (corners[3] - corners[0]) * share.X + (corners[1] - corners[0]) * share.Y;
            if (SceneQuery.At(new(point.X, point.Y)) is { } hit && (hit.IsWithin(slot.Object) || hit.IsWithin(slot.CardView.Object)))
                return new(point.X, point.Y);
        }

        return null;
    }

    private IEnumerable<Offer> FindSpaces()
    {
        var marked = views.BoardController.SpaceControllers.Where(space => space.View.IsAvailable).ToList();
        // Null when no marked space can be moved to; then no space gets the 8.
        var nearest = marked.Where(space => space.IsAvailableToMove).MinBy(DistanceToFoe);
        foreach (var space in marked)
        {
            var figure = views.BoardController.GetFighterControllerOnSpace(space);
            var isChosen = space.View.SpaceInteractionState == SpaceInteractionState.SELECTED;
            // The other spaces share a weight of 6, so that many of them don't drown the rest: 2
            // give 3 each, 12 give 0.5, and from 20 on the floor of 0.3 holds.
            var liking = isChosen ? 0.3f : space == nearest ? 8 : Math.Max(0.3f, 6f / marked.Count);
            if (FindPoint(space, figure) is { } point)
                yield return new Offer(space, point, liking);
        }
    }

    /// <summary>
    /// Without a foe on the board every distance is 0, and the first space that can be moved to
    /// counts as nearest.
    /// </summary>
    private float DistanceToFoe(SpaceController space) => views.BoardController.FighterControllers
        .Where(figure => figure.SpaceID >= 0 && Sides.IsFoe(figure.FighterModel))
        .Select(foe => Vector3.Distance(foe.Place.Position, space.Place.Position)).DefaultIfEmpty().Min();

    private Vector2? FindPoint(SpaceController space, FighterController? figure)
    {
        foreach (var offset in OnSpace)
        {
            var point = OnScreen(space.Place.Position + offset);
            // A figure standing on the space may take the hit in its place.
            if (SceneQuery.At(point) is { } hit && (hit.IsWithin(space.Object) || (figure is not null && hit.IsWithin(figure.Object))))
                return point;
        }

        return null;
    }

    private IEnumerable<Offer> FindDoors() =>
        from door in views.BoardController.DoorsController?.Doors ?? []
        let point = OnScreen(door.Place.Position + new Vector3(0, 0.6f, 0.8f))
        where door.IsAvailable && SceneQuery.At(point)?.IsWithin(door.Object) == true
        select new Offer(door, point, 1.5f);

    private Vector2 OnScreen(Vector3 place) => views.CameraController.MainCamera.ToScreen(place).AsVector2();
}
