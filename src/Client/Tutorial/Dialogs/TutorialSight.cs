namespace Client;

/// <summary>
/// Knows what the player has to see: figures, marked spaces, arrows with what they point at, and the frame of the screen.
/// </summary>
internal sealed class TutorialSight(ViewControllersManager views)
{
    /// <summary>What it costs to hide a pixel.</summary>
    private const float Pointed = 40, Hand = 60, Figure = 12, MarkedSpace = 3, Outside = 3;
    private const float Margin = 10;

    private readonly List<(Box Box, float Weight)> _things = [];

    public List<TutorialMark> Marks { get; } = [];
    public List<SpriteView> ZoneRings { get; } = [];
    public TutorialPlacePointer? Pointer { get; set; }
    public Camera Camera => views.CameraController.MainCamera;

    private static Box Window => Box.Between(Margin, Margin, Screen.Width - Margin, Screen.Height - Margin);

    public void Look()
    {
        _things.Clear();
        foreach (var plate in views.FighterUICanvasController.FighterInfos)
        {
            if (!plate.Object.ActiveInHierarchy)
                continue;
            _things.Add((ScreenBoxes.OfFigure(plate.FighterController, Camera), Figure));
            _things.Add((plate.Rect!.WorldBox(), Figure));
        }

        foreach (var space in views.BoardController.SpaceControllers)
        {
            if (space.View.IsAvailable)
                _things.Add((ScreenBoxes.OfSpace(space.Place.Position, Camera), MarkedSpace));
        }

        foreach (var ring in ZoneRings)
        {
            if (ring.Object.ActiveInHierarchy)
                _things.Add((ScreenBoxes.OfSpace(ring.Place.Position, Camera), Figure));
        }

        foreach (var mark in Marks)
        {
            if (mark.Object.ActiveInHierarchy)
                AddArrow(mark.ArrowBox, mark.TargetBox);
        }

        if (Pointer is { Object.ActiveInHierarchy: true, Space: { } pointed })
            AddArrow(Pointer.ArrowBox, ScreenBoxes.OfSpace(pointed.Place.Position, Camera));
        var free = views.CameraController.ClearView!.WorldBox();
        _things.Add((Box.Between(0, 0, Screen.Width, free.Y), Outside));
        _things.Add((Box.Between(0, free.Top, Screen.Width, Screen.Height), Figure));
        _things.Add((Box.Between(0, 0, free.X, Screen.Height), Figure));
        // The hands of the others hang into the free part, and can be clicked.
        foreach (var hand in views.HeroesPanelController.UpperHands)
        {
            if (hand.Object.ActiveInHierarchy)
                _things.Add((hand.WorldBox(), Hand));
        }
    }

    /// <summary>Of a plate that would be pushed out of the way.</summary>
    public float CostOfCovering(Box plate)
    {
        var way = WayOut(plate);
        var pushed = Moved(plate, way);
        var cost = Outside * (Math.Abs(way.X) * plate.Height + Math.Abs(way.Y) * plate.Width);
        foreach (var (box, weight) in _things)
        {
            if (pushed.Intersect(box) is { IsEmpty: false } hidden)
                cost += weight * hidden.Width * hidden.Height;
        }

        return cost;
    }

    /// <summary>How a plate has to be pushed: the shortest way off the card that the player has raised, and into the window.</summary>
    /// <param name="plate">Where it would lie.</param>
    /// <param name="mayRise">Otherwise it only goes to a side.</param>
    public Vector2 WayOut(Box plate, bool mayRise = true)
    {
        var way = plate.WayInto(Window);
        if (views.PlayerCardsPanel.CardsScroll?.CardsViews.FirstOrDefault(slot => slot.IsSlideOut)?.CardTransform.WorldBox() is not { } card
            || Moved(plate, way).Intersect(card).IsEmpty)
            return way;
        List<Vector2> ways = [new(card.Right - plate.X, 0), new(card.X - plate.Right, 0)];
        if (mayRise)
            ways.Add(new Vector2(0, card.Top - plate.Y));
        // Where no way is free, the plate still ends in the window.
        return ways.ConvertAll(aside => aside + Moved(plate, aside).WayInto(Window))
            .MinBy(aside => (!Moved(plate, aside).Intersect(card).IsEmpty, aside.Length()));
    }

    private static Box Moved(Box plate, Vector2 way) => plate with { X = plate.X + way.X, Y = plate.Y + way.Y };

    private void AddArrow(Box arrow, Box target)
    {
        _things.Add((arrow, Pointed));
        _things.Add((target, Pointed));
    }
}
