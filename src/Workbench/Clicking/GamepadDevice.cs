using Area = Client.GamepadSelectableController.SelectableArea;

namespace Workbench;

/// <summary>
/// Plays as a person with a gamepad does: buttons by their glyphs, the board by its cursor, and all else by walking the focus there.
/// What it can't reach it leaves, so a choice that only a mouse can make stops the game.
/// </summary>
public sealed class GamepadDevice(Random chance) : IDevice
{
    private const int MostSteps = 16, MostCursorSteps = 60;
    private const float HoldSeconds = 1.2f, Near = 10, FullPushFrom = 200;

    /// <summary>Presses the button that takes an offer, and is told whether it has to be held.</summary>
    public Action<PadButton, bool> Press { get; set; } = PressOnce;

    private static ViewControllersManager Views => GameplayHelper.Instance!.Views!;
    private static Area FocusedArea => Views.GamepadSelectableController.CurrentSelectableArea;
    private static SelectableComponent? Focused => OrvaneInputManager.Instance.CurrentSelectedComponent;

    public void Take(Offer offer)
    {
        // The first press only tells the game which device is in use.
        if (OrvaneInputManager.Instance.CurrentControllType != ControllType.CONTROLLER)
            ScriptedInput.Pad(PadButton.LeftStick, 3);

        if (offer.Target is SpaceController or DoorView)
            ClickOnBoard(offer.Point);
        else if (FindShortcut(offer.Target) is var (button, isHeld))
            Press(button, isHeld);
        else if (WalkTo(offer.Target))
            Press(PadButton.A, false);
    }

    public void Fidget()
    {
        // A raised card can hide what is asked; back leads the focus there again.
        if (chance.Next(4) == 0)
            Escape();
        else if (chance.Next(3) == 0)
            ScriptedInput.Pad(((PadButton[])[PadButton.Down, PadButton.Up, PadButton.RightStick, PadButton.RightShoulder])[chance.Next(4)]);
        else
            Push(chance.Next(2) == 0 ? Vector2.UnitX : -Vector2.UnitY);
    }

    public void Escape() => ScriptedInput.Pad(PadButton.B);

    internal static void PressOnce(PadButton button, bool isHeld) =>
        ScriptedInput.Pad(button, isHeld ? (int)(HoldSeconds / Time.Delta) : 1);

    private static (PadButton Button, bool IsHeld)? FindShortcut(Component target)
    {
        var buttons = Views.PlayersPanelController.PlayersPanelButtonContent;
        if (target == buttons.ConfirmButton)
            return (PadButton.X, target.Object.GetInChildren<HoldRing>() is not null);
        if (target == buttons.SkipButton)
            return (PadButton.X, true);
        if (target == buttons.ManeuverButton)
            return (PadButton.Y, false);
        if (target.Object.GetInParents<PlayersPanelLeftContent>() is not null
            || target == Views.InfoAboutHeroWindow.view!.closeButton?.Button)
            return (PadButton.B, false);
        if (target.Object.GetInParents<HeroesPanelController>() is not null)
            return (PadButton.Left, false);
        return target.Object.Child("Glyph")?.Get<GamepadButtonIcon>()?.buttonType == ActionType.RightStickPressed
            ? (PadButton.RightStick, false)
            : null;
    }

    private static void Push(Vector2 direction) => ScriptedInput.Stick(Side.Left, direction, 1);

    private void ClickOnBoard(Vector2 point)
    {
        var focus = Views.GamepadSelectableController;
        if (FocusedArea == Area.Cards)
            Push(Vector2.UnitY);
        if (!focus.IsFocusedOnMap())
            ScriptedInput.Pad(PadButton.RightStick);
        for (var step = 0; step < MostCursorSteps && focus.IsFocusedOnMap(); step++)
        {
            var way = point - OrvaneInputManager.Instance.GamepadMapCursorController!.GetCursorScreenPosition();
            if (way.Length() < Near)
            {
                Press(PadButton.A, false);
                return;
            }

            Push(Vector2.Normalize(way) * MathF.Cbrt(Math.Min(1, way.Length() / FullPushFrom * Math.Min(3, 0.15f / Time.Delta))));
        }
    }

    private static bool IsInSameWindow(SceneObject o) =>
        o.GetInParents<ViewController>() is { } window && Focused?.Object.GetInParents<ViewController>() == window;

    private bool WalkTo(Component target)
    {
        var o = target.Object;
        var wanted = target is CardContainer slot ? slot.Selectable : o.Get<SelectableComponent>();
        if (wanted is null)
            return false;
        var (area, button) = o.GetInParents<UpperMenuPanel>() is not null ? (Area.UpperPanel, PadButton.Up)
            : target is CardContainer && o.GetInParents<PlayerCardsPanel>() is not null ? (Area.Cards, PadButton.Down)
            : (Area.Window, PadButton.B);
        if (area == Area.Window
            ? FocusedArea is not (Area.Window or Area.TogglesInCard) && Focused != wanted && !IsInSameWindow(o)
            : FocusedArea != area || Focused is null)
            ScriptedInput.Pad(button);

        for (var step = 0; step < MostSteps && Focused != wanted && Focused is not null && Objects.Exists(o); step++)
        {
            var way = o.Rect!.WorldCentre - Focused.Rect!.WorldCentre;
            // Now and then the other way round, as a person tries when something is in the way.
            var isSideways = area == Area.Cards || (Math.Abs(way.X) > Math.Abs(way.Y) ^ (step > 2 && chance.Next(3) == 0));
            Push(isSideways ? new Vector2(way.X < 0 ? -1 : 1, 0) : new Vector2(0, way.Y < 0 ? -1 : 1));
        }

        return Focused == wanted;
    }
}
