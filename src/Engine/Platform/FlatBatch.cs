namespace Engine.Platform;

public enum Blend { Alpha, Add, None }

/// <summary>What a batch does with the stencil: draw where its level stands, or raise or lower the level without drawing.</summary>
public enum StencilWork { Test, Raise, Lower }

/// <summary>Quads that are drawn in one go. First and count are corners, four a quad.</summary>
public record struct FlatBatch
{
    public Texture Texture { get; set; }
    public Blend Blend { get; set; }
    public int Stencil { get; set; }
    public StencilWork Work { get; set; }
    public int First { get; set; }
    public int Count { get; set; }
}
