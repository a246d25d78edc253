namespace Spare;

/// <summary>A developer's note of how much richer and brighter a picture should be. It changes nothing while the game runs.</summary>
public sealed class Testing_ModifySaturation_Core : Component
{
    public SpriteView? render;
    public Graphic? image;
    public float saturationModifer = 1.15f, brightnessModifer = 1.15f;
    public Color lastColor = Color.White;
}
