namespace Spare;

/// <summary>A graphic's color by the class of the screen.</summary>
public sealed class SwitchColorOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public Graphic? graphic;
    public Color colorOnRegularScreen = Color.White, colorOnSmallScreen = Color.White;

    protected override void Apply(bool small) => graphic?.Color = small ? colorOnSmallScreen : colorOnRegularScreen;
}

/// <summary>The sprite of the own image by the class of the screen; sprites may be given by name.</summary>
public sealed class SwitchSpriteOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public Sprite? regularScreenTemplate, smallScreenTemplate;
    public string regularScreenSpriteName = "", smallScreenSpriteName = "", atlasName = "";
    public bool setNativeSizeOnChange;

    protected override void Apply(bool small)
    {
        smallScreenTemplate ??= SpritesManager_core.GetSprite(smallScreenSpriteName, atlasName);
        regularScreenTemplate ??= SpritesManager_core.GetSprite(regularScreenSpriteName, atlasName);
        if (Template(small, smallScreenTemplate, regularScreenTemplate) is not { } sprite || Object.Get<Image>() is not { } image)
            return;
        image.Sprite = sprite;
        if (setNativeSizeOnChange)
            image.TakeNaturalSize();
    }
}

/// <summary>Sets the own label like one of two others.</summary>
public sealed class SwitchTextParametersOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public Label? regularScreenText, smallScreenText;

    protected override void Apply(bool small)
    {
        if (Template(small, smallScreenText, regularScreenText) is not { } model || Object.Get<Label>() is not { } label)
            return;
        label.Font = model.Font;
        label.Rich = model.Rich;
        label.Align = model.Align;
        label.Color = model.Color;
        label.Horizontal = model.Horizontal;
        label.Vertical = model.Vertical;
        label.AlignByGeometry = model.AlignByGeometry;
        label.Size = model.Size;
        label.BestFit = model.BestFit;
        label.BestFitMax = model.BestFitMax;
        label.BestFitMin = model.BestFitMin;
    }
}

/// <summary>The own label's size, which is also the largest that it may fit to.</summary>
public sealed class SwitchTextSizeOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public int regularTextSize = 24, smallTextSize = 21;

    protected override void Apply(bool small)
    {
        if (Object.Get<Label>() is { } label)
            label.Size = label.BestFitMax = small ? smallTextSize : regularTextSize;
    }
}

/// <summary>The own label's size from a list; a class that is not listed shows no text.</summary>
public sealed class SwitchFontSizeOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public List<ScreenTypeFontPair> fontSizes = [];

    protected override void Apply(bool small) => Object.Get<Label>()?.Size =
        fontSizes.Find(pair => pair.ScreenSizeType == (small ? ScreenSizeType.Small : ScreenSizeType.Regular)).FontSize;

    public readonly record struct ScreenTypeFontPair(ScreenSizeType ScreenSizeType, int FontSize);
}
