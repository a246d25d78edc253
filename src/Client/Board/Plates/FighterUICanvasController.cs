namespace Client;

/// <summary>The plates of all fighters, and what happens over them.</summary>
public sealed class FighterUICanvasController : Component
{
    private readonly List<FighterInfoView> _fighterInfos = [];
    private TooltipPlacePointer _placePointer = null!;
    private int _animationCount;

    /// <summary>Tells whether something else holds a part of the screen: no plate shows there.</summary>
    private Func<Box, bool> _isTaken = static _ => false;

    /// <summary>The blow has just hit this fighter.</summary>
    public event Action<FighterController>? OnFighterHurt;

    public IReadOnlyList<FighterInfoView> FighterInfos => _fighterInfos;

    /// <summary>Somebody is still being hurt.</summary>
    public bool IsAnimating => _animationCount != 0;

    public static FighterUICanvasController Build()
    {
        var canvas = Ui.Canvas("Fighters Canvas", CanvasOrder.FighterPlates, o => o.Add<FighterUICanvasController>())
            .Get<FighterUICanvasController>()!;
        // On a canvas of its own, so that no plate, panel or card of the hand lies over a tooltip.
        Ui.Canvas("Tooltips Canvas", CanvasOrder.SpaceTooltips, o => canvas._placePointer = TooltipPlacePointer.Build(o));
        return canvas;
    }

    public void Setup(BoardController board, CameraControllerBase_core camera)
    {
        _placePointer.Setup(board, camera);
        foreach (var old in _fighterInfos)
            Objects.Destroy(old.Object);
        _fighterInfos.Clear();
        foreach (var fighter in board.FighterControllers)
        {
            var view = FighterInfoView.Build(Object, fighter.FighterType, Sides.IsFoe(fighter.FighterModel), _fighterInfos,
                place => _isTaken(place));
            view.Setup(fighter, camera);
            _fighterInfos.Add(view);
        }
    }

    public void LeaveFree(Func<Box, bool> isTaken) => _isTaken = isTaken;

    /// <summary>Where the tooltips of spaces may stand, in pixels of the window.</summary>
    public void KeepTooltipsIn(Func<Box> room) => _placePointer.Tooltip.KeepIn(room);

    public void Refresh()
    {
        foreach (var view in _fighterInfos)
            view.Refresh();
    }

    /// <summary>Lists that are missing or don't fit hide all counters.</summary>
    public void SetMovesLeft(IReadOnlyList<FighterID>? fighters, IReadOnlyList<int>? moves)
    {
        var isWhole = fighters is not null && moves is not null && fighters.Count == moves.Count;
        foreach (var view in _fighterInfos)
        {
            var at = isWhole ? fighters!.ToList().IndexOf(IdOf(view)) : -1;
            view.SetMovesLeftVisible(at >= 0, at >= 0 ? moves![at] : 0);
        }
    }

    public void SetAsMoved(IReadOnlyCollection<FighterID>? fighters)
    {
        foreach (var view in _fighterInfos)
            view.SetMovedVisible(fighters?.Contains(IdOf(view)) ?? false);
    }

    /// <summary>Marks, shakes and numbers; wait while <see cref="IsAnimating"/>.</summary>
    public void DealDmageToFighters(IReadOnlyCollection<FighterID>? fighters, int damage, CameraControllerBase_core camera)
    {
        foreach (var view in _fighterInfos)
        {
            if (fighters is null || !fighters.Contains(IdOf(view)))
                continue;
            _animationCount++;
            DealDamageAnimator.Build(Object).StartDealDamageAnimation(view.FighterController, camera, () =>
            {
                view.FighterController.ShakeModel();
                OnFighterHurt?.Invoke(view.FighterController);
                view.AnimateDamegeTaken(damage, () => _animationCount--);
            });
        }
    }

    public FighterInfoView? GetFighterInfoView(FighterID id) => _fighterInfos.Find(view => IdOf(view) == id);

    private static FighterID IdOf(FighterInfoView view) => view.FighterController.FighterModel.fighterID;
}
