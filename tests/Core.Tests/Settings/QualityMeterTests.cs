/*
 * Checks that the picture quality drops when the wanted frame rate is not reached and returns when
 * it is. The tests always run at sixty frames a second, so they change the wanted rate in
 * App.TargetRate instead of the speed.
 */
namespace Core.Tests.Settings;

public sealed class QualityMeterTests : CoreTest
{
    /// <summary>The tests' sixty frames a second are enough for the first rate, and far too few for the second.</summary>
    private const int Enough = 60, FarTooFew = 200;

    [Theory]
    [InlineData(Enough, null, Quality.High)]
    [InlineData(FarTooFew, null, Quality.Low)]
    [InlineData(FarTooFew, Quality.High, Quality.High)]
    public void The_picture_gets_simpler_on_slow_machines_unless_a_player_chose_it(int wantedRate, Quality? chosen, Quality expected)
    {
        // Assigning the quality is what counts as the player's choice, even when the value stays
        // High, so it must not be done for null.
        if (chosen is { } quality)
            App.Quality = quality;
        App.TargetRate = wantedRate;
        SceneObject.New("Scene").Add<QualityMeter>();
        EngineHost.Step(400);
        Assert.Equal(expected, App.Quality);
    }

    [Fact]
    public void One_busy_moment_is_forgiven()
    {
        App.TargetRate = FarTooFew;
        SceneObject.New("Scene").Add<QualityMeter>();
        EngineHost.Step(250);
        Assert.Equal(Quality.Low, App.Quality);
        App.TargetRate = Enough;
        // A whole minute that is fast enough brings the rich picture back.
        EngineHost.Step(60 * 60);
        Assert.Equal(Quality.High, App.Quality);
    }

    [Fact]
    public void What_was_too_slow_twice_is_not_tried_again()
    {
        SceneObject.New("Scene").Add<QualityMeter>();
        var richFrames = 0;
        // Three minutes on a machine that is fast enough for the simple picture only, so each
        // return to the rich one fails again.
        for (var frame = 0; frame < 3 * 60 * 60; frame++)
        {
            App.TargetRate = App.Quality == Quality.Low ? Enough : FarTooFew;
            richFrames += App.Quality == Quality.Low ? 0 : 1;
            EngineHost.Step();
        }

        // At most 420 frames, or seven seconds, may be spent in the rich picture. The lower bound
        // shows that it was tried at all.
        Assert.InRange(richFrames, 1, 7 * 60);
    }
}
