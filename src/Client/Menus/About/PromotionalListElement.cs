namespace Client;

/// <summary>
/// Shows another game: as a picture with a label, which is not seen until the picture is there, or as a sheet with a button.
/// </summary>
public sealed class PromotionalListElement : Component
{
    public static readonly Vector2 Size = new(880, 495);

    private const string BuyLocalizationKey = "LKey_Buy", SeeInGooglePlayLocalizationKey = "LKey_See in Google Play";
    private const string MoreLocalizationKey = "LKey_More...";
    private const int LongestTitle = 40, LongestPrice = 14, LongestDescription = 200;

    private OpacityGroup? _canvasGroup;
    private DownloadImageFromURL? _mainImage, _iconImage;
    private Ribbon? _saleLabel;
    private Label? _gameTitleLabel, _priceLabel, _description;
    private CustomInteractabilityButton_core? _openURLButton;
    private PromotionInfo _info = new();

    public event Action<PromotionalListElement>? OnImageDownloadFinished, OnPromotionClicked;
    public event Action<PromotionalListElement, bool>? OnPromotionElementVisibleStateChanged;

    public PromotionInfo PromotionInfo => _info;
    public bool IsMainTextureLoaded => _mainImage is { IsAnyTextureLoaded: true };
    public bool FailedToDownloadImage { get; private set; }

    public static string GetToStoreCTALocalizationKey() =>
        PlatformVerifier.IsCurrentPlatform(PlatformVerifier.PlatformType.GooglePlay) ? SeeInGooglePlayLocalizationKey : BuyLocalizationKey;

    public static PromotionalListElement Build(SceneObject parent) => SceneObject.New<PromotionalListElement>("Game", parent, element =>
    {
        var o = element.Size(Size.X, Size.Y).Object;
        element._canvasGroup = o.Add<OpacityGroup>();
        Ui.Picture(o, "Frame", "sheet", Color.White).Stretch(-Theme.ShadowMargin - 10).CatchesPointer = true;
        element._mainImage = Ui.Cover(o, "Picture", null).Object.Add<DownloadImageFromURL>();
        element._mainImage.OnImageVisibleStateChanged += _ => element.RefreshVisibility();
        element._mainImage.OnDownloadFinished += _ => element.OnDownloadFinished();
        element._saleLabel = Ui.Ribbon(o, "", TextStyle.MainButton, 220, 60).Pin(top: -26);
        o.Add<Button>(button => button.Transition = Transition.None).Clicked += () => element.OnPromotionClicked?.Invoke(element);
    });

    /// <param name="button">Is captioned and shown for the game's page; its click is the caller's to hand to
    /// <see cref="OpenLink"/>.</param>
    public static PromotionalListElement BuildSheet(SceneObject parent, CustomInteractabilityButton_core button) =>
        SceneObject.New<PromotionalListElement>("Details", parent, element =>
        {
            var o = element.Size(Size.X, 200).Object;
            element._openURLButton = button;
            Ui.Picture(o, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
            var icon = Ui.Picture(o, "Icon Ground", "plate", Theme.RowGround).Box(30, 30, 140, 140).Object;
            element._iconImage = Ui.Cover(icon, "Icon", null).Object.Add<DownloadImageFromURL>();
            element._gameTitleLabel = Ui.Text(o, "", TextStyle.Name).Box(196, 22, 490, 48);
            element._priceLabel = Ui.Text(o, "", TextStyle.SectionHead with { Align = Align.MiddleRight }).Box(690, 22, 160, 48);
            element._description = Ui.Text(o, "", TextStyle.Body with { Align = Align.UpperLeft }).Box(196, 74, 654, 106);
        });

    public void Setup(PromotionInfo info)
    {
        _info = info;
        _mainImage?.Show(info.MainImageURL ?? "");
        _iconImage?.Show(info.IconURL ?? "");
        ShowForeign(_gameTitleLabel, info.GameTitle, LongestTitle);
        ShowForeign(_priceLabel, info.Price, LongestPrice);
        ShowForeign(_description, info.GameDescription, LongestDescription);
        var label = PromotionInfo.GetLocalizationKeyForCrossPromoType(info.CrossPromoType);
        _saleLabel?.Label.Say(label);
        _saleLabel?.Object.SetActive(label != "");
        _openURLButton?.Object.SetActive(Web.IsAddress(info.PromoURL ?? ""));
        _openURLButton?.Caption().Say(info.IsStoreURL ? GetToStoreCTALocalizationKey() : MoreLocalizationKey);
        RefreshVisibility();
    }

    public void OpenLink()
    {
        if (_info.PromoURL is not { } address || !Web.IsAddress(address))
            return;
        AnalyticsHelper_core.Instance.LogOpenCrosspromotionLink(_info.GameTitle ?? "");
        WebOpener.OpenURL(address);
    }

    /// <summary>What comes from outside is neither a key nor markup, and is cut to what its place holds.</summary>
    private static void ShowForeign(Label? label, string? text, int longest)
    {
        if (label is null)
            return;
        text = (text ?? "").ReplaceLineEndings(" ");
        label.Rich = false;
        label.SayAsItIs(text.Length <= longest ? text : $"{text[..(longest - 3)]}...");
        label.Object.SetActive(text != "");
    }

    private void RefreshVisibility()
    {
        var alpha = IsMainTextureLoaded ? 1 : 0;
        if (_canvasGroup is null || _canvasGroup.Alpha == alpha)
            return;
        _canvasGroup.Alpha = alpha;
        _canvasGroup.BlocksPointer = IsMainTextureLoaded;
        OnPromotionElementVisibleStateChanged?.Invoke(this, IsMainTextureLoaded);
    }

    private void OnDownloadFinished()
    {
        FailedToDownloadImage = !IsMainTextureLoaded;
        OnImageDownloadFinished?.Invoke(this);
    }
}
