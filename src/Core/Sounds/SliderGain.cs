namespace Core;

/// <summary>How loud a slider's position from 0 to 1 plays: its middle only a little softer than its end.</summary>
public static class SliderGain
{
    public static float At(float position) => 1 - (1 - position) * (1 - position);
}
