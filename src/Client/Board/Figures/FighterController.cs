/*
 * Ties a Fighter of the game model to its figure: state, space, visibility, tint and clicks. Setup
 * comes first: it stores the fighter, has the derived class load the Body and passes the body's
 * pointer events on with this controller as argument. Body may be null; state is then still kept,
 * but nothing is drawn or clicked. Moving, turning and dissolving share IsModelAnimating,
 * IsModelVisible and SpaceID with the code here, and StandUp is the common way back to a solid,
 * upright figure.
 */
namespace Client;

/// <summary>The figure of a hero or sidekick on the board.</summary>
public abstract partial class FighterController : Component
{
    public enum FighterState { INVALID, AVAILABLE, UNAVAILABLE }

    public const float defaultYRotation = 180;
    protected const string FightersModelsPathFormat = "Prefabs/Models/{0}/{1}";
    private const float DisableLerp = 0.6f;

    private static readonly Color AvailableColor = Color.White, UnavailableColor = new(0.5f, 0.5f, 0.5f);

    private ChangeModelSizeAnimation? _changeModelSizeAnimation;

    /// <summary>Clicks and the pointer over the figure, whatever its mark.</summary>
    public event Action<FighterController>? OnFighterClicked, OnPointerEntered, OnPointerExited;

    /// <summary>The figure stands elsewhere; told at every step of a move, too.</summary>
    public event Action<FighterController>? OnPositionChanged;

    public event Action<FighterController>? OnFighterEnabled, OnFighterDisabled;

    /// <summary>
    /// Starts as INVALID, the first value of the enum, so a first SetState to AVAILABLE isn't
    /// skipped as a repeat.
    /// </summary>
    public FighterState State { get; private set; }

    /// <summary>It moves, turns, dissolves or shakes.</summary>
    public bool IsModelAnimating { get; internal set; }
    public FighterCharacterType FighterCharacterType { get; private set; }
    public abstract FighterType FighterType { get; }
    public Fighter FighterModel { get; private set; } = null!;

    /// <summary>-1 while the figure is off the board.</summary>
    public int SpaceID { get; private set; } = -1;
    public bool IsModelVisible { get; private set; } = true;

    /// <summary>For Alice, who changes her size.</summary>
    public ChangeModelSizeAnimation? ChangeModelSizeAnimation =>
        _changeModelSizeAnimation ??= Object.GetInChildren<ChangeModelSizeAnimation>(true);

    /// <summary>For Jekyll and Hyde: the coin that turns when the personality changes.</summary>
    public JekyllAndHydeToken? GetJekyllAndHydeToken => Object.GetInChildren<JekyllAndHydeToken>(inactive: true);

    /// <summary>Whether the mark tints the model.</summary>
    protected bool ChangeColor { get; set; } = true;

    public void Setup(Fighter fighter, bool isFoe)
    {
        FighterModel = fighter;
        FighterCharacterType = fighter.FighterCharacter;
        SpaceID = -1;
        // The fighter is stored before this call, so that LoadFighterModel, which is given only
        // isFoe, can read it.
        Body = LoadFighterModel(isFoe);
        Body?.Clickable.OnClicked += _ => OnFighterClicked?.Invoke(this);
        Body?.Clickable.OnPointerEntered += _ => OnPointerEntered?.Invoke(this);
        Body?.Clickable.OnPointerExited += _ => OnPointerExited?.Invoke(this);
        // Only tints the body; State stays as it was.
        SetColor(FighterState.AVAILABLE);
    }

    public void SetPosition(Vector3 position)
    {
        Place.Position = position;
        // PlaceShadow reads the position just set, so it comes after it, and listeners hear of the
        // move once the shadow fits.
        Body?.PlaceShadow();
        OnPositionChanged?.Invoke(this);
    }

    public void SetState(FighterState state)
    {
        if (state == State)
            return;
        State = state;
        SetColor(state);
        SetInteractable(state == FighterState.AVAILABLE);
    }

    /// <summary>
    /// Leaves State alone, so the setting holds until the next call or the next real change of
    /// State.
    /// </summary>
    public void SetInteractable(bool value) => Body?.Clickable.SetInteractable(value);

    public virtual void Show()
    {
        if (IsModelVisible || Body is null)
            return;
        IsModelVisible = true;
        StandUp();
        Object.SetActive(true);
    }

    public virtual void Hide()
    {
        // A figure that is falling to dust already counts as not visible, so Hide leaves the fall
        // to run to its end.
        if (!IsModelVisible || Body is null)
            return;
        IsModelVisible = false;
        IsModelAnimating = false;
        Body.ColorChanger.DissolveAmount = 1;
        Object.SetActive(false);
    }

    /// <summary>Unseen, but still on the board.</summary>
    public virtual void HideByDissolve()
    {
        IsModelVisible = false;
        if (Body is null)
            return;
        Body.ColorChanger.DissolveAmount = 1;
        // The object stays active and SpaceID is kept, so the figure can still travel from its
        // space.
        Body.ShowShadow(0);
    }

    /// <summary>
    /// Clears the flag only; routines and tweens that are running go on.
    /// </summary>
    public void KillAllAnimations() => IsModelAnimating = false;

    public virtual void RefreshView()
    {
        if (FighterCharacterType == FighterCharacterType.Alice)
            refreshAliceSize();
    }

    public void refreshAliceSize()
    {
        // Set without animation, so the scale fits the model at once. A fighter without a size
        // component keeps its scale.
        if (FighterModel.GetFirstComponentOfType<AliceSizeComponent>() is { } size)
            ChangeModelSizeAnimation?.SetSize(size.Size, false);
    }

    /// <summary>None when there is no such model.</summary>
    protected FigureBody? Body { get; private set; }

    protected abstract FigureBody? LoadFighterModel(bool isFoe);

    protected virtual void SetColor(FighterState state)
    {
        if (!ChangeColor || Body is null)
            return;
        var own = FighterType == FighterType.Sidekick
            ? Colors.GetSidekickColor(FighterCharacterType)
            : Colors.GetHeroColor(FighterCharacterType);
        // An unavailable figure goes 60 percent of the way to grey: a channel of 1 becomes 1 - 0.5
        // * 0.6 = 0.7, so its own color still shows. INVALID gives white.
        Body.ColorChanger.PerInstanceColor = state switch
        {
            FighterState.AVAILABLE => own,
            FighterState.UNAVAILABLE => Color.Lerp(own, UnavailableColor, DisableLerp),
            _ => AvailableColor,
        };
    }

    protected override void BecameActive() => OnFighterEnabled?.Invoke(this);

    protected override void BecameInactive()
    {
        // Makes the next RefreshSpaceId put the figure down on its space instead of letting it
        // travel from the old one.
        SpaceID = -1;
        OnFighterDisabled?.Invoke(this);
    }

    /// <summary>
    /// Callers must have checked that Body isn't null.
    /// </summary>
    private void StandUp()
    {
        IsModelAnimating = false;
        // Stops a running dissolve before the values are reset, or its next frame would overwrite
        // them. Whoever waited for it is called back here, before the body is upright.
        EndDissolve();
        Body!.ColorChanger.DissolveAmount = 0;
        Body.Tip(0);
        Body.Squash(0);
        // Comes after Tip, which places the shadow and sets its strength by the height of the
        // piece.
        Body.ShowShadow(1);
    }
}
