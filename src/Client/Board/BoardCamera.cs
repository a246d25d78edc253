/*
 * Builds the camera over a board and tells it, through Surroundings, what it must know of the
 * things around it: the spaces, the size of the map, the overhangs and whether the mouse is on the
 * hand. The views may be null; then the hand never counts as under the mouse and no open view
 * locks the camera.
 */
namespace Client;

/// <summary>The camera of the game over its board.</summary>
public static class BoardCamera
{
    /// <param name="views">The views that rest around the board, if there are any.</param>
    public static PerspectiveCameraController Build(BoardController board, ViewControllersManager? views = null)
    {
        OrvaneInputManager.CreateInputManagerSingletonIfNotExist();
        var freeArea = FreeArea.Build();
        freeArea.Views = views;
        return SceneObject.New<PerspectiveCameraController>("Camera", null, camera =>
        {
            camera.Surroundings = new Surroundings(board, freeArea, views);
            camera.ClearView = freeArea.Rect;
        });
    }

    private sealed class Surroundings(BoardController board, FreeArea freeArea, ViewControllersManager? views) : IBoardCameraSurroundings
    {
        public bool ShouldBeCameraMoveLocked => GameplayHelper.ShouldBeCameraMoveLocked(views);
        /// <summary>
        /// Comparing with true turns missing views or a missing scroll into a plain false.
        /// </summary>
        public bool IsMouseOnHand => views?.PlayerCardsPanel.CardsScroll?.CardsViews.Any(slot => slot.IsPointerInside) == true;

        public Vector2 GetMapColiderSize() => board.GetMapColiderSize();

        /// <summary>
        /// The list is built anew on each call, so it follows the board's present spaces.
        /// </summary>
        public IReadOnlyList<Vector3> GetSpaces() => [.. board.SpaceControllers.Select(space => space.Place.Position)];

        public IReadOnlyList<Box> GetOverhangs() => freeArea.GetOverhangs();
    }
}

public sealed partial class GameplayHelper
{
    /// <summary>The board stays as a window shows it.</summary>
    public static bool ShouldBeCameraMoveLocked(ViewControllersManager? views) =>
        views?.CurrentActiveViewController is { State: ViewState.OPENED } and not MaximizeOtherWindow;
}
