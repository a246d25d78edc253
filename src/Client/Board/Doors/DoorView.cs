/*
 * Shows one door and reports clicks on it. Refresh brings the state from the rules' board,
 * SetIsAvailable and the pointer events bring the rest, and each of them ends in ShowState, which
 * derives everything visible from these three values. The arch of an open door is a picture of its
 * own; the door picture, glow, cost badge and touch box hang under _door and are switched on and
 * off together. Only the door picture fades, through ChangeAlpha, which keeps one fade running at
 * a time.
 */
namespace Client;

/// <summary>
/// A door between two spaces. An open one is an arch with its wings swung out; while somebody may close it, it shows a ghost of that.
/// </summary>
public sealed class DoorView : Component
{
    /// <summary>
    /// The door picture has three targets: 1 when closed, 0.4 when open and available, 0 when open
    /// and not available.
    /// </summary>
    private const float AvailableOpenOpacity = 0.4f, ChangeAlphaTime = 0.4f;

    /// <summary>The picture faces the camera: it leans back by about so many degrees.</summary>
    private const float Lean = 55, Height = 1.95f;

    /// <summary>
    /// The upper edge of the leaning picture, where the cost badge sits: 1.95 up, turned by 55
    /// degrees, gives about (0, 1.12, 1.60).
    /// </summary>
    private static readonly Vector3 Top = Vector3.Transform(new Vector3(0, Height, 0), Matrix4x4.CreateRotationX(Lean * MathF.PI / 180));

    private DoorAuthoring _doorAuthoring = null!;
    private SceneObject _door = null!;
    private SpriteView _glowSprite = null!, _doorSprite = null!, _moveCost = null!;
    private SpriteView _openDoor = null!;
    private Clickable3D _clickable3D = null!;
    private RoutineHandle _changeAlphaCoroutine;
    /// <summary>
    /// The target of the latest fade, not the present opacity. It starts at -1, which no target
    /// equals, so the first call is never skipped.
    /// </summary>
    private float _currentlyChangingTo = -1;

    /// <summary>Every click, whether or not the door is available.</summary>
    public event Action<DoorView>? OnDoorViewClicked;

    /// <summary>
    /// Null until Refresh has found the line of this door.
    /// </summary>
    public BoardLine? BoardLine { get; private set; }
    public bool IsHovered { get; private set; }
    public DoorState CurrentDoorViewState { get; private set; } = DoorState.Open;

    /// <summary>The player may open or close it now.</summary>
    public bool IsAvailable { get; private set; }

    /// <summary>Where a window about the door belongs.</summary>
    public Vector3 UIWindowAnchor => Place.Position + new Vector3(0, 2.2f, 0);

    /// <summary>What is seen of it, for tests.</summary>
    public float Opacity => _door.ActiveSelf ? _doorSprite.Color.A : 0;

    internal static DoorView Build(SceneObject board, DoorAuthoring authoring)
    {
        var (a, b) = (authoring.Line.ConnectionBetween[0], authoring.Line.ConnectionBetween[1]);
        return SceneObject.New<DoorView>($"Door {a.FieldID}-{b.FieldID}", board, view =>
        {
            var o = view.Object;
            // The door stands midway between its spaces: with X at 2 and 6 it gets 4.
            o.Place.LocalPosition = new Vector3((a.X + b.X) / 2, 0, (a.Z + b.Z) / 2);
            view._doorAuthoring = authoring;
            view._openDoor = BoardSprite.Standing(o, "Open", "door_open", BoardLayers.Standing);
            view._openDoor.Place.LocalPosition = new Vector3(0, 0, 0.05f);
            SceneObject.New("Door", o, door =>
            {
                view._door = door;
                view._glowSprite = BoardSprite.Standing(door, "Glow", "door_glow", BoardLayers.Standing - 1);
                view._doorSprite = BoardSprite.Standing(door, "Picture", "door", BoardLayers.Standing, Color.White.WithAlpha(0));
                view._moveCost = BoardSprite.Standing(door, "Move Cost", "move_cost", BoardLayers.Badge);
                view._moveCost.Place.LocalPosition = Top;
                SceneObject.New("Touch", door, touch =>
                {
                    // The box leans like the picture and its centre is half the height up, so it
                    // covers the picture from the foot to the upper edge.
                    touch.Place.LocalAngles = new Vector3(Lean, 0, 0);
                    touch.Add<BoxCollider>(c =>
                    {
                        c.Centre = new Vector3(0, Height / 2, 0);
                        c.Size = new Vector3(1.3f, Height, 0.1f);
                    });
                    view._clickable3D = touch.Add<Clickable3D>();
                });
                // Matches the starting values, open and not available, for which ShowState hides
                // this part too.
                door.SetActive(false);
            });
        });
    }

    public void Refresh(BoardSkirmora? board)
    {
        // Without a board or a matching line the last known state stays on show. The LineId must
        // have been numbered before, which BoardTemplates does by calling GetBoardModel.
        if (board?.GetLineWithId(_doorAuthoring.Line.LineId) is not { } line)
            return;
        BoardLine = line;
        CurrentDoorViewState = line.DoorState;
        ShowState();
    }

    public void SetIsAvailable(bool value)
    {
        IsAvailable = value;
        ShowState();
    }

    /// <summary>The color of the marks has changed.</summary>
    internal void Recolor() => ShowState();

    protected override void Created()
    {
        _clickable3D.OnClicked += _ => OnDoorViewClicked?.Invoke(this);
        _clickable3D.OnPointerEntered += _ => SetHovered(true);
        _clickable3D.OnPointerExited += _ => SetHovered(false);
    }

    private void ShowState()
    {
        if (CurrentDoorViewState == DoorState.Invalid)
            return;
        var isClosed = CurrentDoorViewState == DoorState.Closed;
        var color = IsHovered ? Colors.GetColor(Colors.Hover) : Theme.Playable;
        _openDoor.Object.SetActive(!isClosed);
        _glowSprite.Object.SetActive(IsAvailable);
        // An available open door glows but shows no cost.
        _moveCost.Object.SetActive(IsAvailable && isClosed);
        _glowSprite.Color = color;
        _moveCost.Color = color;
        if (!isClosed && !IsAvailable)
        {
            // The door is switched off only when the fade has ended, as it would otherwise vanish
            // at once. If it is needed again meanwhile, the new fade stops this one and the
            // switching off is dropped with it.
            ChangeAlpha(0, () => _door.SetActive(false));
            return;
        }

        // While the door is inactive, ChangeAlpha sets the opacity at once instead of fading.
        // Doing this before SetActive lets the door appear from 0 and not from an old value.
        if (!_door.ActiveSelf)
            ChangeAlpha(0);
        _door.SetActive(true);
        ChangeAlpha(isClosed ? 1 : AvailableOpenOpacity);
    }

    private void ChangeAlpha(float target, Action? done = null)
    {
        // ShowState runs at each hover and refresh, so a fade to the same target must go on
        // undisturbed and not start anew.
        if (target == _currentlyChangingTo)
            return;
        _currentlyChangingTo = target;
        Stop(_changeAlphaCoroutine);
        if (_door.ActiveInHierarchy)
            _changeAlphaCoroutine = Start(Change());
        else
            _doorSprite.Color = _doorSprite.Color.WithAlpha(target);

        Routine Change()
        {
            // Starting from the present opacity avoids a jump when a fade is turned round halfway.
            // From 1 to 0.4, the value after 0.2 of the 0.4 seconds is 0.7.
            var from = _doorSprite.Color.A;
            for (var t = 0f; t < ChangeAlphaTime; t += Time.Delta)
            {
                _doorSprite.Color = _doorSprite.Color.WithAlpha(float.Lerp(from, target, t / ChangeAlphaTime));
                yield return Wait.NextFrame;
            }

            // The loop ends before it reaches the full time, so the exact target is set here.
            _doorSprite.Color = _doorSprite.Color.WithAlpha(target);
            done?.Invoke();
        }
    }

    private void SetHovered(bool value)
    {
        IsHovered = value;
        ShowState();
    }
}
