namespace Client;

// What states do with the board.
public abstract partial class GameplayControllerState
{
    private readonly List<Action<OrvaneInputManager>> _hubCleanUps = [];

    protected BoardController Board => ViewControllersManager.BoardController;
    protected GamepadSelectableController Gamepad => ViewControllersManager.GamepadSelectableController;

    /// <summary>Lets go of what outlives the scene.</summary>
    internal void Abandon()
    {
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            _hubCleanUps.ForEach(cleanUp => cleanUp(OrvaneInputManager.Instance));
        _hubCleanUps.Clear();
    }

    /// <summary>Hears the input hub until the state is left or its scene ends.</summary>
    protected void ListenToHub<THandler>(Action<OrvaneInputManager, THandler> add, Action<OrvaneInputManager, THandler> remove,
        THandler handler) where THandler : Delegate
    {
        add(OrvaneInputManager.Instance, handler);
        _hubCleanUps.Add(hub => remove(hub, handler));
    }

    /// <summary>Hears clicks on spaces and on the figures on them, whatever their mark, and gives the board the gamepad's focus.</summary>
    protected void ListenToSpaces(Action<int> clicked)
    {
        Listen<Action<SpaceController>>(
            handler => Board.OnCurrentSelectedSpaceControllerChanged += handler,
            handler => Board.OnCurrentSelectedSpaceControllerChanged -= handler,
            space =>
            {
                if (TakesInput && PressJudge.Answers(space))
                    clicked(space.SpaceID);
            });
        Gamepad.FocusAtMap(false, true, IsDuringFight);
        AtExit(() => Gamepad.ResetSelection(false, true));
        ListenToHub<Action<ControllType>>((hub, handler) => hub.OnControllTypeChanged += handler,
            (hub, handler) => hub.OnControllTypeChanged -= handler, OnControlTypeChanged);
    }

    /// <summary><see cref="FighterID.Invalid"/> for an empty space.</summary>
    protected FighterID FighterOn(int space) => GameModel.Board.Fields[space].fighterId;

    /// <summary>-1 for a fighter who is off the board.</summary>
    protected int SpaceOf(FighterID fighter) => GameModel.GetFighterOfId(fighter)?.PlacesOnBoard is [var space, ..] ? space : -1;

    protected List<int> SpacesOf(IEnumerable<FighterID> fighters) => [.. fighters.Select(SpaceOf).Where(space => space >= 0)];

    /// <summary>Sends the figures to where the game has them, and takes every mark off.</summary>
    protected void ResetBoard()
    {
        Board.Refresh(true);
        Board.RefreshHasCharacterOnSpaces();
        Board.RefreshHasFogOnSpaces();
        Board.SetAllSpacesAsNormal();
    }

    protected void MarkAsSelected(int space, SpaceState state = SpaceState.AVAILABLE)
    {
        Board.GetSpaceControllerWithId(space)?.SetState(state);
        Board.GetSpaceControllerWithId(space)?.SetAsSelected();
        Board.GetFighterControllerOnSpace(space)?.SetState(FighterController.FighterState.AVAILABLE);
    }

    /// <summary>Leaves no mark but those of attacker and defender.</summary>
    protected void MarkOnlyFighters()
    {
        Board.SetAllSpacesAsNormal();
        if (GameModel.CurrentFightInfo is { Attacker: not null })
            GameplayHelper.FightHelper.SetAttackerAsSelectedAndDefenderAsEndangered(GameModel, Board);
    }

    /// <inheritdoc cref="AnimationsController.MoveFigures"/>
    protected Routine MoveFigures() => ViewControllersManager.AnimationsController.MoveFigures();

    /// <summary>Brings the spaces into the clear part of the screen.</summary>
    protected void ScrollAndZoomMap(IEnumerable<int> spaces)
    {
        var places = spaces.Select(Board.GetSpaceControllerWithId).OfType<SpaceController>().Select(space => space.Place.Position).ToList();
        if (places.Count > 0)
            ViewControllersManager.CameraController.MoveClearViewToTransformList(places, new ClearViewParameters(ZoomOffset: 4), 1.25f);
    }

    protected void ShowFighterTooltip(int space, string key) =>
        ViewControllersManager.FighterTooltipController.ShowTooltip(Board.GetFighterControllerOnSpace(space),
            LanguageManager.GetLocalized(key));

    private void OnControlTypeChanged(ControllType type)
    {
        if (type == ControllType.CONTROLLER)
            Gamepad.FocusAtMap(false, true, IsDuringFight);
    }
}
