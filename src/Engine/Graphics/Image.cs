namespace Engine;

public enum ImageKind { Plain, Sliced, Filled, Tiled }

public enum FillKind { Horizontal, Vertical, Round }

/// <summary>A picture on a canvas; without a sprite a plain rectangle of its colour.</summary>
public class Image : Graphic
{
    public Sprite? Sprite { get; set; }
    public ImageKind Kind { get; set; }
    public float Fill { get; set; } = 1;
    public FillKind FillKind { get; set; }
    public bool KeepAspect { get; set; }

    /// <summary>Takes the sprite's size in canvas units.</summary>
    public void TakeNaturalSize() { }
}
