namespace Client;

/// <summary>The other games that the server's list names. The main button opens the page of the one in the middle.</summary>
public sealed class PromotionWindow : MainMenuWindowTemplate_core
{
    private const float MiddleY = 400;
    private const int LongestTitle = 40, LongestPrice = 14, LongestDescription = 200;

    private readonly List<PromotionalListElement> _views = [];
    private HorizontalPicker _picker = null!;
    private SceneObject _details = null!;

    private PromotionInfo? Current => _views.ElementAtOrDefault(_picker.CurrentElementID)?.PromotionInfo;

    public static PromotionWindow Build(SceneObject parent) => Ui.MenuWindow<PromotionWindow>(parent, "LKey_Other Games", (window, page) =>
    {
        var size = PromotionalListElement.Size;
        var dots = Ui.PageDots(page).At(960, 1020);
        BeyondPage.Build(page,
            room => window._picker = Ui.Carousel(room, 80, dots).Pin(left: 0, right: 0, height: size.Y, y: 540 - MiddleY));
        window._picker.Object.Get<FocusCorners>()!.Around = Ui.Area(page, "Middle").At(960, MiddleY, size.X, size.Y).Rect;
        window._picker.OnCurrentElementChanged += _ => window.ShowDetails();
        Ui.CarouselArrow(page, window._picker, -1).At(448, MiddleY);
        Ui.CarouselArrow(page, window._picker, 1).At(1472, MiddleY);
        window._details = Ui.Area(page, "Details").Box(520, 700, size.X, 200);
        Ui.MainButton(page, window, "LKey_More...");
    });

    public override void OnConfirmButtonClicked()
    {
        if (Current is not { PromoURL: { } address } game || !Web.IsAddress(address))
            return;
        AnalyticsHelper_core.Instance.LogOpenCrosspromotionLink(game.GameTitle ?? "");
        WebOpener.OpenURL(address);
    }

    protected override void BecameActive()
    {
        CrosspromotionManager_core.Instance.OnCrosspromotionInfoDownloaded += refreshPromotionsList;
        refreshPromotionsList(CrosspromotionManager_core.Instance.GetCurrentPromotionInfo(out _));
        base.BecameActive();
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        if (CrosspromotionManager_core.IsInstanceActive())
            CrosspromotionManager_core.Instance.OnCrosspromotionInfoDownloaded -= refreshPromotionsList;
    }

    /// <summary>What comes from outside is neither a key nor markup, and is cut to what its place holds.</summary>
    private static Label Foreign(SceneObject parent, string? text, int longest, TextStyle style)
    {
        var label = Ui.Text(parent, "", style);
        label.Rich = false;
        text = (text ?? "").ReplaceLineEndings(" ");
        label.SayAsItIs(text.Length <= longest ? text : $"{text[..(longest - 3)]}...");
        return label;
    }

    private void refreshPromotionsList(PromotionInfoList list)
    {
        _picker.ClearElements();
        _views.ForEach(view => Objects.Destroy(view.Hidden().Object));
        _views.Clear();
        _views.AddRange(list.PromotionsList.Select(game => PromotionalListElement.Build(_picker.elementsContainer.Object, game,
            view => _picker.SwitchPickerToElement(view.Rect!, animated: true))));
        _views.ForEach(view => _picker.AddElement(view.Rect!));
        _picker.SwitchPickerToElement(0, animated: false);
        ShowDetails();
    }

    private void ShowDetails()
    {
        foreach (var old in _details.Children.ToList())
            Objects.Destroy(old.Hidden());
        confirmButton!.Object.SetActive(Web.IsAddress(Current?.PromoURL ?? ""));
        if (Current is not { } game)
            return;
        confirmButton.Caption().Say(game.IsStoreURL ? "LKey_Buy" : "LKey_More...");
        Ui.Picture(_details, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
        var icon = Ui.Picture(_details, "Icon Ground", "plate", Theme.RowGround).Box(30, 30, 140, 140).Object;
        Ui.Cover(icon, "Icon", null).Object.Add<DownloadImageFromURL>().SetupURL(game.IconURL ?? "");
        Foreign(_details, game.GameTitle, LongestTitle, TextStyle.Name).Box(196, 22, 490, 48);
        Foreign(_details, game.Price, LongestPrice, TextStyle.SectionHead with { Align = Align.MiddleRight }).Box(690, 22, 160, 48);
        Foreign(_details, game.GameDescription, LongestDescription, TextStyle.Body with { Align = Align.UpperLeft }).Box(196, 74, 654, 106);
    }
}
