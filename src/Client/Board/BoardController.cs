namespace Client;

/// <summary>
/// The board on the screen: the one way to its spaces, figures, doors and fog. It reads the rules' model and never changes it.
/// </summary>
public sealed partial class BoardController : Component
{
    private readonly List<SpaceController> _spacesControllers = [];
    private readonly List<FighterController> _fighterControllers = [];
    private readonly List<FogController> _fogControllers = [];
    private BoardAuthoring _boardAuthoring = null!;
    private BoardButton? _boardButton;
    private GameModel? _gameModel;

    /// <summary>Every accepted click on a space or on the figure that stands on it, whatever its mark.</summary>
    public event Action<SpaceController>? OnCurrentSelectedSpaceControllerChanged;

    /// <summary>A click on the ground between the spaces.</summary>
    public event Action? OnBoardClicked;

    public event Action<DoorView>? OnDoorViewClicked;

    public IReadOnlyList<SpaceController> SpaceControllers => _spacesControllers;
    public IReadOnlyList<FighterController> FighterControllers => _fighterControllers;
    public IReadOnlyList<FogController> FogControllers => _fogControllers;

    /// <summary>None on a board without doors.</summary>
    public DoorsController? DoorsController { get; private set; }
    public MapType MapType => _boardAuthoring.MapType;
    public SpaceController? LastSelectedSpaceController { get; set; }

    /// <summary>Follows the space under the pointer; it registers itself.</summary>
    public IPlacePointer? PlacePointer { get; set; }

    internal void Build(BoardAuthoring authoring, BoardButton? button, DoorsController? doors)
    {
        _boardAuthoring = authoring;
        _boardButton = button;
        DoorsController = doors;
    }

    /// <summary>A new board for the rules.</summary>
    public BoardSkirmora GetBoardModel() => _boardAuthoring.GetBoardModel();

    /// <summary>Takes over a saved or received board.</summary>
    public void LoadBoard(BoardSkirmora board) => _boardAuthoring.LoadBoard(board);

    /// <summary>Makes a figure for every fighter of the game and puts those on the board in their places.</summary>
    public void Setup(GameModel? model, FighterCreator? fighterCreator)
    {
        if (model is null || fighterCreator is null)
            return;
        _gameModel = model;
        RemoveFigures();
        foreach (var player in model.Players)
            CreateFigures(player, fighterCreator);
        PlaceFigures(false);
        RefreshHasCharacterOnSpaces();
        RefreshHasFogOnSpaces();
        RefreshDoorControllers();
        RefreshSpaceControllers();
    }

    /// <summary>Shows everything where the model has it now.</summary>
    /// <param name="animated">Figures travel there.</param>
    public void Refresh(bool animated)
    {
        PlaceFigures(animated);
        RefreshDoorControllers();
        RefreshSpaceControllers();
        // The tooltip of the space under the pointer may be out of date now.
        if (PlacePointer is { PlaceIndex: >= 0 and var pointed })
            PlacePointer.SetPlace(pointed);
    }

    public void RefreshHasCharacterOnSpaces()
    {
        foreach (var space in _spacesControllers)
            space.SetHasCharacterOnSpace(GetFighterControllerOnSpace(space.SpaceID) is not null);
    }

    public void RefreshHasFogOnSpaces()
    {
        foreach (var space in _spacesControllers)
            space.SetHasFogOnSpace(GetFogOnSpace(space.SpaceID) is not null);
    }

    public void RefreshSpaceControllers()
    {
        foreach (var space in _spacesControllers)
        {
            space.Refresh();
            space.SetBoardController(this);
        }
    }

    public void RefreshDoorControllers() => DoorsController?.Refresh();

    public void SetDefaultRotationToAllFighters(bool animating)
    {
        foreach (var figure in _fighterControllers)
            figure.SetDefaultModelRotation(animating && figure.Object.ActiveInHierarchy);
    }

    /// <summary>Some figure moves, turns or dissolves. Fog never counts.</summary>
    public bool IsBoardAnimating()
    {
        foreach (var figure in _fighterControllers)
            if (figure.IsModelAnimating)
                return true;
        return false;
    }

    /// <summary>Nobody waits for the figures any longer; what moves goes on.</summary>
    public void ForceStopAnimating()
    {
        foreach (var figure in _fighterControllers)
            figure.KillAllAnimations();
    }

    /// <summary>Width and depth of the board, for the camera; (-1, -1) without a ground.</summary>
    public Vector2 GetMapColiderSize() => _boardButton?.Object.Get<BoxCollider>() is { } ground
        ? new Vector2(ground.Size.X * ground.Place.WorldScale.X, ground.Size.Z * ground.Place.WorldScale.Z)
        : new Vector2(-1);

    protected override void Created()
    {
        Object.GetAllInChildren(_spacesControllers);
        _spacesControllers.Sort((a, b) => a.SpaceID.CompareTo(b.SpaceID));
        foreach (var space in _spacesControllers)
        {
            space.SetBoardController(this);
            space.OnSpaceControllerClicked += OnSpaceClicked;
        }

        _boardButton?.OnClick += _ => OnBoardClicked?.Invoke();
        DoorsController?.OnDoorViewClicked += door => OnDoorViewClicked?.Invoke(door);
        GlobalPrefs_core.Instance.OnColorblindModePrefsChanged += Recolor;
    }

    protected override void Destroyed() => GlobalPrefs_core.Instance.OnColorblindModePrefsChanged -= Recolor;

    private void Recolor(bool isColorblind)
    {
        _spacesControllers.ForEach(space => space.View.Recolor());
        DoorsController?.Recolor();
    }

    // Figures come and go in many ways, so they are looked at instead of being listened to.
    protected override void AfterUpdates()
    {
        foreach (var space in _spacesControllers)
        {
            var isCovered = false;
            foreach (var figure in _fighterControllers)
                isCovered |= figure.SpaceID == space.SpaceID && figure.IsModelVisible;
            space.View.SetCovered(isCovered);
        }
    }

    internal void OnPointerEnteredSpace(SpaceController space)
    {
        PlacePointer?.Enable(true);
        PlacePointer?.SetPlace(space.SpaceID);
    }

    internal void OnPointerExitedSpace(SpaceController space)
    {
        if (PlacePointer?.PlaceIndex != space.SpaceID)
            return;
        PlacePointer.SetPlace(-1);
        PlacePointer.Disable(true);
    }

    private void OnSpaceClicked(SpaceController space)
    {
        if (CameraControllerBase_core.IsPointerOverGUI())
            return;
        LastSelectedSpaceController = space;
        OnCurrentSelectedSpaceControllerChanged?.Invoke(space);
    }

    private void CreateFigures(Player player, FighterCreator creator)
    {
        foreach (var fighter in (List<Fighter>)[.. player.GetAllFighterOnBoard(), .. player.GetAllFighterNotOnBoard()])
        {
            if (creator.CreateFighter(fighter) is not { } figure)
            {
                DebugLogger_core.LogWarning("Błąd podczas inicjalizacji fightera");
                continue;
            }

            figure.Object.SetParent(Object, false);
            _fighterControllers.Add(figure);
            figure.OnFighterClicked += clicked => Forward(clicked, OnSpaceClicked);
            figure.OnPointerEntered += entered => Forward(entered, space => space.OnPointerEntered());
            figure.OnPointerExited += left => Forward(left, space => space.OnPointerExited());
        }

        if (player.GetFirstComponentOfType<InvisibleManFogComponent>() is not { } fogs)
            return;
        for (var id = 0; id < 3; id++)
        {
            if (creator.CreateFog(fogs.GetCurrentFogById(id)) is not { } token)
            {
                DebugLogger_core.LogWarning("Błąd podczas inicjalizacji mgły");
                continue;
            }

            token.Object.SetParent(Object, false);
            _fogControllers.Add(token);
        }
    }

    // Clicks and hovers on a figure are passed on to its space.
    private void Forward(FighterController figure, Action<SpaceController> to)
    {
        if (GetSpaceControllerWithId(figure.SpaceID) is { } space)
            to(space);
    }

    private void PlaceFigures(bool animated)
    {
        foreach (var figure in _fighterControllers)
        {
            var places = figure.FighterModel.PlacesOnBoard;
            if (places.Count == 0 || GetSpaceControllerWithId(places[0]) is not { } space)
            {
                figure.Hide();
                continue;
            }

            figure.Show();
            figure.RefreshSpaceId(space, animated);
            figure.RefreshView();
        }

        foreach (var token in _fogControllers)
        {
            token.FogModel = GetCurrentFog(token.FogModel);
            if (GetSpaceControllerWithFog(token.FogModel) is not { } space)
            {
                token.Hide();
                continue;
            }

            token.Show();
            token.RefreshSpaceId(space, animated);
        }
    }

    private void RemoveFigures()
    {
        foreach (var figure in _fighterControllers)
            Objects.Destroy(figure.Object);
        foreach (var token in _fogControllers)
            Objects.Destroy(token.Object);
        _fighterControllers.Clear();
        _fogControllers.Clear();
    }
}
