namespace Core;

<<<<<<< HEAD
/// <summary>Tells when the thing on the board that carries this collider is pointed at, clicked or chosen.</summary>
public sealed class Clickable3D : Component, IColliderPointer
{
    /// <summary>Pixels that the pointer may move between press and release of a click.</summary>
    private const float dragMaxIgnore = 5;

    private Vector2? clickMousePosition;

    public event Action<Clickable3D>? OnPointerEntered;
    public event Action<Clickable3D>? OnPointerExited;
    public event Action<Clickable3D, bool>? OnSelectedValueChanged;

    /// <summary>Also raised while it is not interactable.</summary>
    public event Action<Clickable3D>? OnClicked;

    /// <summary>Clicks choose it and leave it in turn.</summary>
=======
/// <summary>Turns presses and hovering over the collider of its object into events for the views of the board.</summary>
public sealed class Clickable3D : Component, IColliderPointer
{
    /// <summary>Pixels that the pointer may move between press and release of a click.</summary>
    public static float dragMaxIgnore { get; set; } = 5;

    private Vector2? clickMousePosition;

    public event Action<Clickable3D>? OnPointerEntered, OnPointerExited, OnClicked;
    public event Action<Clickable3D, bool>? OnSelectedValueChanged;

    /// <summary>Clicks choose the object and choose it no more. They are told in any case.</summary>
>>>>>>> d6f9dfe (The board in the window: spaces, figures, doors and fog as the rules have them)
    public bool Interactable { get; private set; } = true;
    public bool IsSelected { get; private set; }
    public bool IsPointerOver { get; private set; }

<<<<<<< HEAD
    private static bool IsGamepadUsed => OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER;

=======
>>>>>>> d6f9dfe (The board in the window: spaces, figures, doors and fog as the rules have them)
    public void SetInteractable(bool value) => Interactable = value;

    public void SetIsSelected(bool value, bool invokeEvent)
    {
        if (!Interactable)
            return;
        IsSelected = value;
        if (invokeEvent)
            OnSelectedValueChanged?.Invoke(this, value);
    }

<<<<<<< HEAD
    /// <summary>A click without a mouse.</summary>
=======
    /// <summary>A click made by code.</summary>
>>>>>>> d6f9dfe (The board in the window: spaces, figures, doors and fog as the rules have them)
    public void PerformClick()
    {
        OnColliderDown();
        OnColliderUp();
    }

<<<<<<< HEAD
    public void OnGamepadCursorEnter()
    {
        if (IsGamepadUsed)
            Enter();
    }

    public void OnGamepadCursorExit() => OnColliderExit();

    public void OnColliderEnter()
    {
        if (!IsGamepadUsed)
            Enter();
=======
    public void OnColliderEnter()
    {
        IsPointerOver = true;
        OnPointerEntered?.Invoke(this);
>>>>>>> d6f9dfe (The board in the window: spaces, figures, doors and fog as the rules have them)
    }

    public void OnColliderExit()
    {
        IsPointerOver = false;
<<<<<<< HEAD
        OnPointerExited?.Invoke(this);
        clickMousePosition = null;
=======
        clickMousePosition = null;
        OnPointerExited?.Invoke(this);
>>>>>>> d6f9dfe (The board in the window: spaces, figures, doors and fog as the rules have them)
    }

    public void OnColliderDown() => clickMousePosition = Input.Mouse;

    public void OnColliderUp()
    {
        if (clickMousePosition is not { } pressed || Vector2.Distance(pressed, Input.Mouse) > dragMaxIgnore)
            return;
        OnClicked?.Invoke(this);
        if (Interactable)
            SetIsSelected(!IsSelected, true);
    }
<<<<<<< HEAD

    private void Enter()
    {
        IsPointerOver = true;
        OnPointerEntered?.Invoke(this);
    }
=======
>>>>>>> d6f9dfe (The board in the window: spaces, figures, doors and fog as the rules have them)
}
