namespace Client;

/// <summary>A space of the board, as the rest of the client deals with it.</summary>
public sealed class SpaceController : Component
{
    private Clickable3D clickable3D = null!;
    private SpaceAuthoring spaceAuthoring = null!;
    private BoardController? boardController;
    private SpaceState currentState;

    /// <summary>Every click, whatever the mark of the space.</summary>
    public event Action<SpaceController>? OnSpaceControllerClicked;

    public int SpaceID => spaceAuthoring.FieldID;
    public SpaceState State => currentState;
    public SpaceView View { get; private set; } = null!;

    /// <summary>It is marked for a move, and nobody stands on it.</summary>
    public bool IsAvailableToMove => currentState == SpaceState.AVAILABLE_MOVE && !View.HasCharacterOnSpace;

    internal void Build(SpaceAuthoring authoring, SpaceView view, Clickable3D clickable)
    {
        spaceAuthoring = authoring;
        View = view;
        clickable3D = clickable;
    }

    public void SetState(SpaceState state)
    {
        if (state == currentState)
            return;
        currentState = state;
        View.SetState(state);
        clickable3D.SetInteractable(View.IsAvailable);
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

    public void SetBoardController(BoardController board) => boardController = board;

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

    internal void onPointerEntered()
    {
        if (View.IsAvailable && !View.IsHovered)
            View.StartHover();
        boardController?.onPointerEnteredSpace(this);
    }

    internal void onPointerExited()
    {
        if (View.IsAvailable && View.IsHovered)
            View.StopHover();
        boardController?.onPointerExitedSpace(this);
    }

    protected override void Created()
    {
        clickable3D.OnClicked += _ => OnSpaceControllerClicked?.Invoke(this);
        clickable3D.OnPointerEntered += _ => onPointerEntered();
        clickable3D.OnPointerExited += _ => onPointerExited();
    }
}
