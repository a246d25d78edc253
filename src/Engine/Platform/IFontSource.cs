namespace Engine.Platform;

/// <summary>The measures of one font file, at 128 pixels.</summary>
public interface IFontSource
{
    float LineHeight { get; }
    float Ascent { get; }
    bool Has(int character);
    float Advance(int character);
}

/// <summary>A font for machines without any: every character is half as wide as it is high.</summary>
public sealed class NoFontSource : IFontSource
{
    public float LineHeight => 128;
    public float Ascent => 102;
    public bool Has(int character) => true;
    public float Advance(int character) => 64;
}
