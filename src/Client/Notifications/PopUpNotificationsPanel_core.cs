namespace Client;

/// <summary>Shows notifications one after the other in a column of four places; the rest waits.</summary>
public class PopUpNotificationsPanel_core : Component
{
    private const int MaxNotificationsCountOnScreen = 4;
    private const float DisplayerLoopWaitTime = 0.75f, SpacingBetweenNotificationViews = 8, SideMargin = 16;
    private const float Pitch = PopUpNotificationView_core.Height + SpacingBetweenNotificationViews;

    private readonly PopUpNotificationView_core?[] _notificationViews = new PopUpNotificationView_core?[MaxNotificationsCountOnScreen];
    private readonly List<PopUpNotification> _notificationsToDisplay = [];
    private RoutineHandle _displayer;
    private bool _isAside;
    private Func<Box, int>? _countCovered;

    public event Action<PopUpNotification>? OnPopupNotificationClicked;

    /// <param name="Side">The left edge (0), the middle or the right edge (1) of the panel.</param>
    /// <param name="Offset">From its upper edge there.</param>
    private readonly record struct Spot(float Side, Vector2 Offset);

    /// <summary>A game can end in the middle of a fight.</summary>
    private static bool IsFightRunning =>
        GameModel.Instance is { CurrentFightInfo: not null } game && game.GetFirstExpected() is not EndGameEAD;

    public void RequestShowNotification(PopUpNotification notification)
    {
        _notificationsToDisplay.Add(notification);
        StartDisplayerLoopIfNeeded();
    }

    /// <summary>For a screen with a hero or with tabs in its middle. Cards that are still there slide over.</summary>
    public void LeaveTheMiddle()
    {
        _isAside = true;
        var corners = Array.ConvertAll(_notificationViews, card => Objects.Exists(card) ? card.Rect!.WorldBox().Corner : default);
        this.Pin(left: 16, top: 16, bottom: 0, width: PopUpNotificationView_core.Width);
        for (var slot = 0; slot < corners.Length; slot++)
        {
            if (_notificationViews[slot] is not { } card || !Objects.Exists(card))
                continue;
            card.Place.Position += new Vector3(corners[slot] - card.Rect!.WorldBox().Corner, 0);
            card.MoveTo(0.5f, new Vector2(0, YOf(slot)));
        }
    }

    /// <summary>In a game each card takes the place at the upper edge where it covers the fewest fighters.</summary>
    public void SpareFighters(Func<Box, int> countCovered) => _countCovered = countCovered;

    protected override void BecameActive() => StartDisplayerLoopIfNeeded();

    protected override void BecameInactive() => Array.ForEach(_notificationViews, card => Objects.Destroy(card?.Object));

    private void StartDisplayerLoopIfNeeded()
    {
        if (IsOn && _displayer.IsDone)
            _displayer = Start(DisplayerLoop());
    }

    private Routine DisplayerLoop()
    {
        while (_notificationsToDisplay.Count > 0)
        {
            var slot = Array.FindIndex(_notificationViews, card => !Objects.Exists(card));
            var next = _notificationsToDisplay.FindIndex(notification => CanShow(notification, slot));
            if (slot >= 0 && next >= 0)
            {
                Start(AnimateNotificationOnSlotId(slot, _notificationsToDisplay[next]));
                _notificationsToDisplay.RemoveAt(next);
            }

            yield return Wait.Seconds(DisplayerLoopWaitTime);
        }
    }

    /// <summary>Achievements come one by one in a game: a second one would cover the face on the banner of a turn.</summary>
    private bool CanShow(PopUpNotification notification, int slot) =>
        (!notification.WaitsForFight || (!IsFightRunning && (slot == 0 || _isAside || GameModel.Instance is null)))
        && (!notification.YieldsToFighters || CountCovered(FindPlace(slot, notification)) == 0);

    private Routine AnimateNotificationOnSlotId(int slot, PopUpNotification notification)
    {
        var place = FindPlace(slot, notification);
        var card = _notificationViews[slot] = PopUpNotificationView_core.Build(Object, notification.LeadsSomewhere);
        card.OnPopupNotificationClick += clicked => OnPopupNotificationClicked?.Invoke(clicked);
        card.Object.ToFirst(); // it slides in behind those that are there
        card.HangAt(place.Side);
        card.SetupNotificationMessage(notification,
            new Vector2(place.Offset.X, Pitch + (Screen.Height - Rect!.WorldBox().Top) / Place.WorldScale.Y));
        yield return Wait.Inner(card.PresentPopupNotification(place.Offset, MayStay));
        Objects.Destroy(card.Object);

        bool MayStay()
        {
            var covered = CountCovered(place);
            if (covered == 0)
                return true;
            var better = FindPlace(slot, notification);
            if (CountCovered(better) < covered)
            {
                place = better;
                card.MoveTo(place.Side, place.Offset);
            }

            return !notification.YieldsToFighters || CountCovered(place) == 0;
        }
    }

    /// <summary>
    /// The middle, or else the left or the right side, below what stands in the upper corners. What stays longer must not lie over spaces,
    /// nor over the cards of a fight, for all that time.
    /// </summary>
    private Spot FindPlace(int slot, PopUpNotification notification)
    {
        var y = YOf(slot);
        if (_countCovered is null || _isAside)
            return new Spot(0.5f, new Vector2(0, y));
        var (leftPanels, rightPanels) = GameModel.Instance?.Players.Count > 2 ? (150, 262) : (0, 72);
        Spot[] places = [new(0.5f, new(0, y)), new(0, new(SideMargin, y - leftPanels)), new(1, new(-SideMargin, y - rightPanels))];
        if (notification.IsDone is not null)
            places = IsFightRunning ? places[..1] : places[1..];
        return places.MinBy(CountCovered);
    }

    private static float YOf(int slot) => -SpacingBetweenNotificationViews - slot * Pitch;

    private int CountCovered(Spot spot)
    {
        var (panel, scale) = (Rect!.WorldBox(), Place.WorldScale.X);
        var size = scale * new Vector2(PopUpNotificationView_core.Width, PopUpNotificationView_core.Height);
        return _countCovered?.Invoke(new Box(panel.X + spot.Side * (panel.Size.X - size.X) + scale * spot.Offset.X,
            panel.Top + scale * spot.Offset.Y - size.Y, size.X, size.Y)) ?? 0;
    }
}

/// <summary>The game's notifications, on a canvas of their own.</summary>
public sealed class PopUpNotificationsPanelSkirmora : PopUpNotificationsPanel_core
{
    /// <param name="top">From the upper edge of the screen; the game screen keeps its hint free.</param>
    public static PopUpNotificationsPanelSkirmora Build(float top = 0) => Ui.GameCanvas("Notifications", CanvasOrder.Notifications,
            canvas => Ui.Area(canvas, "Panel").Pin(0, 0, top, 0).Add<PopUpNotificationsPanelSkirmora>())
        .GetInChildren<PopUpNotificationsPanelSkirmora>()!;
}
