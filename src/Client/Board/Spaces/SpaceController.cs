namespace Client;

/// <summary>A space of the board, as the rest of the client deals with it.</summary>
public sealed class SpaceController : Component
{
    private Clickable3D _clickable3D = null!;
    private SpaceAuthoring _spaceAuthoring = null!;
    private BoardController? _boardController;
    private SpaceState _currentState;

    /// <summary>Every click, whatever the mark of the space.</summary>
    public event Action<SpaceController>? OnSpaceControllerClicked;

    public int SpaceID => _spaceAuthoring.FieldID;
    public SpaceState State => _currentState;
    public SpaceView View { get; private set; } = null!;

    /// <summary>It is marked for a move, and nobody stands on it.</summary>
    public bool IsAvailableToMove => _currentState == SpaceState.AVAILABLE_MOVE && !View.HasCharacterOnSpace;

    internal void Build(SpaceAuthoring authoring, SpaceView view, Clickable3D clickable)
    {
        _spaceAuthoring = authoring;
        View = view;
        _clickable3D = clickable;
    }

    public void SetState(SpaceState state)
    {
        if (state == _currentState)
            return;
        _currentState = state;
        View.SetState(state);
        _clickable3D.SetInteractable(View.IsAvailable);
    }

    public void SetAsSelected()
    {
        if (View.SpaceInteractionState != SpaceInteractionState.SELECTED && View.IsAvailable)
            View.SetInteractionState(SpaceInteractionState.SELECTED);
    }

    public void SetAsNotSelected()
    {
        if (View.SpaceInteractionState == SpaceInteractionState.SELECTED)
            View.SetInteractionState(SpaceInteractionState.NONE);
    }

    public void SetMoveNumber(int number) => View.SetNumber(number);

    public void SetCanMoveNumberBeVisible(bool value) => View.SetCanMoveNumberBeVisible(value);

    public void SetHasCharacterOnSpace(bool value) => View.SetHasCharacterOnSpace(value);

    public void SetHasFogOnSpace(bool value) => View.SetHasFogOnSpace(value);

    public void SetBoardController(BoardController board) => _boardController = board;

    public void PlayHealAnimation() => View.PlayHealingParticles();

    /// <summary>Shows the zones that the rules give the space now.</summary>
    public void Refresh()
    {
        // Looked up each time: a loaded or received game brings fields of its own.
        if (GameModel.Instance?.Board is { } board && board.GetFieldByFieldID(SpaceID) is { } field)
            SetTerrainType(field.defaultType, field.GetTerrainType(board));
    }

    /// <summary>Also for a preview while a choice about doors is open.</summary>
    public void SetTerrainType(TerrainType defaultTerrain, TerrainType currentTerrain) => View.Refresh(defaultTerrain, currentTerrain);

    internal void OnPointerEntered()
    {
        if (View.IsAvailable && !View.IsHovered)
            View.StartHover();
        _boardController?.OnPointerEnteredSpace(this);
    }

    internal void OnPointerExited()
    {
        if (View.IsAvailable && View.IsHovered)
            View.StopHover();
        _boardController?.OnPointerExitedSpace(this);
    }

    protected override void Created()
    {
        _clickable3D.OnClicked += _ => OnSpaceControllerClicked?.Invoke(this);
        _clickable3D.OnPointerEntered += _ => OnPointerEntered();
        _clickable3D.OnPointerExited += _ => OnPointerExited();
    }
}
