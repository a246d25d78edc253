namespace Core;

/// <summary>Tells when the thing on the board that carries this collider is pointed at, clicked or chosen.</summary>
public sealed class Clickable3D : Component, IColliderPointer
{
    /// <summary>Pixels that the pointer may move between press and release of a click.</summary>
    private const float DragMaxIgnore = 5;

    private Vector2? _clickMousePosition;

    public event Action<Clickable3D>? OnPointerEntered;
    public event Action<Clickable3D>? OnPointerExited;
    public event Action<Clickable3D, bool>? OnSelectedValueChanged;

    /// <summary>Also raised while it is not interactable.</summary>
    public event Action<Clickable3D>? OnClicked;

    /// <summary>Clicks choose it and leave it in turn.</summary>
    public bool Interactable { get; private set; } = true;
    public bool IsSelected { get; private set; }
    public bool IsPointerOver { get; private set; }

    private static bool IsGamepadUsed => OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER;

    public void SetInteractable(bool value) => Interactable = value;

    public void SetIsSelected(bool value, bool invokeEvent)
    {
        if (!Interactable)
            return;
        IsSelected = value;
        if (invokeEvent)
            OnSelectedValueChanged?.Invoke(this, value);
    }

    /// <summary>A click without a mouse.</summary>
    public void PerformClick()
    {
        OnColliderDown();
        OnColliderUp();
    }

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
    }

    public void OnColliderExit()
    {
        IsPointerOver = false;
        OnPointerExited?.Invoke(this);
        _clickMousePosition = null;
    }

    public void OnColliderDown() => _clickMousePosition = Input.Mouse;

    public void OnColliderUp()
    {
        if (_clickMousePosition is not { } pressed || Vector2.Distance(pressed, Input.Mouse) > DragMaxIgnore)
            return;
        OnClicked?.Invoke(this);
        if (Interactable)
            SetIsSelected(!IsSelected, true);
    }

    private void Enter()
    {
        IsPointerOver = true;
        OnPointerEntered?.Invoke(this);
    }
}
