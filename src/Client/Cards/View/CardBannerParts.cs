namespace Client;

/// <summary>What the banner of a card is made of: a pennant with value and sign, and a strip with the name behind it.</summary>
internal sealed record CardBannerParts(
    Image Pennant, Image Strip, Image Bites, Image TypeIcon, Label HeroName, LinearGroup Row, SizeFitter Fitter, ImageNumber Value,
    AnimatedLayout Digits,
    AnimatedLayout Plate, AnimatedLayout Glow, LowerCardValueAnimationController Lowering)
{
    private const float IconSize = 36, SchemeIconSize = 46, PennantHeight = 124, SchemePennantHeight = 92;

    public void Tint(Color color)
    {
        Pennant.Color = Strip.Color = Bites.Color = color;
        // Dark signs on the one light color.
        TypeIcon.Color = HeroName.Color = color == Theme.Scheme ? Theme.Ink : Color.White;
    }

    /// <summary>Schemes have no value, and a larger sign in its place.</summary>
    public void SetLayout(bool scheme)
    {
        Value.Object.Parent!.SetActive(!scheme);
        Pennant.Rect!.SetSize(Axis.Y, scheme ? SchemePennantHeight : PennantHeight);
        TypeIcon.Rect!.SizeDelta = new Vector2(scheme ? SchemeIconSize : IconSize);
        TypeIcon.Rect.AnchoredPosition = new Vector2(0, scheme ? -38 : -80);
        Row.Padding = scheme ? new Padding(10, 0, 0, 0) : new Padding(30, 0, 10, 0);
        Row.Align = scheme ? Align.MiddleCentre : Align.UpperCentre;
        // Without a value the strip begins beside the pennant instead of below it.
        Strip.Rect!.AnchoredPosition = Strip.Rect.AnchoredPosition with { X = scheme ? 73 : 53 };
    }

    /// <param name="width">None: as wide as the name.</param>
    public void FitWidth(float? width)
    {
        Fitter.Enabled = width is null;
        HeroName.BestFit = width is not null;
        if (width is { } fixedWidth)
            Strip.Rect!.SetSize(Axis.X, fixedWidth - Strip.Rect.AnchoredPosition.X);
    }
}
