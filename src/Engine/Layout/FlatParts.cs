namespace Engine;

/// <summary>The components on a rectangle that are on and decide how it and what is below it is arranged, drawn and hit.</summary>
internal struct FlatParts
{
    public Graphic? Graphic;
    public Canvas? Canvas;
    public OpacityGroup? Opacity;
    public RectMask? RectMask;
    public ShapeMask? ShapeMask;
    public WipeMask? WipeMask;
    public LayoutGroup? Group;
    public SizeFitter? Fitter;
    public GraphicEffect? Effect;
    public Particles? Particles;

    /// <summary>There is a canvas, but it is disabled: nothing here is drawn or hit.</summary>
    public bool IsHidden;
}
