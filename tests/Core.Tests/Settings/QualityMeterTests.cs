namespace Core.Tests.Settings;

public sealed class QualityMeterTests : EngineFixture
{
    [Theory]
    [InlineData(60, null, Quality.High)]
    [InlineData(20, null, Quality.Low)]
    [InlineData(20, Quality.High, Quality.High)]
    public void The_picture_gets_simpler_on_slow_machines_unless_a_player_chose_it(int frameRate, Quality? chosen, Quality expected)
    {
        Restart(step: 1f / frameRate);
        if (chosen is { } quality)
            App.Quality = quality;
        SceneObject.New("Scene").Add<QualityMeter>();
        EngineHost.Step(400);
        Assert.Equal(expected, App.Quality);
    }
}
