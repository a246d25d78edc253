namespace Client;

/// <summary>The other games that the server's list names. The main button opens the page of the one in the middle.</summary>
public sealed class PromotionWindow : MainMenuWindowTemplate_core
{
    private const float MiddleY = 400;

    private readonly List<PromotionalListElement> _views = [];
    private HorizontalPicker _picker = null!;
    private PromotionalListElement _details = null!;
    private Label _nothing = null!;

    private PromotionalListElement? Current => _views.Find(view => view.Rect == _picker.CurrentElement);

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
        window._nothing = Ui.Text(page, "LKey_Other Games None", TextStyle.Message).At(960, MiddleY, size.X, 120);
        Ui.MainButton(page, window, "LKey_More...");
        window._details = PromotionalListElement.BuildSheet(page, window.confirmButton!).Box(520, 700, size.X, 200);
    });

    public override void OnConfirmButtonClicked() => _details.OpenLink();

    protected override void BecameActive()
    {
        CrosspromotionManager_core.Instance.OnCrosspromotionInfoDownloaded += RefreshPromotionsList;
        RefreshPromotionsList(CrosspromotionManager_core.Instance.GetCurrentPromotionInfo(out _));
        base.BecameActive();
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        if (CrosspromotionManager_core.IsInstanceActive())
            CrosspromotionManager_core.Instance.OnCrosspromotionInfoDownloaded -= RefreshPromotionsList;
    }

    private void RefreshPromotionsList(PromotionInfoList list)
    {
        _picker.ClearElements();
        _views.ForEach(view => Objects.Destroy(view.Hidden().Object));
        _views.Clear();
        foreach (var game in list.PromotionsList)
        {
            var view = PromotionalListElement.Build(_picker.elementsContainer.Object);
            view.Setup(game);
            view.OnPromotionClicked += clicked => _picker.SwitchPickerToElement(clicked.Rect!, animated: true);
            view.OnPromotionElementVisibleStateChanged += (_, _) => FillPicker();
            _views.Add(view);
        }

        FillPicker();
    }

    /// <summary>With the games whose pictures are there, in the order of the list. The one in the middle stays there.</summary>
    private void FillPicker()
    {
        var current = Current;
        var shown = _views.FindAll(view => view.IsMainTextureLoaded);
        _picker.ClearElements();
        _picker.pageIndicator?.Object.SetActive(shown.Count > 0);
        shown.ForEach(view => _picker.AddElement(view.Rect!));
        _picker.SwitchPickerToElement(Math.Max(0, shown.FindIndex(view => view == current)), animated: false);
        ShowDetails();
    }

    private void ShowDetails()
    {
        _details.Setup(Current?.PromotionInfo ?? new());
        _details.Object.SetActive(Current is not null);
        _nothing.Object.SetActive(Current is null);
    }
}
