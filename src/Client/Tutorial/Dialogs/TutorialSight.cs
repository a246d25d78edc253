namespace Client;

/// <summary>
/// Knows what the player has to see: figures, marked spaces, arrows with what they point at, and the frame of the screen.
/// </summary>
internal sealed class TutorialSight(ViewControllersManager views)
{
    /// <summary>What it costs to hide a pixel.</summary>
    private const float Pointed = 40, Hand = 60, Figure = 12, MarkedSpace = 3, Outside = 3;
    private const float Margin = 10, Gap = 4;

    private readonly List<(Box Box, float Weight)> _things = [];

    /// <summary>What no plate may hide: the card that the player has raised, and what he is asked to click, with its arrow.</summary>
    private readonly List<Box> _keptFree = [];
    private Vector3 _camera;

    public List<TutorialMark> Marks { get; } = [];
    public List<SpriteView> ZoneRings { get; } = [];
    public TutorialPlacePointer? Pointer { get; set; }
    public Camera Camera => views.CameraController.MainCamera;

    /// <summary>The camera has not moved since the last look.</summary>
    public bool IsStill { get; private set; }

    private static Box Window => Box.Between(Margin, Margin, Screen.Width - Margin, Screen.Height - Margin);

    public void Look()
    {
        IsStill = _camera == Camera.Place.Position;
        _camera = Camera.Place.Position;
        var cards = views.PlayerCardsPanel.CardsScroll?.CardsViews ?? [];
        if (cards.Any(static slot => slot is { IsSlideOut: true, IsRead: false }))
            return; // the pointer may only pass over it
        _things.Clear();
        _keptFree.Clear();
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
            if (mark is { Object.ActiveInHierarchy: true, Target: not null })
                AddArrow(mark.ArrowBox, mark.TargetBox);
        }

        if (Pointer is { Object.ActiveInHierarchy: true, Space: { } pointed })
            AddArrow(Pointer.ArrowBox, views.BoardController.GetFighterControllerOnSpace(pointed) is { } figure
                ? ScreenBoxes.OfFigure(figure, Camera)
                : ScreenBoxes.OfSpace(pointed.Place.Position, Camera));
        foreach (var slot in cards)
        {
            if (slot.IsSlideOut)
                _keptFree.Add(slot.CardTransform.WorldBox());
        }

        if (views.PlayerCardsPanel.Refusal.Words is { } words)
            _keptFree.Add(words);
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

    /// <summary>How a plate has to be pushed: the shortest way into the window and off all that is kept free.</summary>
    /// <param name="plate">Where it would lie.</param>
    /// <param name="mayRise">Otherwise it only goes to a side.</param>
    public Vector2 WayOut(Box plate, bool mayRise = true)
    {
        var best = plate.WayInto(Window);
        var least = HiddenBy(Moved(plate, best));
        if (least == 0)
            return best;
        // At the end of the shortest way the plate lies beside one thing, or in the corner between two.
        Span<float> aside = stackalloc float[1 + 2 * _keptFree.Count], up = stackalloc float[aside.Length];
        (aside[0], up[0]) = (best.X, best.Y);
        for (var i = 0; i < _keptFree.Count; i++)
        {
            var box = _keptFree[i];
            (aside[2 * i + 1], aside[2 * i + 2]) = (box.Right + Gap - plate.X, box.X - Gap - plate.Right);
            (up[2 * i + 1], up[2 * i + 2]) = (box.Top + Gap - plate.Y, box.Y - Gap - plate.Top);
        }

        foreach (var x in aside)
        {
            foreach (var y in mayRise ? up : up[..1])
            {
                var way = new Vector2(x, y);
                way += Moved(plate, way).WayInto(Window);
                // Where no way is free, the plate still ends in the window.
                if (HiddenBy(Moved(plate, way)) is var hidden && (hidden < least || (hidden == least && way.Length() < best.Length())))
                    (best, least) = (way, hidden);
            }
        }

        return best;
    }

    private float HiddenBy(Box plate)
    {
        var hidden = 0f;
        foreach (var box in _keptFree)
        {
            var shared = plate.Intersect(box);
            hidden += shared.Width * shared.Height;
        }

        return hidden;
    }

    private static Box Moved(Box plate, Vector2 way) => plate with { X = plate.X + way.X, Y = plate.Y + way.Y };

    private void AddArrow(Box arrow, Box target)
    {
        _things.Add((arrow, Pointed));
        _things.Add((target, Pointed));
        _keptFree.AddRange(arrow, target);
    }
}
