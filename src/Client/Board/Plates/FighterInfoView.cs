/*
 * Keeps a plate beside a fighter's piece on the screen and floats numbers over it. Build makes the
 * parts, then Setup ties them to a fighter and a camera; without both, placing the plate ends in
 * hiding it. From there events drive it: a change of the fighter or the camera leads to
 * PlacePlate, which hides the plate or tries places until no other standing fighter's face is
 * covered. Health is read from the fighter's model by Refresh, at once for damage and at the end
 * of Float for healing. Plates know each other through _all, so a moved fighter also makes the
 * others look for new places.
 */
using static Client.PlateParts;

namespace Client;

/// <summary>The plate that follows a fighter: its health on a shield, how it attacks, and what is left of its move.</summary>
public sealed class FighterInfoView : Component
{
    /// <summary>
    /// In widths of the plate and added on all four sides; PlacePlate falls back to 0 when neither
    /// side has that much room.
    /// </summary>
    private const float Clearance = 0.4f;
    private const float StandardHealthPointsAnimationTime = 1.2f, QuickHealthPointsAnimationTime = 0.6f, FadeTime = 0.6f;

    /// <summary>The height of the floating number over its way, in units of the canvas.</summary>
    private static readonly Curve HealthPointsAnimationCurve = Curve.Smooth((0, 12), (0.25f, 62), (1, 96));

    /// <summary>Beside the foot of the piece, on the side where no face is covered.</summary>
    private static readonly Vector3 Right = new(1.15f, 0, -0.75f), Left = Right with { X = -1.15f };

    /// <summary>
    /// From the foot of a piece to the point that stands for its face. TryPlace tests this single
    /// point, not the outline of the head.
    /// </summary>
    private static readonly Vector3 Face = new(0, 2.5f, 0.5f);

    /// <summary>What floats over the plate is no health.</summary>
    private static readonly Color Lost = Color.Hex("FF6A55"), Won = Color.Hex("A6EE5A");

    private readonly BoardUIElement _boardUIElement = new();
    private OpacityGroup _motion = null!, _healthPointsAnimationMotion = null!;
    private ImageNumber _movesLeftNumber = null!, _healthPointsAnimationNumber = null!;
    private SceneObject _movedContent = null!, _movesLeftContent = null!;
    private HealthShield _shield = null!;
    private Image _attackTypeIcon = null!;
    /// <summary>
    /// The caller's own list, not a copy. A plate joins it after its Setup, so its first placement
    /// sees just the plates added before it.
    /// </summary>
    private IReadOnlyList<FighterInfoView> _all = [];
    private Func<Box, bool> _isTaken = null!;
    private CameraControllerBase_core? _cameraController;
    /// <summary>
    /// The latest fade, kept so that Show and Hide can stop it before they set another course.
    /// </summary>
    private Tween? _fade;

    public FighterController FighterController { get; private set; } = null!;
    public float healthPointsAnimationTime =>
        GlobalPrefsExtensions.IsFastMode ? QuickHealthPointsAnimationTime : StandardHealthPointsAnimationTime;

    /// <summary>As it can be read on the plate.</summary>
    public string HealthText => $"{Health}";

    /// <summary>
    /// Read back from the digits on the shield, not from the model, so during a heal it stays at
    /// the old value until a Refresh reaches the shield. SetHealth keeps it from falling below 0.
    /// </summary>
    internal int Health => _shield.Health;

    /// <summary>On the board, and not in the air.</summary>
    private bool IsStanding => Objects.Exists(FighterController) && FighterController.Object.ActiveInHierarchy
        && FighterController.Place.Position.Y < 0.01f;

    /// <param name="canvas">All plates lie on it.</param>
    /// <param name="type">Heroes have larger plates.</param>
    /// <param name="isFoe">Chooses the sign.</param>
    /// <param name="all">The plates among which it finds its place.</param>
    /// <param name="isTaken">Whether it has to vanish from a part of the screen.</param>
    internal static FighterInfoView Build(SceneObject canvas, FighterType type, bool isFoe, IReadOnlyList<FighterInfoView> all,
        Func<Box, bool> isTaken) =>
        SceneObject.New<FighterInfoView>("Fighter Info", canvas, view =>
        {
            view._all = all;
            view._isTaken = isTaken;
            var plate = view.Object;
            view._motion = plate.Add<OpacityGroup>(g => g.BlocksPointer = false);
            view._boardUIElement.scaleFactor = type == FighterType.Hero ? 24 : 19.5f;
            view._shield = HealthShield.Build(plate);
            view._shield.SetSide(isFoe);
            view._attackTypeIcon = Picture(plate, "Attack Type", null, Color.White, new(54), new(22, 58));
            view._movedContent = Badge(plate, "Moved", "icon-check-mark");
            view._movesLeftContent = Badge(plate, "Moves Left", "icon-walking-boot");
            view._movesLeftNumber = Number(view._movesLeftContent, "Number", 38, new(38, 0));
            view._healthPointsAnimationMotion = SceneObject.New<OpacityGroup>("Floating", plate, floating =>
            {
                floating.Alpha = 0;
                floating.BlocksPointer = false;
                view._healthPointsAnimationNumber = Number(floating.Object, "Number", 70, default);
            });
        });

    /// <summary>
    /// Meant to run once for a plate: a second call would add the handlers again, while Destroyed
    /// takes off one of each. Without a fighter it just listens to the camera and leaves the parts
    /// as Build made them.
    /// </summary>
    public void Setup(FighterController? fighter, CameraControllerBase_core? camera)
    {
        _cameraController = camera;
        if (camera is not null)
            camera.OnCameraDimensionChanged += OnCameraDimensionChanged;
        if (fighter is null)
            return;
        FighterController = fighter;
        fighter.OnPositionChanged += OnFighterChanged;
        fighter.OnFighterDisabled += OnFighterChanged;
        fighter.OnFighterEnabled += OnFighterChanged;
        _attackTypeIcon.Sprite =
            Resources.Sprite("Board", fighter.FighterModel.AttackType == AttackType.Melee ? "attack_melee" : "attack_range");
        // Placing comes before the Refresh below, because placing may switch the plate on or off
        // and Refresh passes over a plate that is off.
        PlacePlate();
        Object.Name = $"Fighter Info - {fighter.FighterModel.FighterCharacter}: {fighter.FighterModel.Type}";
        SetMovedVisible(false);
        SetMovesLeftVisible(false, 0);
        Refresh();
    }

    public void Show(bool animating)
    {
        // A fade-out still running would work against this call and switch the plate off at its
        // end.
        _fade?.Kill();
        Object.SetActive(true);
        if (animating)
            _fade = Tweens.Fade(_motion, 1, FadeTime);
        else
            _motion.Alpha = 1;
    }

    public void Hide(bool animating)
    {
        _fade?.Kill();
        // A plate that can't be seen in the hierarchy has nothing to fade, so it takes the direct
        // way below. With a fade the object stays active until the alpha has reached 0.
        if (animating && Object.ActiveInHierarchy)
        {
            _fade = Tweens.Fade(_motion, 0, FadeTime).OnComplete(() => Object.SetActive(false));
            return;
        }

        _motion.Alpha = 0;
        Object.SetActive(false);
    }

    /// <summary>
    /// Copies the hit points from the model to the shield. A plate that is switched off keeps its
    /// old number, which is why PlacePlate calls this again after showing it.
    /// </summary>
    public void Refresh()
    {
        if (!Objects.Exists(FighterController) || !Object.ActiveSelf)
            return;
        _shield.SetHealth(FighterController.FighterModel.HitPointsLeft);
    }

    /// <summary>Whether something at this place on the screen would cover the piece or its plate.</summary>
    public bool IsUnder(Box area) => IsStanding && _cameraController is { MainCamera: var camera }
        && !(area.Intersect(ScreenBoxes.OfFigure(FighterController, camera)).IsEmpty && area.Intersect(_shield.Rect!.WorldBox()).IsEmpty);

    public void SetMovedVisible(bool visible) => _movedContent.SetActive(visible);

    /// <summary>
    /// The number is written even when the badge is hidden, so a later showing doesn't start from
    /// an old count.
    /// </summary>
    public void SetMovesLeftVisible(bool visible, int movesLeft)
    {
        _movesLeftContent.SetActive(visible);
        _movesLeftNumber.SetNumber(movesLeft);
    }

    /// <summary>The damage floats up from the plate; the health falls at once.</summary>
    public void AnimateDamegeTaken(int damage, Action? afterAction)
    {
        _healthPointsAnimationNumber.SetColors(Lost);
        _healthPointsAnimationNumber.SetNumber(damage);
        Refresh();
        Scheduler.Run(Float(upwards: true, afterAction), Object);
    }

    /// <summary>The healed points come down onto the plate; the health rises when they have landed.</summary>
    public void AnimateHeal(int heal, Action? afterAction)
    {
        _healthPointsAnimationNumber.SetColors(Won);
        _healthPointsAnimationNumber.SetNumber(heal);
        // Float waits a frame before it first sets the alpha; until then a number left over from
        // an earlier animation would show in the new colour.
        _healthPointsAnimationMotion.Alpha = 0;
        Scheduler.Run(Float(upwards: false, afterAction), Object);
    }

    /// <summary>
    /// The camera can outlive the plate, since plates are rebuilt for a new board, and its event
    /// would go on calling a destroyed view. The handlers of the fighter need removing only while
    /// the fighter still exists.
    /// </summary>
    protected override void Destroyed()
    {
        if (_cameraController is not null)
            _cameraController.OnCameraDimensionChanged -= OnCameraDimensionChanged;
        if (!Objects.Exists(FighterController))
            return;
        FighterController.OnPositionChanged -= OnFighterChanged;
        FighterController.OnFighterDisabled -= OnFighterChanged;
        FighterController.OnFighterEnabled -= OnFighterChanged;
    }

    /// <summary>
    /// Both badges get the same place on the plate, so showing them together stacks them.
    /// </summary>
    private static SceneObject Badge(SceneObject plate, string name, string icon) => SceneObject.New(name, plate, o =>
    {
        o.Rect!.SizeDelta = new(42);
        o.Rect.AnchoredPosition = new(56, 4);
        Picture(o, "Ground", Theme.Sprite("disc"), Theme.Ink, new(46), default);
        Picture(o, "Icon", Theme.Sprite(icon), Theme.Chosen, new(32), default);
    });

    /// <summary>
    /// Runs the same path for both directions: t goes from 0 to 1 for damage and from 1 to 0 for
    /// healing. The callback comes last, after the health has been refreshed, so whoever waits for
    /// it finds the final number on the shield.
    /// </summary>
    private Routine Float(bool upwards, Action? afterAction)
    {
        yield return Wait.NextFrame;
        // Read once, so switching the fast mode in mid-flight doesn't make the number jump.
        var duration = healthPointsAnimationTime;
        for (var time = 0f; time <= duration; time += Time.Delta)
        {
            var t = upwards ? time / duration : 1 - time / duration;
            _healthPointsAnimationMotion.Rect!.AnchoredPosition = new Vector2(0, HealthPointsAnimationCurve.At(t));
            // Full until t is 0.75, then falling to 0 at 1. With 1.2 seconds, damage begins to
            // fade after 0.9 seconds, while healing has faded in after 0.3.
            _healthPointsAnimationMotion.Alpha = Math.Clamp((1 - t) * 4, 0, 1);
            yield return Wait.NextFrame;
        }

        // Healing ends near t = 0, where the alpha is 1, so the landed number has to be taken away
        // here.
        _healthPointsAnimationMotion.Alpha = 0;
        Refresh();
        afterAction?.Invoke();
    }

    /// <summary>
    /// Decides whether the plate shows and where. A plate switched off earlier comes back here as
    /// long as its fighter is active and there is a camera.
    /// </summary>
    private void PlacePlate()
    {
        if (!Objects.Exists(FighterController) || !FighterController.Object.ActiveInHierarchy || _cameraController is null)
        {
            Hide(false);
            return;
        }

        if (!Object.ActiveSelf)
        {
            Show(false);
            Refresh();
        }

        // Each try moves the plate and leaves it there, so the first success stays. If all four
        // fail, the plate stands on the left, and the extra call brings it back to the right.
        if (!TryPlace(Right, Clearance) && !TryPlace(Left, Clearance) && !TryPlace(Right, 0) && !TryPlace(Left, 0))
            TryPlace(Right, 0);
        // Shrinking instead of hiding keeps the object active, so Refresh still updates the health
        // meanwhile.
        if (_isTaken(_shield.Rect!.WorldBox()))
            Place.LocalScale = Vector3.Zero;
    }

    /// <summary>False where the plate lies over somebody's face.</summary>
    /// <param name="offset">From the foot of the piece.</param>
    /// <param name="clearance">How far it has to stay away from the middle of a face, in its own widths.</param>
    private bool TryPlace(Vector3 offset, float clearance)
    {
        var camera = _cameraController!.MainCamera;
        _boardUIElement.offsetInWorldSpace = offset;
        _boardUIElement.UpdatePosition(FighterController.Place.Position, camera, Place, Place);
        // Measured after the move, as the box has to be that of the new place.
        var plate = _shield.Rect!.WorldBox();
        // A plate 100 wide with a clearance of 0.4 gets 40 on each side, so no face may lie in a
        // field 180 wide around it.
        var room = plate.Width * clearance;
        var covered = Box.Between(plate.X - room, plate.Y - room, plate.Right + room, plate.Top + room);
        foreach (var other in _all)
        {
            // Its own face is not tested, and fighters that are lifted or off the board have no
            // face to keep free.
            if (other == this || !other.IsStanding)
                continue;
            var face = camera.ToScreen(other.FighterController.Place.Position + Face);
            if (covered.Contains(new(face.X, face.Y)))
                return false;
        }

        return true;
    }

    /// <summary>
    /// The fighter's new place may put its face under other plates, so they are placed anew as
    /// well. They are called directly and not through this handler, which keeps the change from
    /// running in circles. While the piece is in the air or gone, the others stay where they are.
    /// </summary>
    private void OnFighterChanged(FighterController fighter)
    {
        PlacePlate();
        if (!IsStanding)
            return;
        foreach (var other in _all)
        {
            if (other != this && other.IsStanding)
                other.PlacePlate();
        }
    }

    private void OnCameraDimensionChanged(CameraControllerBase_core camera, Vector3 position, float height) => PlacePlate();
}
