namespace Spare;

/// <summary>Paints graphics, sprites and numbers in the one color that a subclass gives.</summary>
public abstract class ColorController_core : Component
{
    public List<Graphic> graphicsToAffect = [];
    public List<SpriteView> spriteRenderersToAffect = [];
    public List<ImageNumber_Core> imageNumbersToAffect = [];
    public bool applyOnAwake = true;

    /// <summary>What is taken from the own object when its list is empty.</summary>
    public FetchType whatComponentToFetch = FetchType.TryFetchGraphic;

    public enum FetchType { FetchNone = 0, TryFetchGraphic = 1, TryFetchSpriteRenderer = 2, TryFetchImageNumber = 3 }

    public abstract Color GetColor();

    public void SetColorToGraphics()
    {
        var color = GetColor();
        Fetched(graphicsToAffect, FetchType.TryFetchGraphic).ForEach(graphic => graphic.Color = color);
        Fetched(spriteRenderersToAffect, FetchType.TryFetchSpriteRenderer).ForEach(sprite => sprite.Color = color);
        Fetched(imageNumbersToAffect, FetchType.TryFetchImageNumber).ForEach(number => SetColorToImageNumber(number, color));
    }

    protected virtual void SetColorToImageNumber(ImageNumber_Core number, Color color) => number.SetDefaultColor(color);

    protected override void Created()
    {
        if (applyOnAwake)
            SetColorToGraphics();
    }

    private List<T> Fetched<T>(List<T> given, FetchType kind) where T : class =>
        given.Count == 0 && kind == whatComponentToFetch && Object.Get<T>() is { } own ? [own] : given;
}

/// <summary>Paints only the part of a number that stands in brackets.</summary>
public abstract class ColorInBracketsController_core : ColorController_core
{
    protected ColorInBracketsController_core() => whatComponentToFetch = FetchType.TryFetchImageNumber;

    protected override void SetColorToImageNumber(ImageNumber_Core number, Color color) => number.SetColorInBrackets(color);
}
