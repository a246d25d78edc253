namespace Workbench.Tests;

/// <summary>What is dragged follows the system's own pointer while the button is held, and stays where it is let go outside.</summary>
public sealed class RealPointerTests : RealWindowTest
{
    [RealWindowFact]
    public void A_slider_follows() => Play("menu-settings", () =>
    {
        var knob = SceneQuery.Find("Music/Slider/Track/Range/Handle")!;
        var music = The<Slider>("Music/Slider");
        var start = SceneQuery.PointOf(knob);
        Hold(start);
        var values = new List<float> { music.Value };
        for (var step = 1; step <= 3; step++)
        {
            Carry(start - new Vector2(20 * step, 0));
            values.Add(music.Value);
        }

        Assert.Equal(values.Distinct().OrderDescending(), values);
        Carry(new Vector2(-100, start.Y));
        LetGo();
        Assert.Equal(0, music.Value);
    });
}
