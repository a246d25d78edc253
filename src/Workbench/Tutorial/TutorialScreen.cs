namespace Workbench;

/// <summary>Reads from the screen what the tutorial says and what it points at.</summary>
internal sealed class TutorialScreen(ViewControllersManager views)
{
    /// <summary>Corners may touch: so much of a thing may be hidden.</summary>
    private const float HiddenShare = 0.05f;

    public static TutorialCharacterDialog? Dialog => OpenDialogs.FirstOrDefault();
    public static IEnumerable<TutorialCharacterDialog> OpenDialogs =>
        ScreenAudit.All<TutorialCharacterDialog>().Where(dialog => dialog.IsOpen);

    public bool IsStill => Dialog?.IsAnimating != true && !views.CameraController.IsAnimating && !views.PlayerCardsPanel.IsAnimating;

    private static IEnumerable<TutorialMark> Marks => ScreenAudit.All<TutorialMark>().Where(mark => mark.Target is not null);
    private static TutorialPlacePointer? Pointer => Objects.First<TutorialPlacePointer>();

    /// <summary>What the arrows point at; a button comes before a space.</summary>
    public List<Offer> FindPointedAt() =>
    [
        .. Marks.Select(mark => OfferOf(mark.Target!, mark.TargetBox)),
        .. Pointer?.Space is { } space ? [OfferOf(space)] : Array.Empty<Offer>(),
    ];

    /// <summary>All cards of the hand, all fighters and some spaces, marked or not, and every button of the lower corners.</summary>
    public IEnumerable<Offer> FindAllToClick()
    {
        var board = views.BoardController;
        var buttons = views.PlayersPanelController.PlayersPanelButtonContent;
        Component[] controls = [buttons.ConfirmButton, buttons.ManeuverButton, buttons.SkipButton,
            views.PlayersPanelController.PlayersPanelLeftContent.BackButton, .. views.PlayerCardsPanel.CardsScroll!.CardsViews];
        return controls.Where(control => control.Object.ActiveInHierarchy)
            .Select(control => OfferOf(control, (control is CardContainer slot ? slot.CardTransform : control.Rect!).WorldBox()))
            .Concat(board.SpaceControllers.Where(space => space.View.IsAvailable || board.GetFighterControllerOnSpace(space) is not null)
                .Select(OfferOf).Where(IsFree));
    }

    /// <summary>Nothing of the frame and no dialog lies over it.</summary>
    public static bool IsFree(Offer space) => SceneQuery.At(space.Point) is { } hit && hit.GetInParents<Canvas>() is null;

    public Offer OfferOf(SpaceController space) =>
        new(space, views.CameraController.MainCamera.ToScreen(space.Place.Position).AsVector2(), 1);

    /// <summary>Texts that are cut or missing, arrows outside the window, and what is wrong with the dialog.</summary>
    public IEnumerable<string> FindFaults()
    {
        foreach (var fault in ScreenAudit.All<Label>().Select(TextAudit.FaultOf).OfType<string>())
            yield return fault;
        if (OpenDialogs.Count() > 1)
            yield return "two dialogs are open";
        if (Marks.Any(mark => ScreenAudit.ReachesOutOfWindow(mark.ArrowBox)))
            yield return "an arrow reaches out of the window";
        foreach (var fault in FindFaultsOfDialog())
            yield return fault;
    }

    /// <summary>It may lie neither outside the window nor over a raised card or what is pointed at.</summary>
    public IEnumerable<string> FindFaultsOfDialog()
    {
        if (Dialog?.Box is not { } plate)
            yield break;
        if (ScreenAudit.ReachesOutOfWindow(plate))
            yield return "the dialog reaches out of the window";
        if (Marks.Any(mark => Hides(plate, mark.TargetBox)) || (Pointer?.Space is { } space && plate.Contains(OfferOf(space).Point)))
            yield return "the dialog hides what is pointed at";
        if (Marks.Any(mark => plate.Contains(mark.ArrowBox.Centre)) || (Pointer is { } pointer && plate.Contains(pointer.ArrowBox.Centre)))
            yield return "an arrow lies on the dialog";
        if (views.PlayerCardsPanel.CardsScroll!.CardsViews.Any(slot => slot.IsSlideOut && Hides(plate, slot.CardTransform.WorldBox())))
            yield return "the dialog hides a raised card";
    }

    /// <summary>Where a click or a press would go.</summary>
    public string DescribeInput() => string.Join(", ",
    [
        .. FindPointedAt().Select(offer => $"{offer} under {PathOf(SceneQuery.At(offer.Point))}"),
        $"focus in {views.GamepadSelectableController.CurrentSelectableArea}",
        $"on {PathOf(OrvaneInputManager.Instance.CurrentSelectedComponent?.Object)}",
    ]);

    private static string PathOf(SceneObject? o) => o is null ? "nothing" : SceneQuery.PathOf(o);

    private static bool Hides(Box plate, Box thing) =>
        plate.Intersect(thing) is { IsEmpty: false } hidden && hidden.Width * hidden.Height > HiddenShare * thing.Width * thing.Height;

    private static Offer OfferOf(Component target, Box box) =>
        new(target, (target is CardContainer slot ? ScreenOffers.FindPoint(slot) : null) ?? box.Centre, 1);
}
