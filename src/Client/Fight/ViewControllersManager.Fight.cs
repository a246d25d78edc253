/*
 * Builds the views of a fight and the windows that ask, each group on a canvas whose order decides
 * what covers what. Windows go into the shared list viewControllers, while the vignette, the intro
 * panel and the effect labels are reached through their properties only. At the end the fighters'
 * canvas learns which places to avoid, and the animations get the manager.
 */
namespace Client;

// The fight on the screen, and the windows that ask.
public sealed partial class ViewControllersManager
{
    public FightPhaseWindowController FightPhaseWindowController { get; private set; } = null!;
    public FightIntroPanel FightIntroPanel { get; private set; } = null!;
    public FightVignette FightVignette { get; private set; } = null!;
    public CardEffectLabelsController CardEffectLabelsController { get; private set; } = null!;
    public MaximizeOtherWindow MaximizeOtherWindow { get; private set; } = null!;
    public HydeSuidiceWarningWindow HydeSuidiceWarningWindow { get; private set; } = null!;

    /// <summary>
    /// The controllers of the camera, of the fighters' canvas and of the animations must exist
    /// before this runs, as it uses them directly.
    /// </summary>
    partial void BuildFightViews()
    {
        CardEffectLabelsController = SceneObject.New<CardEffectLabelsController>("Effect Labels");
        Ui.GameCanvas("Door Canvas", CanvasOrder.FighterBubbles,
            canvas => viewControllers.Add(CloseOrOpenDoorWindow.Build(canvas, CameraController)));
        Ui.GameCanvas("Vignette Canvas", CanvasOrder.Vignettes, canvas => FightVignette = FightVignette.Build(canvas));
        Ui.GameCanvas("Fight Canvas", CanvasOrder.Windows, canvas =>
        {
            FightPhaseWindowController = FightPhaseWindowController.Build(canvas, this);
            MaximizeOtherWindow = MaximizeOtherWindow.Build(canvas, this);
            // Both properties must be assigned by now, since the list takes their values and not
            // the properties.
            viewControllers.AddRange([FightPhaseWindowController, MaximizeOtherWindow, SelectOptionWindow.Build(canvas),
                SelectPlayerWindow.Build(canvas), ChooseAliceSizeWindow.Build(canvas),
                JekyllAndHydePersonalitySelectionWindow.Build(canvas)]);
        });
        // Nothing else can be clicked until it is answered.
        Ui.GameCanvas("Warning Canvas", CanvasOrder.LastQuestion,
            canvas => viewControllers.Add(HydeSuidiceWarningWindow = HydeSuidiceWarningWindow.Build(canvas)));
        Ui.GameCanvas("Fight Intro Canvas", CanvasOrder.Banners, canvas => FightIntroPanel = FightIntroPanel.Build(canvas));
        // Those who stand behind the two would show beside the menu and the phases.
        FighterUICanvasController.LeaveFree(place => FightPhaseWindowController.State == ViewState.OPENED
            && place.Top > UpperTooltipsController.FightTooltipController.Rect!.WorldBox().Y);
        // Hands over the method instead of a box, so the room can be measured from where the
        // banners stand at the time of the call.
        FighterUICanvasController.KeepTooltipsIn(FindRoomForTooltips);
        // Comes last, when the views above are in their properties.
        AnimationsController.Setup(this);
    }

    /// <summary>Below the hint, and between the banners of a fight.</summary>
    private Box FindRoomForTooltips()
    {
        var (left, right) = (FightPhaseWindowController.LeftFightLabel.Rect!, FightPhaseWindowController.RightFightLabel.Rect!);
        // A banner beyond the screen's edge takes no room: a right edge at -40 counts as 0, and a
        // left edge past the screen's width counts as that width.
        return Box.Between(Math.Max(0, left.WorldBox().Right), 0, Math.Min(Screen.Width, right.WorldBox().X),
            CameraController.ClearView!.WorldBox().Top);
    }
}
