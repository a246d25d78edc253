namespace Core;

/// <summary>What the player can do with a key or a gamepad button. Bindings ask for the actions by these names.</summary>
public enum ActionType
{
    INVALID = 0,
    NavigationLeft = 1,
    NavigationRight = 2,
    NavigationUp = 3,
    NavigationDown = 4,
    Confirm = 5,
    Back = 6,
    CloseWindow = 7,
    Achievements = 8,
    Info = 9,
    Help = 10,
    Settings = 11,
    AdditionalNavigationRight = 12,
    AdditionalNavigationLeft = 13,
    SwitchFocus = 14,
    Next = 15,
    PauseMenu = 16,
    Delete = 17,
    LeftStickHorizontal = 18,
    LeftStickVertical = 19,
    RightStickHorizontal = 20,
    RightStickVertical = 21,
    NextTab = 22,
    PrevTab = 23,
    LeftTrigger = 24,
    RightTrigger = 25,
    SpecialAction01 = 26,
    SpecialAction02 = 27,
    StartGame = 28,
    Hold = 29,
    RightStickPressed = 30,
    LeftStickPressed = 31,
    RightStickLeft = 32,
    RightStickRight = 33,
}

public enum NavigationDirection
{
    INVALID = 0,
    UP = 1,
    DOWN = 2,
    LEFT = 3,
    RIGHT = 4,
}

/// <summary>The device that the player used last.</summary>
public enum ControllType
{
    CONTROLLER = 0,
    MOUSE_OR_TOUCH = 1,
    KEYBOARD = 2,
}
