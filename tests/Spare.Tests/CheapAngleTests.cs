/*
 * Checks that CheapSinDeg rounds degrees down and wraps them: 30.99 and 390 count as 30, -1e-8 as
 * -1.
 */
namespace Spare.Tests;

public sealed class CheapAngleTests
{
    [Theory]
    [InlineData(30, 0.5)]
    [InlineData(30.99f, 0.5)]
    [InlineData(390, 0.5)]
    [InlineData(-330, 0.5)]
    [InlineData(-1e-8f, -0.01745)]
    public void An_angle_counts_by_its_whole_degrees_within_one_turn(float degrees, double sine) =>
        Assert.Equal(sine, MathHelper_core.CheapSinDeg(degrees), tolerance: 0.0001);
}
